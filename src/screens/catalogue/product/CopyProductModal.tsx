/*
 * Lets the user set the title, the item id and the fate of the pictures before a product is
 * copied. The caller shows the sheet with the present title as its data, which seeds the form
 * together with an empty item id and an unticked checkbox. Accepting the form hands its values to
 * the caller's `onSubmit`, which does the actual copying.
 */
import { FormCheckboxLine, FormInput } from "@/kit/formControlsIndex";
import { SheetForm } from "@/kit/sheets/SheetForm";
import { useSheetForm } from "@/kit/sheets/useSheetForm";
import { type InSheet, withAnimation } from "@/kit/sheets/withAnimation";
import { CustomText } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

export interface ProductCopy {
  title: string;
  sku: string;
  copy_images: boolean;
}

interface CopyProps extends InSheet<{ title: string }> {
  onSubmit: (copy: ProductCopy) => Promise<unknown>;
}

/** Asks for the title and item id of a product's copy. The sheet stays open until the copy is made. */
function Copy({ data, closeModal, onSubmit }: CopyProps) {
  // `data.title` is just the starting value: typing changes the form, not the data that the sheet
  // was shown with.
  const form = useSheetForm<ProductCopy>(
    { title: data.title, sku: "", copy_images: false },
    { closeModal, report: onSubmit },
  );
  const { control } = form;

  return (
    <SheetForm form={form} acceptText={strings.buttons.copy} closeModal={closeModal}>
      <FormInput name="title" control={control} placeholder={strings.productTitle} required autoFocus />
      <FormInput name="sku" control={control} placeholder={strings.itemId} />
      <CustomText type="caption1" color="secondaryText">
        {strings.texts.copyProductSkuDescription}
      </CustomText>
      <FormCheckboxLine name="copy_images" control={control} label={strings.copyImages} />
    </SheetForm>
  );
}

export const CopyProductModal = withAnimation(Copy, strings.buttons.copy);
