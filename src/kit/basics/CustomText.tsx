/*
 * Renders a `Text` whose style is put together from the font of its `type`, the ink of its
 * `color`, a size limit and, last and therefore strongest, the caller's `style`. With a `tooltip`
 * the same text stands in a row with a pressable question mark, which opens the help through
 * `Tooltip.show`. Both forms share their props and text style, so help doesn't change how a text
 * looks.
 */
import type { ComponentProps } from "react";
import { StyleSheet, Text, View } from "react-native";
import { LARGEST_TEXT, textSizeLimit } from "@/platform/textSize";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { fonts } from "@/theme/fonts";
import { type ColorName, colors } from "@/theme/palettes";
import { Tooltip, type TooltipDescription } from "../sheets/Tooltip";
import { NativeTouchable } from "./NativeTouchable";
import { TarveloIcon } from "./TarveloIcon";

/**
 * Follows the keys of `types`, so a new type needs just an entry there.
 */
export type TextType = keyof typeof types;

export interface CustomTextProps extends ComponentProps<typeof Text> {
  type?: TextType;
  color?: ColorName;
  /** Adds a question mark after the text, which opens this help. */
  tooltip?: TooltipDescription;
}

/** Nearly every text of the app: one of eleven types in a colour of the palette. */
export function CustomText({ type = "body", color = "text", style, tooltip, ...props }: CustomTextProps) {
  // The default stands before the spread, so that a caller's own multiplier replaces it.
  const text = { maxFontSizeMultiplier: LARGEST_TEXT, ...props };
  // A multiplier of 1.3 gives a limit of 1.3, but a text that may not scale gets 1 whatever its
  // multiplier. An explicit undefined or null overwrites the default above, hence the `??` below.
  const limit = text.allowFontScaling === false ? 1 : text.maxFontSizeMultiplier;
  const textStyle = [types[type], inks[color], textSizeLimit(limit ?? LARGEST_TEXT), style];
  if (!tooltip) return <Text {...text} style={textStyle} />;

  // The icon of 22 and a `hitSlop` of 11 on both sides give 44 to touch.
  return (
    <View style={styles.row}>
      <Text {...text} style={[textStyle, styles.besideHelp]} />
      <NativeTouchable
        onPress={() => Tooltip.show(tooltip)}
        accessibilityLabel={spokenName(strings.spoken.help, tooltip.title)}
        hitSlop={11}
        style={styles.help}
      >
        <TarveloIcon name="question2" style={textStyle} size={22} color={tooltip.color ?? colors.gray_2} />
      </NativeTouchable>
    </View>
  );
}

const types = StyleSheet.create({
  h1: { ...fonts.medium, fontSize: 32 },
  h2: { ...fonts.medium, fontSize: 28 },
  h3: { ...fonts.medium, fontSize: 22 },
  h4: { ...fonts.medium, fontSize: 17 },
  "h4-normal": { ...fonts.regular, fontSize: 17 },
  body: { ...fonts.regular, fontSize: 15 },
  "body-medium": { ...fonts.medium, fontSize: 15 },
  caption1: { ...fonts.regular, fontSize: 13 },
  "caption1-medium": { ...fonts.medium, fontSize: 13 },
  caption2: { ...fonts.regular, fontSize: 11 },
  "caption2-medium": { ...fonts.medium, fontSize: 11 },
});

// Created once: the browser build would resolve an inline style again for every text of a scrolling list.
const inks = StyleSheet.create(
  Object.fromEntries(Object.entries(colors).map(([name, color]) => [name, { color }])) as Record<
    ColorName,
    { color: string }
  >,
);

/**
 * `minWidth: 0` lets a long text shrink and wrap in the browser, too, instead of pushing the
 * question mark out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  besideHelp: { flexShrink: 1, minWidth: 0 },
  help: { marginLeft: 5 },
});
