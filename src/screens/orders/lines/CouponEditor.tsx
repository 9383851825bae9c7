import { FormInput } from "@/kit/formControlsIndex";
import { SheetEntry } from "@/kit/sheets/SheetEntry";
import { type InSheet, withAnimation } from "@/kit/sheets/withAnimation";
import { strings } from "@/texts/strings";

interface CouponProps extends InSheet {
  /** If it returns a promise, the sheet stays open until the coupon is accepted. */
  onChange: (coupon: string) => unknown;
}

const Coupon = ({ onChange, closeModal }: CouponProps) => (
  <SheetEntry value="" onSave={onChange} acceptText={strings.buttons.add} closeModal={closeModal}>
    {(field) => (
      <FormInput {...field} placeholder={strings.couponCode} required autoCapitalize="characters" autoCorrect={false} />
    )}
  </SheetEntry>
);

/** The sheet that adds a coupon to an order. */
export const CouponEditor = withAnimation(Coupon, strings.addCoupon);
