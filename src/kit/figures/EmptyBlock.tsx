/*
 * Renders one centred, muted text in a card. The caller's style comes after the card's own and so
 * wins over it, as when NoDynamics takes away the margins and the top border.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { CardNB } from "../basics/CardNB";
import { CustomText } from "../basics/CustomText";

/** A card that tells why it has no figures. */
export const EmptyBlock = ({ text, style }: { text: string; style?: StyleProp<ViewStyle> }) => (
  <CardNB style={[styles.block, style]}>
    <CustomText color="secondaryText" style={styles.text}>
      {text}
    </CustomText>
  </CardNB>
);

const styles = StyleSheet.create({
  block: { alignItems: "center", justifyContent: "center", padding: 16, borderBottomWidth: 0 },
  text: { textAlign: "center" },
});
