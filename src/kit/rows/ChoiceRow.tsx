/*
 * Draws a pressable row with an optional picture, a title, a description and further content, and
 * an arrow at its end. It keeps no state: the caller decides which row is the current one and what
 * a press does.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { strings } from "@/texts/strings";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { Chevron } from "./Chevron";
import { choiceRow } from "./choiceRowStyles";

interface ChoiceRowProps {
  title?: string;
  /**
   * Without a description, its text element is still rendered, just with nothing in it.
   */
  description?: string | null;
  /** Marks the one that is in use. */
  isCurrent?: boolean;
  /** Left of the texts. */
  picture?: ReactNode;
  /** Below the texts. */
  children?: ReactNode;
  onPress: () => void;
}

/** A user, a store or the like to choose. */
export function ChoiceRow({ title, description, isCurrent = false, picture, children, onPress }: ChoiceRowProps) {
  return (
    <NativeTouchable onPress={onPress} style={choiceRow.row}>
      {picture}
      <View style={styles.content}>
        <View style={styles.title}>
          <CustomText type="body-medium" numberOfLines={2} style={styles.shrinks}>
            {title}
          </CustomText>
          {isCurrent && (
            <CustomText type="caption1" color="primary">
              {strings.current}
            </CustomText>
          )}
        </View>
        <CustomText type="caption1" color="secondaryText" numberOfLines={2}>
          {description}
        </CustomText>
        {children}
      </View>
      <Chevron />
    </NativeTouchable>
  );
}

/**
 * `content` takes the width that the picture and the arrow leave. `shrinks` lets a long title wrap
 * instead of pushing the mark of the current entry out of the row.
 */
const styles = StyleSheet.create({
  content: { flex: 1, gap: 4 },
  title: { flexDirection: "row", alignItems: "baseline", gap: 8 },
  shrinks: { flexShrink: 1 },
});
