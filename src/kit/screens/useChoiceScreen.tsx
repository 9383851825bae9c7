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
 * For a field whose choice has a screen of its own: opens that, and gives what the field has to draw for it. In a sheet
 * the screen stands above the sheet, not behind it.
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
