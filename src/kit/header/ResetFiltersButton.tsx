import { StyleSheet } from "react-native";
import type { HeaderProps } from "@/core/navigation";
import { strings } from "@/texts/strings";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";

export interface ResetParams {
  resetFunction?: () => void;
}

/** Clears the form of a filter screen. */
export function ResetFiltersButton({ route }: Pick<HeaderProps<ResetParams>, "route">) {
  return (
    <NativeTouchable onPress={() => route.params.resetFunction?.()} style={styles.area}>
      <CustomText color="primary" allowFontScaling={false} style={styles.text}>
        {strings.buttons.reset}
      </CustomText>
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({
  area: { marginRight: 16, minHeight: 44, justifyContent: "center" },
  text: { fontSize: 16, paddingLeft: 10, paddingVertical: 5 },
});
