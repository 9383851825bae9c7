import { StyleSheet } from "react-native";
import { TYPE_PERCENT, TYPE_UNIT } from "@/data/orders/discountTypes";
import type { Discount, DiscountChange } from "@/data/orders/order";
import { readNumber } from "@/kit/fields/cleanNumber";
import { FormInput, FormSelect } from "@/kit/formControlsIndex";
import { changesOfAny } from "@/kit/record/typing";
import { SheetForm } from "@/kit/sheets/SheetForm";
import { useSheetForm } from "@/kit/sheets/useSheetForm";
import { type InSheet, withAnimation } from "@/kit/sheets/withAnimation";
import { CustomText, FilledButton } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

const { buttons } = strings;

interface DiscountProps extends InSheet<Discount | null> {
  /**
   * Gets a new discount, or the id and the changes of an existing one. It isn't called without changes. If it returns a
   * promise, the sheet stays open until that is fulfilled.
   */
  onChange: (discount: DiscountChange, isDeleted: boolean) => unknown;
  /** Shows that a manual discount turns the automatic ones off. */
  warning?: boolean;
}

type Entered = Pick<Discount, "type_id" | "discount" | "description">;

function DiscountForm({ data, onChange, warning = false, closeModal }: DiscountProps) {
  const form = useSheetForm<Entered>(data ?? { type_id: TYPE_PERCENT, discount: "", description: "" }, {
    closeModal,
    report: (entered, isDeleted, tried) => {
      if (!data) return onChange(toSend(entered), false);
      const changes = isDeleted ? {} : changesIn(toSend(entered), [data, ...tried].map(toSend));
      return changes && onChange({ id: data.id, ...changes }, isDeleted);
    },
  });
  const { control } = form;

  return (
    <>
      {warning && (
        <CustomText type="caption1" color="secondaryText" style={styles.warning}>
          {strings.texts.automaticDiscountOff}
        </CustomText>
      )}
      <SheetForm form={form} acceptText={data ? buttons.save : buttons.add} closeModal={closeModal}>
        <FormSelect name="type_id" control={control} label={strings.discountType} options={types} required />
        <FormInput
          name="discount"
          control={control}
          placeholder={strings.discount}
          keyboardType="numeric"
          required
          validateRules={{ validate: fitsPrice }}
          autoFocus={!data}
        />
        <FormInput name="description" control={control} placeholder={strings.descriptionLabel} />
      </SheetForm>
      {data && (
        <FilledButton
          text={buttons.delete}
          onPress={form.remove}
          disabled={form.isSaving}
          containerStyle={styles.delete}
          buttonStyle={styles.deleteButton}
        />
      )}
    </>
  );
}

/** The sheet that adds, changes or deletes a manual discount. */
export const DiscountEditor = withAnimation(DiscountForm, strings.discount);

const toSend = ({ discount, ...others }: Entered) => ({ ...others, discount: readNumber(discount) ?? discount });

function changesIn(entered: Entered, stored: readonly Entered[]): Partial<Entered> | undefined {
  const changes = changesOfAny(entered, stored);
  const { type_id, discount } = entered;
  // Type and amount belong together: a colleague may have changed one of them.
  const isOtherAmount = changes?.type_id !== undefined || changes?.discount !== undefined;
  return isOtherAmount ? { ...changes, type_id, discount } : changes;
}

function fitsPrice(text: unknown, { type_id }: Pick<Discount, "type_id">) {
  const discount = readNumber(text as Discount["discount"]);
  if (discount === null || discount < 0) return strings.errors.notANumber;
  return type_id !== TYPE_PERCENT || discount <= 100 || strings.errors.discountTooHigh;
}

const types = [
  { id: TYPE_UNIT, title: strings.cash },
  { id: TYPE_PERCENT, title: strings.percent },
];

const styles = StyleSheet.create({
  warning: { marginBottom: 12, textAlign: "center" },
  delete: { marginTop: 12 },
  deleteButton: { width: "100%", backgroundColor: colors.danger },
});
