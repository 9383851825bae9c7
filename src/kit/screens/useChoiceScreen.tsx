import { type ComponentType, use, useState } from "react";
import { StyleSheet, View } from "react-native";
import { type HeaderProps, navigate, type Routes } from "@/core/navigation";
import { colors } from "@/theme/palettes";
import { BackButton } from "../header/BackButton";
import { HeaderTitle } from "../header/HeaderTitle";
import { Overlay } from "../overlays/OverlayHost";
import { SlidingScreen } from "../overlays/SlidingScreen";
import { SheetContext } from "../sheets/withAnimation";

type ChoiceRoute = "Select" | "Autocomplete";

/**
 * For a field whose options have a separate screen: returns the function that opens it, and what the field must render.
 * In a sheet the field renders the screen itself: a route would open behind the sheet.
 */
export function useChoiceScreen<Name extends ChoiceRoute>(
  name: Name,
  Screen: ComponentType<HeaderProps<Routes[Name]>>,
  title: string | undefined,
  params: Routes[Name],
) {
  const isInSheet = use(SheetContext);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const navigation = { goBack: close, isFocused: () => isOpen } as unknown as HeaderProps<Routes[Name]>["navigation"];

  const above = isOpen && (
    <Overlay name={title ?? ""} close={close}>
      <SlidingScreen onClose={close} style={styles.screen}>
        <View style={styles.header}>
          <BackButton onPress={close} />
          <HeaderTitle title={title ?? ""} />
        </View>
        <Screen navigation={navigation} route={{ key: name, name, params }} />
      </SlidingScreen>
    </Overlay>
  );
  const open = () => (isInSheet ? setOpen(true) : navigate<ChoiceRoute>(name, params as Routes["Select"]));
  return [open, above] as const;
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.screenBackground },
  header: { height: 56, flexDirection: "row", alignItems: "center" },
});
