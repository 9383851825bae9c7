/*
 * Turns the classes of a product into small coloured labels, or a dash when it has none. The
 * values arrive as a letter, a list, "-" or nothing; lettersOf brings them all to a list, and
 * tagColors supplies the colour and the order of the kinds.
 */
import { StyleSheet, View } from "react-native";
import { RoundedLabel } from "@/kit/figures/RoundedLabel";
import { CustomText } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import type { ColorName } from "@/theme/palettes";

/** One or several letters; "-" or null for none. */
type Letters = string | readonly string[] | null | undefined;

type ClassKind = keyof typeof tagColors;

/** The classes of a product as coloured labels: by profit, by sales, then by stability of demand. */
export function ProductAnalyticsTags(classes: Record<ClassKind, Letters>) {
  // Object.keys returns these keys in the order they are written in tagColors, so moving an entry
  // there moves its labels.
  const tags = (Object.keys(tagColors) as ClassKind[]).flatMap((type) =>
    lettersOf(classes[type]).map((value) => ({ type, value })),
  );
  if (tags.length === 0) return <CustomText type="caption1">-</CustomText>;
  return (
    <View style={styles.tags}>
      {tags.map(({ type, value }) => (
        <ProductAnalyticsTag key={`${type} ${value}`} type={type} value={value} />
      ))}
    </View>
  );
}

/**
 * The profit class is shown by its sign from the texts, the others by their letter. A value
 * without a sign keeps its letter, and one without a colour gets "secondaryText".
 */
export const ProductAnalyticsTag = ({ type, value }: { type: ClassKind; value: string }) => (
  <RoundedLabel
    text={type === "abcd" ? (profitSigns[value] ?? value) : value}
    color={tagColors[type][value] ?? "secondaryText"}
  />
);

/**
 * ["D", "A"] becomes ["A", "D"], "B" becomes ["B"], and null or "-" becomes []. flat and filter
 * make new arrays, so sort does not reorder the caller's list.
 */
const lettersOf = (letters: Letters) =>
  [letters ?? []]
    .flat()
    .filter((letter) => letter && letter !== "-")
    .sort();

const profitSigns: Partial<Record<string, string>> = strings.productAnalytics.abcd_profit;

const tagColors: Record<"abcd" | "abc" | "xyz", Partial<Record<string, ColorName>>> = {
  abcd: { A: "green", B: "green", C: "green", D: "red" },
  abc: { A: "green", B: "orange", C: "red" },
  xyz: { X: "green", Y: "orange", Z: "red" },
};

const styles = StyleSheet.create({ tags: { flexDirection: "row", flexWrap: "wrap", gap: 4 } });
