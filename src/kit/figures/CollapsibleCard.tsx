/*
 * Shows a summary figure in a card that opens to reveal the figures behind it. The summary goes to
 * MemoizedBaseItem as it is, while each entry of the list becomes a ListItem inside Collapsible.
 * One open flag drives the arrow's icon, its accessibility state and the Collapsible, so the three
 * can't disagree. The large touchable and the arrow nested in it share one handler.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "@/theme/palettes";
import { CardNB } from "../basics/CardNB";
import { Collapsible } from "../basics/Collapsible";
import { CustomText, type CustomTextProps } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon, type TarveloIconName } from "../basics/TarveloIcon";
import { type Figure, figureText } from "./figure";
import { type BaseItemProps, MemoizedBaseItem } from "./MemoizedBaseItem";
import { TrendText } from "./TrendText";

/**
 * The title's text is also the React key of its row, so no two figures of one card may have the
 * same text.
 */
interface ListFigure extends Figure {
  /** The icon comes after the text, in the same colour. */
  title: { text: string; icon?: TarveloIconName; color?: string };
}

interface CollapsibleCardProps {
  title: string;
  tooltip?: CustomTextProps["tooltip"];
  /** Always visible. */
  summary: BaseItemProps;
  /** The figures that make up the summary. */
  items?: readonly ListFigure[];
}

/** A large figure. A press shows the figures that make it up. */
export function CollapsibleCard({ title, tooltip, summary, items = [] }: CollapsibleCardProps) {
  // Closed at first. New props don't reset it, so an open card stays open when its figures are
  // refreshed.
  const [isOpen, setOpen] = useState(false);
  // Flips the value seen by the current render: two calls before the next render would both set
  // the same value, not open and close the card.
  const toggle = () => setOpen(!isOpen);

  return (
    <CardNB style={styles.card}>
      {/* Screen readers use the arrow instead: as one large button, the card would hide its tooltip from them. */}
      <NativeTouchable
        onPress={toggle}
        accessible={false}
        accessibilityRole="none"
        tabIndex={-1}
        style={styles.content}
      >
        <View style={styles.header}>
          <View style={styles.title}>
            <CustomText type="body-medium" tooltip={tooltip}>
              {title}
            </CustomText>
          </View>
          <NativeTouchable
            onPress={toggle}
            accessibilityLabel={title}
            accessibilityState={{ expanded: isOpen }}
            hitSlop={12}
          >
            <TarveloIcon name={isOpen ? "caret-up-16px" : "caret-down-16px"} size={20} color={colors.secondaryText} />
          </NativeTouchable>
        </View>
        <MemoizedBaseItem {...summary} />
        <Collapsible isOpen={isOpen}>
          {items.length > 0 && (
            <View style={styles.items}>
              {items.map((item) => (
                <ListItem key={item.title.text} {...item} />
              ))}
            </View>
          )}
        </Collapsible>
      </NativeTouchable>
    </CardNB>
  );
}

/**
 * Takes the title and the trend out of the props, so that figureText gets only what is left of the
 * figure. The title's colour applies to the text and its icon, not to the figure at the right, and
 * falls back to gray_2.
 */
function ListItem({ title: { text, icon, color = colors.gray_2 }, trend, ...figure }: ListFigure) {
  return (
    <View style={styles.item}>
      <View style={styles.label}>
        <CustomText style={[styles.text, { color }]}>{text}</CustomText>
        {icon && <TarveloIcon name={icon} size={16} color={color} />}
      </View>
      <View style={styles.figure}>
        {trend && <TrendText trend={trend} type="caption2" iconSize={9} />}
        <CustomText type="body-medium" style={styles.value}>
          {figureText(figure)}
        </CustomText>
      </View>
    </View>
  );
}

/**
 * If a label and its figure don't fit side by side, the figure wraps below, and its automatic left
 * margin keeps it at the right edge.
 */
const styles = StyleSheet.create({
  card: { marginVertical: 8 },
  content: { padding: 16 },
  header: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 12 },
  title: { flexShrink: 1 },
  items: { gap: 4, paddingTop: 12 },
  item: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", columnGap: 8 },
  label: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: 4 },
  text: { flexShrink: 1 },
  figure: { flexDirection: "row", alignItems: "flex-end", gap: 8, marginLeft: "auto" },
  value: { fontVariant: ["tabular-nums"] },
});
