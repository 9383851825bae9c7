/*
 * Draws screenshots of the store's site inside pictures of a laptop and a phone. Everything is
 * placed at fixed coordinates on a stage of 300 by 176, and the stage is then scaled as a whole,
 * so the parts keep their alignment on narrow windows. Later elements cover earlier ones: a blank
 * screen with a logo, the screenshot over it, and the device's frame on top.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { Account } from "@/core/session/accountRequests";
import { Image } from "@/platform/image";
import { colors } from "@/theme/palettes";
import phone from "../../../../assets/theme_preview/iphone.png";
import logo from "../../../../assets/theme_preview/logo.jpg";
import laptop from "../../../../assets/theme_preview/macbook.png";

/** A preview of the store's site on a laptop and a phone. */
export function ShopPreview({ account }: { account?: Account }) {
  const { width } = useWindowDimensions();
  const preview = account?.theme_preview;
  // Without an account or a preview there is no card at all.
  if (!preview) return null;

  // The phone extends beyond the stage. Small screens scale everything down.
  const scale = Math.min(1, (width - 2 * MARGIN) / (STAGE.width + 2 * OVERHANG));
  // A transform doesn't change the layout, so the outer View is given the scaled height itself.
  // Centring matches it, as the stage shrinks around its middle.
  return (
    <View aria-hidden style={styles.card}>
      <View style={{ height: STAGE.height * scale, justifyContent: "center" }}>
        <View style={[STAGE, { transform: [{ scale }] }]}>
          <View style={styles.laptopScreen}>
            <Image source={logo} style={[styles.logo, { left: 90, top: 30 }]} />
          </View>
          <View style={styles.laptop}>
            <Image source={preview.desktop} style={styles.desktopShot} contentPosition="top" />
            <Image source={laptop} style={[STAGE, styles.over]} />
          </View>
          <View style={styles.phoneScreen}>
            <Image source={logo} style={[styles.logo, { left: 15, top: 35 }]} />
          </View>
          <Image source={preview.mobile} style={styles.mobileShot} contentPosition="top" />
          <Image source={phone} style={styles.phone} />
        </View>
      </View>
    </View>
  );
}

const MARGIN = 16;
/**
 * A window of 320 gives 288 / 348, a scale of about 0.83 and a height of about 146. From a width
 * of 380 the stage has its full size.
 */
const STAGE = { width: 300, height: 176 };
/**
 * The phone ends at 225 + 93 = 318, which is 18 beyond the stage. The scale counts this reserve on
 * both sides because the stage is centred.
 */
const OVERHANG = 24;

/**
 * The coordinates of the screens, the screenshots and the frames belong together, so moving one
 * means moving its partners. The desktop screenshot is taller than the laptop, which clips it at
 * 170. The phone reaches down to 214 and is cut off by the card's lower edge.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: MARGIN,
    paddingTop: 16,
    alignItems: "center",
    overflow: "hidden",
    borderRadius: 12,
    backgroundColor: colors.cardBackground,
  },
  over: { position: "absolute", left: 0, top: 0 },
  logo: { position: "absolute", width: 55, height: 90, borderRadius: 5 },
  laptopScreen: {
    position: "absolute",
    left: 35,
    top: 7,
    width: 230,
    height: 150,
    backgroundColor: colors.screenBackground,
  },
  laptop: { position: "absolute", left: 0, top: 0, width: 300, height: 170, overflow: "hidden" },
  desktopShot: { position: "absolute", left: 35, top: 7, width: 230, height: 287 },
  phoneScreen: {
    position: "absolute",
    left: 230,
    top: 27,
    width: 83,
    height: 180,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  mobileShot: { position: "absolute", left: 230, top: 31, width: 83, height: 180, borderRadius: 5 },
  phone: { position: "absolute", left: 225, top: 27, width: 93, height: 187 },
});
