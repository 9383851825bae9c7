import { type ReactNode, useEffect, useRef } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { focus } from "@/platform/focus";
import { redesignColors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { DoublePressArea } from "../basics/DoublePressArea";
import { FieldError } from "../fields/FieldError";
import type { CardInput } from "./useCardInput";

/** The props of all inputs of a card, besides the value. */
export interface CardProps {
  label?: string;
  required?: boolean;
  /** A double press lets the user change this field alone. */
  fastEditable?: boolean;
  /** Replaces that. */
  onDoublePress?: () => void;
  /** Enables `onCardPress`, which a single press calls while the field is read-only. */
  touchable?: boolean;
  onCardPress?: () => void;
  cardStyle?: StyleProp<ViewStyle>;
  withErrors?: boolean;
  rightComponent?: ReactNode;
}

interface CardRowProps extends CardProps {
  input: CardInput;
  /** The value for screen readers. */
  spoken?: string;
  /** Called by a single press while the field can be edited. */
  onPress?: () => void;
  /** Called by a double press; by default it opens the field. */
  onOpen?: () => void;
  children: ReactNode;
}

/** A field's row in a card: the label, the value and the error. */
export function CardRow({
  label = "",
  required = false,
  fastEditable = false,
  onDoublePress,
  touchable = false,
  onCardPress,
  cardStyle,
  withErrors = true,
  rightComponent,
  input: { error, isOpen, isEditable, open },
  spoken,
  onPress,
  onOpen = open,
  children,
}: CardRowProps) {
  const view = useRef<View>(null);
  useEffect(() => {
    if (isOpen) return () => (view.current ? focus.resume(view.current) : undefined);
  }, [isOpen]);

  const single = isEditable ? onPress : touchable ? onCardPress : undefined;
  const double = fastEditable && !isEditable ? (onDoublePress ?? onOpen) : undefined;
  const caption = required ? `${label} *` : label;

  const content = (
    <>
      <CustomText aria-hidden={isEditable} style={cardRowStyles.label}>
        {caption}
      </CustomText>
      {children}
      {withErrors && <FieldError error={error} style={cardRowStyles.error} />}
    </>
  );

  return (
    <View ref={view} style={[cardRowStyles.row, isOpen && styles.open, cardStyle]}>
      <View style={styles.field}>
        {single || double ? (
          <DoublePressArea
            onPress={single}
            onDoublePress={double}
            accessibilityLabel={spoken ? `${caption}, ${spoken}` : caption}
            accessibilityHint={error}
            style={styles.content}
          >
            {content}
          </DoublePressArea>
        ) : (
          <View style={styles.content}>{content}</View>
        )}
      </View>
      {rightComponent}
    </View>
  );
}

/** Above the label, and below the value. */
export const ROW_PADDING = 10;

/** The text style of values, the same for reading and typing, so that nothing moves when a field opens. */
export const valueStyle = { fontSize: 16, lineHeight: 22, color: redesignColors.text } as const;

export const cardRowStyles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: redesignColors.listSeparatorColor,
    backgroundColor: redesignColors.backgroundCardColor,
  },
  label: { fontSize: 12, lineHeight: 18, color: redesignColors.secondaryText },
  /** The value of a field that opens a picker, with an icon at the end. */
  choice: { flexDirection: "row", alignItems: "center", gap: 12 },
  error: { fontSize: 12, paddingTop: 2, color: redesignColors.errorColor },
});

const styles = StyleSheet.create({
  field: { flex: 1 },
  open: { borderColor: redesignColors.accentColor },
  content: { paddingVertical: ROW_PADDING, minHeight: 60 },
});
