/*
 * Holds the groups of fields that make up a product's card: texts, visibility, currency and unit.
 * Most inputs are given a `name` and no form, so they must be rendered inside a form that supplies
 * one. The descriptions work differently: `ProductTexts` watches them in the form it is given,
 * sends them to the "Wysiwyg" screen and puts the edited text back with `setValue`.
 */
import type { ReactNode } from "react";
import { type Control, type UseFormSetValue, useWatch } from "react-hook-form";
import type { ScreenNavigation } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import type { Product } from "@/data/catalogue/product";
import { stockCurrenciesSelector, unitsSelector } from "@/data/dictionarySelectors";
import { WithDictionaries } from "@/kit/lists/WithDictionaries";
import { FieldsCard } from "@/kit/record/FieldsCard";
import { RfStyledCheckBox, RfStyledInput, RfStyledPicker } from "@/kit/record/rfInputsIndex";
import { strings } from "@/texts/strings";
import { ExpandableView } from "../ExpandableView";

type Texts = Pick<Product, "title" | "short_description" | "description">;

interface ProductTextsProps<Values extends Texts> {
  /**
   * Just the two parts that are used here, so forms with further fields fit as well.
   */
  form: { control: Control<Values>; setValue: UseFormSetValue<Values> };
  navigation: ScreenNavigation;
  editMode: boolean;
  /** Marks the title as required. */
  required?: boolean;
  /** Further fields of the same card. */
  children?: ReactNode;
}

/** The title of a product, and its descriptions, which are edited on a separate screen. */
export function ProductTexts<Values extends Texts>({
  form,
  navigation,
  editMode,
  required,
  children,
}: ProductTextsProps<Values>) {
  // TypeScript can't match the field names below against the generic `Values`. The cast narrows
  // the form to `Texts`, whose three fields `Values` must have by its constraint.
  const { control, setValue } = form as unknown as ProductTextsProps<Texts>["form"];
  // Watching renders the card again when the editor writes a text back; a plain read would leave
  // the old one on show.
  const [short, full] = useWatch({ control, name: ["short_description", "description"] });

  // Returns the press handler instead of navigating at once, since it is called during rendering.
  // `content` is the text of that render.
  const edit = (name: "short_description" | "description", content: string | null) => () =>
    navigation.navigate("Wysiwyg", {
      title: strings.editorLabel,
      content,
      // Changes the form's value only; nothing is sent to the server here.
      saveChanges: (html) => setValue(name, html),
    });

  return (
    <FieldsCard>
      <RfStyledInput name="title" label={strings.productTitle} required={required} multiline editMode={editMode} />
      <ExpandableView
        title={strings.shortDescription}
        content={short}
        editMode={editMode}
        onClick={edit("short_description", short)}
      />
      <ExpandableView
        title={strings.fullDescription}
        content={full}
        editMode={editMode}
        onClick={edit("description", full)}
      />
      {children}
    </FieldsCard>
  );
}

/**
 * Stands apart from `ProductSettings` because a bundle's card shows this checkbox without the
 * currency and the unit.
 */
export const HiddenCheckBox = ({ editMode }: { editMode: boolean }) => (
  <RfStyledCheckBox name="is_hidden" label={strings.productHidden} editMode={editMode} />
);

/** Whether the site shows a product, its currency and its unit. */
export function ProductSettings({ editMode }: { editMode: boolean }) {
  // Both dictionaries are turned into options of one shape: a currency is identified by its
  // `code`, a unit by its `key`.
  const currencies = useTypeSelector(stockCurrenciesSelector);
  const units = useTypeSelector(unitsSelector);

  return (
    <FieldsCard>
      <HiddenCheckBox editMode={editMode} />
      <WithDictionaries names={["stockCurrencies"]}>
        <RfStyledPicker
          name="currency_code"
          label={strings.currency}
          options={currencies.map(({ code, title }) => ({ id: code, title }))}
          editMode={editMode}
        />
      </WithDictionaries>
      <WithDictionaries names={["units"]}>
        <RfStyledPicker
          name="unit"
          label={strings.unitAlt}
          options={units.map(({ key, title }) => ({ id: key, title }))}
          editMode={editMode}
        />
      </WithDictionaries>
    </FieldsCard>
  );
}
