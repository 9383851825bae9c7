import { StyleSheet, View } from "react-native";
import type { HeaderProps } from "@/core/navigation";
import { CustomText, FilledButton } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

/** Stands where a screen is still to come: its name and a way back. */
export function PlainScreen({ navigation, route }: HeaderProps) {
  return (
    <View style={styles.screen}>
      <CustomText type="h4">{route.name}</CustomText>
      {navigation.canGoBack() && <FilledButton text={strings.back} onPress={() => navigation.goBack()} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    gap: 24,
    padding: 24,
    justifyContent: "center",
    alignItems: "center",
    backgroundColor: colors.screenBackground,
  },
});
