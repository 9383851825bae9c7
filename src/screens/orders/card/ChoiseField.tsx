import { StyleSheet, View } from "react-native";
import { navigate } from "@/core/navigation";
import { CardRow, cardRowStyles, valueStyle } from "@/kit/record/CardRow";
import { useCardInput } from "@/kit/record/useCardInput";
import { CustomText, TarveloIcon } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors, redesignColors } from "@/theme/palettes";

type ChoiceId = string | number | null;

interface ChoiseFieldProps {
  variants: readonly object[];
  /** The names of an option's fields for its id and its text. By default the text is its title or name. */
  idField?: string;
  fieldTitle?: string;
  currentItemId?: ChoiceId;
  /** The label above the chosen option. */
  placeholder: string;
  required?: boolean;
  /** The title of the screen with the options. */
  title?: string;
  /** Shown for an option that isn't in the list. */
  emptyPlaceholder?: string | null;
  /** Adds to it that the option was removed. */
  useRemovedPlaceholder?: boolean;
  error?: string;
  disabled?: boolean;
  /** Only a double press opens the options. */
  doublePress?: boolean;
  /** Called if an option was pressed, also the present one. */
  onChoiseMade: (id: ChoiceId) => void;
}

/** A row of a card with the chosen option of a list. A press opens the other options. */
export function ChoiseField({
  variants,
  idField = "id",
  fieldTitle,
  currentItemId = null,
  placeholder,
  required,
  title,
  emptyPlaceholder,
  useRemovedPlaceholder = true,
  error,
  disabled = false,
  doublePress = false,
  onChoiseMade,
}: ChoiseFieldProps) {
  const options = variants as readonly Record<string, unknown>[];
  const titleOf = (option: Record<string, unknown>) =>
    fieldTitle ? option[fieldTitle] : (option.title ?? option.name);
  const chosen = options.find((option) => option[idField] === currentItemId);
  const text = (chosen && titleOf(chosen)) || undefined;
  // Before the list is loaded, a missing option doesn't count as removed.
  const isUnknown = currentItemId !== null && !options.some((option) => option[idField] !== null);
  const missing = isUnknown
    ? (useRemovedPlaceholder && emptyPlaceholder) || "-"
    : emptyPlaceholder || strings.noChoiceMade;
  const isRemoved = useRemovedPlaceholder && currentItemId !== null && !isUnknown;
  const shown = text ? `${text}${marginOf(chosen)}` : `${missing}${isRemoved ? ` (${strings.removedVariant})` : ""}`;
  const isNone = shown === strings.noChoiceMade || shown === strings.notSelected;

  const choose = () => {
    const present = { currentId: currentItemId };
    navigate("Choose", {
      title: title ?? placeholder,
      collection: options.map((option) => ({ ...option, shownTitle: titleOf(option) })),
      idField,
      fieldTitle: "shownTitle",
      meta: present,
      acceptFunction: (accepted: { currentId: ChoiceId }) => {
        if (accepted !== present) onChoiseMade(accepted.currentId);
      },
    });
  };

  return (
    <CardRow
      label={placeholder}
      required={required}
      input={{ error, isOpen: false, isEditable: !disabled && !doublePress, open: choose }}
      fastEditable={!disabled}
      onPress={choose}
      spoken={shown}
    >
      <View style={cardRowStyles.choice}>
        <CustomText style={[valueStyle, styles.text, isNone && styles.none]}>{shown}</CustomText>
        {!disabled && <TarveloIcon name="chevron-right" size={18} color={colors.chevron} />}
      </View>
    </CardRow>
  );
}

interface FormChoiseFieldProps extends Omit<ChoiseFieldProps, "currentItemId" | "error" | "onChoiseMade"> {
  /** The name of the form's value. */
  name: string;
  /** Saves the choice at once. */
  onChange?: (id: ChoiceId) => void;
}

/** A `ChoiseField` for a value of the surrounding `RecordForm`. */
export function FormChoiseField({ name, onChange, ...props }: FormChoiseFieldProps) {
  const { value, error, change } = useCardInput<ChoiceId>({ name, onChange });
  return <ChoiseField {...props} currentItemId={value} error={error} onChoiseMade={change} />;
}

/** The payment method's surcharge in whole percent. */
function marginOf(option?: Record<string, unknown>) {
  const margin = option?.margin;
  return margin && margin !== "0.0" ? `(${Number.parseInt(String(margin), 10)}%)` : "";
}

const styles = StyleSheet.create({
  text: { flex: 1 },
  none: { color: redesignColors.secondaryText },
});
