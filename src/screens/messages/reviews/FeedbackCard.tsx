/*
 * Supplies the building blocks for rows about reviews and products: a frame that may be pressable,
 * a body with picture, title and sales channel, a star with the rating, and a trend with an arrow.
 * They are grouped in one object and share the styles at the end, but pass no data to each other,
 * so a row can combine them freely. The object can stand above the functions because function
 * declarations are hoisted.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ProductPicture } from "@/kit/basics/ProductPicture";
import { salesChannelsLogo } from "@/kit/basics/salesChannelsLogo";
import { readNumber } from "@/kit/fields/cleanNumber";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { Image } from "@/platform/image";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

/** The parts that rows of reviews and of rated products share. */
export const FeedbackCard = { Container, Body, RatingStar, RatingTrend };

interface ContainerProps {
  onPress?: () => void;
  disabled?: boolean;
  /** Read by screen readers, if the whole row can be pressed. */
  label?: string;
  children: ReactNode;
}

/**
 * Without `onPress` the row is disabled by default, while a `disabled` that is passed in takes
 * precedence.
 */
function Container({ onPress, disabled = !onPress, label, children }: ContainerProps) {
  // A plain view doesn't merge its content into one element for screen readers, as the touchable
  // does. That is why `label` is used only in the pressable form.
  if (disabled) return <View style={styles.container}>{children}</View>;
  return (
    <NativeTouchable onPress={onPress} accessibilityLabel={label} style={styles.container}>
      {children}
    </NativeTouchable>
  );
}

interface BodyProps {
  title?: string;
  /** The address of the product's picture. */
  url?: string | null;
  salesChannelName?: string;
  salesChannelType?: string;
}

/**
 * The channel's line needs both the name and the type, since the type selects the logo. If either
 * is missing or empty, the whole line is left out.
 */
function Body({ title = "", url, salesChannelName, salesChannelType }: BodyProps) {
  return (
    <View style={styles.body}>
      <ProductPicture source={url} />
      <View style={styles.texts}>
        <CustomText>{title}</CustomText>
        {!!salesChannelName && !!salesChannelType && (
          <View style={styles.line}>
            <Image source={salesChannelsLogo[salesChannelType]} style={styles.logo} aria-hidden />
            <CustomText type="caption1" color="secondaryText" numberOfLines={1} style={styles.channel}>
              {salesChannelName}
            </CustomText>
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * `readNumber` only decides whether there is a rating to show. The text is the value as received,
 * so a string keeps its own format; a rating that reads as 0 or as nothing is shown as "-".
 */
function RatingStar({ rating }: { rating?: number | string | null }) {
  return (
    <View style={styles.line}>
      <TarveloIcon name="Star" size={16} color={colors.yellow} accessibilityLabel={strings.feedback.rating} />
      <CustomText type="body-medium">{readNumber(rating) ? rating : "-"}</CustomText>
    </View>
  );
}

export type TrendType = "up" | "down" | "nothing";

/**
 * Has no entry for "nothing", so `RatingTrend` must return for that type before the lookup. Each
 * `color` is used both as a key of `colors` and as a text colour.
 */
const trends = {
  up: { icon: "arrow-up", color: "green", spoken: strings.spoken.up },
  down: { icon: "arrow-down", color: "red", spoken: strings.spoken.down },
} as const;

/**
 * The direction comes from `type` alone, because the sign of `value` is dropped: -0.34 with "down"
 * shows a red arrow and "0.3".
 */
function RatingTrend({ value, type }: { value: number; type: TrendType }) {
  const size = Math.abs(value).toFixed(1);
  // Besides showing a neutral dot, this return narrows `type` to "up" or "down", which the lookup
  // in `trends` relies on.
  if (type === "nothing") return <CustomText type="caption1" color="secondaryText">{`• ${size}`}</CustomText>;
  const { icon, color, spoken } = trends[type];
  return (
    <View style={styles.trend}>
      <TarveloIcon name={icon} size={12} color={colors[color]} accessibilityLabel={spoken} />
      <CustomText type="caption1" color={color}>
        {size}
      </CustomText>
    </View>
  );
}

/**
 * `flex: 1` in `texts` makes a long title wrap beside the picture instead of running out of the
 * row. `flexShrink` in `channel` does the same for the channel's name, which is cut to one line
 * next to its logo.
 */
const styles = StyleSheet.create({
  container: {
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
    backgroundColor: colors.screenBackground,
  },
  body: { flexDirection: "row", gap: 12 },
  texts: { flex: 1, gap: 4 },
  line: { flexDirection: "row", alignItems: "center", gap: 4 },
  logo: { width: 20, height: 20 },
  channel: { flexShrink: 1 },
  trend: { flexDirection: "row", alignItems: "center", gap: 2 },
});
