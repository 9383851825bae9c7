import { StyleSheet } from "react-native";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";

/** Stands above what can't be changed until it is known whether it has been created. */
export const MayExist = () => (
  <CustomText aria-live="polite" style={styles.notice}>
    {strings.saving.mayExist}
  </CustomText>
);

const styles = StyleSheet.create({
  notice: {
    margin: 16,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.danger,
    backgroundColor: colors.screenBackground,
  },
});
