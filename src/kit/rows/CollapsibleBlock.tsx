/*
 * Shows a title row that opens and closes the content below it. The open state comes from the
 * caller if `isOpen` is given, and otherwise from the component's own state. A press updates the
 * own state and tells the caller in both cases.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { spokenName } from "@/texts/spokenName";
import { colors } from "@/theme/palettes";
import { Collapsible } from "../basics/Collapsible";
import { CustomText, type CustomTextProps } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon } from "../basics/TarveloIcon";
import { menuRow } from "./menuRow";

interface CollapsibleBlockProps {
  title: string;
  type?: CustomTextProps["type"];
  /** The number of entries, shown beside the title. */
  count?: number;
  children: ReactNode;
  /** Makes it controlled. Without it, it starts closed and opens itself. */
  isOpen?: boolean;
  onToggle?: () => void;
}

/** A row of a card that shows and hides what is below it. */
export function CollapsibleBlock({ title, type, count, children, isOpen, onToggle }: CollapsibleBlockProps) {
  const [isPressedOpen, setPressedOpen] = useState(false);
  // `??` lets a given `false` win: the block then stays closed whatever was pressed before.
  const isShown = isOpen ?? isPressedOpen;
  // In a controlled block only the caller can change what is shown. With `isOpen={false}`, a press
  // calls `onToggle`, and the block opens once the caller passes `true`.
  const toggle = () => {
    setPressedOpen(!isShown);
    onToggle?.();
  };

  // A count of 0 is shown too, as only `undefined` hides it.
  return (
    <View>
      <NativeTouchable
        onPress={toggle}
        accessibilityLabel={spokenName(title, count?.toString())}
        accessibilityState={{ expanded: isShown }}
        style={menuRow.row}
      >
        <View style={styles.title}>
          <CustomText type={type} style={styles.text}>
            {title}
          </CustomText>
          {count !== undefined && (
            <CustomText type="caption1" color="secondaryText" style={styles.count}>
              {count}
            </CustomText>
          )}
        </View>
        <TarveloIcon name={isShown ? "menu-up" : "menu-down"} size={24} color={colors.chevron} />
      </NativeTouchable>
      <Collapsible isOpen={isShown}>{children}</Collapsible>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { flex: 1, flexDirection: "row", alignItems: "center", gap: 8 },
  text: { flexShrink: 1 },
  count: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 10, backgroundColor: colors.gray_7 },
});
