/*
 * Picks one picture to stand for a list of channel keys and adds a number where the picture
 * doesn't tell the whole story. A single known channel gives a bare logo, more keys put a badge
 * over the logo's corner, and a list without any logo gives just the total in a circle.
 */
import { StyleSheet, View } from "react-native";
import { Image } from "@/platform/image";
import { colors } from "@/theme/palettes";
import { CustomText } from "./CustomText";
import { salesChannelsLogo } from "./salesChannelsLogo";

/** The logo of the first channel that has one, and how many channels there are besides. */
export function SalesChannelsThumb({ keys }: { keys: string[] }) {
  const logo = keys.map((key) => salesChannelsLogo[key]).find((picture) => picture !== undefined);
  // Keys without a logo count too: "unknown" and "wildberries" give the wildberries logo with +1.
  const others = keys.length - 1;

  // An empty list also ends here and shows 0, so the -1 in `others` is never drawn.
  if (logo === undefined) return <Count text={String(keys.length)} style={styles.alone} />;
  if (others === 0) return <Image source={logo} style={[styles.logo, styles.alone]} aria-hidden />;
  return (
    <View style={{ marginRight: 20 }}>
      <Image source={logo} style={styles.logo} aria-hidden />
      <Count text={`+${others}`} style={styles.badge} />
    </View>
  );
}

const Count = ({ text, style }: { text: string; style: object }) => (
  <View style={[styles.count, style]}>
    <CustomText type="caption2" allowFontScaling={false} style={styles.number}>
      {text}
    </CustomText>
  </View>
);

const SIZE = 24;

const styles = StyleSheet.create({
  logo: { width: SIZE, height: SIZE },
  count: {
    width: SIZE,
    height: SIZE,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: SIZE / 2,
    borderColor: colors.border,
    backgroundColor: colors.white,
  },
  alone: { marginRight: 4 },
  badge: { position: "absolute", left: 16, bottom: 0 },
  number: { lineHeight: 16 },
});
