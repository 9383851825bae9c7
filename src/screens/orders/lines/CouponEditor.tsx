import { FormInput } from "@/kit/formControlsIndex";
import { SheetButtons } from "@/kit/sheets/SheetButtons";
import { useSheetForm } from "@/kit/sheets/useSheetForm";
import { type InSheet, withAnimation } from "@/kit/sheets/withAnimation";
import { strings } from "@/texts/strings";

interface CouponProps extends InSheet {
  /** If it gives a promise, the sheet stays until the coupon is accepted. */
  onChange: (coupon: string) => unknown;
}

function Coupon({ onChange, closeModal }: CouponProps) {
  const form = useSheetForm({ coupon: "" }, { closeModal, report: ({ coupon }) => onChange(coupon) });
  return (
    <>
      <FormInput
        name="coupon"
        control={form.control}
        placeholder={strings.couponCode}
        required
        autoFocus
        autoCapitalize="characters"
        autoCorrect={false}
        onSubmitEditing={form.accept}
        submitBehavior="submit"
      />
      <SheetButtons
        cancel={{ text: strings.buttons.cancel, onPress: closeModal }}
        accept={{ text: strings.buttons.add, onPress: form.accept, fetching: form.isSaving }}
      />
    </>
  );
}

/** Takes a coupon for an order. */
export const CouponEditor = withAnimation(Coupon, strings.addCoupon);
