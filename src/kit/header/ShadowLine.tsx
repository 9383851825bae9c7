import { StyleSheet, View } from "react-native";
import { colors } from "@/theme/palettes";
import { standardBorderWidth } from "@/theme/sizes";

/** The lower edge of a header: a hairline and a soft shadow. */
export const headerShadow = {
  borderBottomWidth: standardBorderWidth,
  borderBottomColor: colors.gray_4,
  boxShadow: "0px 2px 1.5px rgba(0, 0, 0, 0.1)",
};

/** A shadow for the top of screens whose header has none. */
export const ShadowLine = () => <View style={styles.line} />;

const styles = StyleSheet.create({
  line: {
    ...headerShadow,
    position: "absolute",
    top: 0,
    left: 0,
    width: "100%",
    height: 3,
    zIndex: 3,
    backgroundColor: colors.screenBackground,
    pointerEvents: "none",
  },
});
