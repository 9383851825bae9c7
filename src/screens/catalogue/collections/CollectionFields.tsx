import type { ReactNode } from "react";
import { useWatch } from "react-hook-form";
import type { ScreenNavigation } from "@/core/navigation";
import { useAppDispatch } from "@/core/state";
import type { Collection } from "@/data/catalogue/collection";
import { ORDER_BY_SORT_TYPES } from "@/data/catalogue/collectionSorts";
import type { ProductImage } from "@/data/catalogue/product";
import { FormSelectRow } from "@/kit/formControlsIndex";
import { getPicture, type PickedPicture } from "@/kit/media/getPicture";
import { FieldsCard } from "@/kit/record/FieldsCard";
import { RecordForm } from "@/kit/record/RecordForm";
import { RfStyledCheckBox, RfStyledInput } from "@/kit/record/rfInputsIndex";
import type { useRecordForm } from "@/kit/record/useRecordForm";
import { Card } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { ExpandableView } from "../ExpandableView";
import { ImagesList } from "../product/ImagesList";

export type CollectionValues = Pick<Collection, "title" | "is_hidden" | "recursive" | "description"> & {
  sort_type?: Collection["sort_type"];
  /** A new picture, which replaces the stored one on saving. */
  picture: PickedPicture | null;
};

interface Props {
  navigation: ScreenNavigation;
  form: ReturnType<typeof useRecordForm<CollectionValues, unknown>>;
  storedImage?: ProductImage | null;
  children?: ReactNode;
}

export function CollectionFields({ navigation, form, storedImage, children }: Props) {
  const dispatch = useAppDispatch();
  const { control, setValue, isSaving } = form;
  const [picture, description] = useWatch({ control, name: ["picture", "description"] });
  const shown = picture ?? storedImage;

  const pick = () => dispatch(getPicture(([picked]) => picked && setValue("picture", picked), 1));
  const editText = () =>
    navigation.navigate("Wysiwyg", {
      title: strings.editorLabel,
      content: description,
      saveChanges: (html) => setValue("description", html),
    });

  return (
    <RecordForm form={form}>
      {children}
      <ImagesList
        images={shown && !(picture && isSaving) ? [shown] : []}
        addImage={pick}
        onTheirWay={{ uploads: picture && isSaving ? [{ id: picture.path, ...picture }] : [] }}
      />
      <FieldsCard>
        <RfStyledInput name="title" label={strings.titleLabel} required multiline editMode />
        <RfStyledCheckBox name="is_hidden" label={strings.hideAction} editMode />
        <RfStyledCheckBox name="recursive" label={strings.recursiveCategory} editMode />
        <ExpandableView title={strings.descriptionLabel} content={description} editMode onClick={editText} />
      </FieldsCard>
      <Card>
        <FormSelectRow
          name="sort_type"
          control={control}
          collection={ORDER_BY_SORT_TYPES}
          placeholder={strings.sortFilters}
          screenTitle={strings.sortFilters}
          withoutSearch
        />
      </Card>
    </RecordForm>
  );
}
