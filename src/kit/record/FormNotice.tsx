import { StyleSheet } from "react-native";
import { colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";

/** A notice above fields: why they can't be changed at present, or what a change would lose. */
export const FormNotice = ({ text }: { text: string }) => (
  <CustomText aria-live="polite" style={styles.notice}>
    {text}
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
