import { useRunOnce } from "@/core/hooks/useRunOnce";
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { addNamed } from "@/data/catalogue/addNamed";
import type { Product, ProductChanges } from "@/data/catalogue/product";
import {
  createOption,
  createValue,
  deleteOption,
  deleteValue,
  getAllOptions,
  getAllValues,
  type OptionValue,
  optionsSelectors,
  updateOption,
  updateValue,
  valuesSelectors,
} from "@/data/catalogue/productOptions";
import { getProduct } from "@/data/catalogue/products";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { useLoad } from "@/kit/lists/useLoad";
import { useAcceptance } from "@/kit/record/useAcceptance";
import { Toast } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";
import { type OfProduct, PresentProduct } from "../PresentProduct";
import { optionsMap } from "./chosenForStore";
import { PartsList } from "./PartsList";
import { type Chosen, type Named, useChosen, type ValueOf } from "./useChosen";

const { buttons, texts } = strings;

export interface PartOfProductParams extends AcceptParams {
  id: Product["id"];
  accessProductEdit?: boolean;
}

declare module "@/core/navigation" {
  interface Routes {
    Options: PartOfProductParams & { saveOptions: (changes: ProductChanges) => unknown };
  }
}

/** The options of a product, such as its colour, each with the default value for new variants. */
export const OptionsScreen = (props: ScreenProps<"Options">) => (
  <PresentProduct id={props.route.params.id}>{(given) => <Options {...props} {...given} />}</PresentProduct>
);

function Options({ navigation, route, product, current }: ScreenProps<"Options"> & OfProduct) {
  const dispatch = useAppDispatch();
  const { accessProductEdit = false, saveOptions } = route.params;
  const options = useTypeSelector(optionsSelectors.selectAll);
  const values = useTypeSelector(valuesSelectors.selectAll).map(withOwner);
  const list = useLoad(() => (dispatch) => Promise.all([dispatch(getAllOptions()), dispatch(getAllValues())]));
  // Until the values are known, each option would seem to have none.
  const isKnown = values.length > 0 || !!list.answer;

  const chosen = useChosen(optionsOf(product));
  const [isBusy, runOnce] = useRunOnce();

  const accept = async () => {
    const now = optionsOf(await current());
    await saveOptions?.({ options: optionsMap(chosen.over(now), now.values) });
  };
  const isSaving = useAcceptance(navigation, { accept, hasChanges: chosen.isChanged, isBusy });

  const choose = (option: Named) => {
    const value = values.find(({ owner }) => owner === option.id);
    chosen.touch(option.id);
    if (value) chosen.choose(option, value);
    else Toast.showError(strings.errors.propertyHasNoValues);
  };
  const unchoose = (optionId: number) => {
    chosen.touch(optionId);
    chosen.unchoose(optionId);
  };

  const addValue = (optionId: number) => (title: string) => {
    const create = createValue({ optionId, data: { title } });
    return dispatch(addNamed({ to: `options/${optionId}`, title, known: values, load: getAllValues, create }));
  };
  const chooseValue = (option: Named, value: ValueOf) =>
    navigation.navigate("Select", {
      title: strings.defaultValue,
      collection: values.filter(({ owner }) => owner === option.id),
      acceptFunction: ({ id, title }) =>
        chosen.replaceValue(value, { id: id as number, title: title ?? "", owner: option.id }),
      addAcceptFunction: addValue(option.id),
    });

  const edit = (option: Named) =>
    navigation.navigate("EditPropertyOrOption", {
      title: strings.optionSetting,
      propertyLabel: strings.productOption,
      property: option,
      values: values.filter(({ owner }) => owner === option.id),
      updateProperty: async (id, data) => {
        const updated = await dispatch(updateOption({ id, data }));
        chosen.renameEntity(updated);
        return updated;
      },
      createValue: addValue,
      updateValue: async (optionId, valueId, data) => {
        const updated = withOwner(await dispatch(updateValue({ id: valueId, optionId, data })));
        chosen.renameValue(updated);
        return updated;
      },
      destroyValue: async (optionId, valueId) => {
        await dispatch(deleteValue({ id: valueId, optionId }));
        const next = dispatch((_, getState) => valuesSelectors.selectAll(getState())).find(
          ({ option_name_id }) => option_name_id === optionId,
        );
        chosen.forgetValue({ id: valueId, title: "", owner: optionId }, next && withOwner(next));
      },
    });

  const remove = (optionId: number) => {
    const end = async () => {
      await dispatch(deleteOption(optionId));
      chosen.forgetEntity(optionId);
      Toast.showNormal(texts.destroyOptionProcessing, { duration: DELETING_TIME });
      // The server takes a while to remove the option from all products.
      clearTimeout(reloading);
      reloading = setTimeout(() => dispatch(getProduct(product.id)).catch(() => undefined), DELETING_TIME);
    };
    alert(strings.deleteProductOption, strings.areYouSure, [
      { text: buttons.cancel, style: "cancel" },
      { text: buttons.delete, style: "destructive", onPress: () => runOnce(end, optionId) },
    ]);
  };

  return (
    <PartsList
      rows={isKnown ? options : []}
      list={list}
      isBusy={isBusy}
      isSaving={isSaving}
      chosen={chosen}
      accessProductEdit={accessProductEdit && isKnown}
      goToChooseValue={chooseValue}
      unselectEntity={({ owner }) => unchoose(owner)}
      selectInstance={choose}
      unselectInstance={unchoose}
      goToEditInstance={edit}
      onDeleteInstance={remove}
      creation={{
        labelText: texts.enterOptionTitle,
        create: (title) => {
          const create = createOption({ title });
          return dispatch(addNamed({ to: "options", title, known: options, load: getAllOptions, create }));
        },
        createValue: addValue,
      }}
    />
  );
}

const optionsOf = ({ option_names, variants }: Product): Chosen => ({
  entities: option_names,
  values: (variants.at(-1)?.option_values ?? []).map(withOwner),
});

const withOwner = ({ id, title, option_name_id }: OptionValue): ValueOf => ({ id, title, owner: option_name_id });

/** Milliseconds that the server takes to remove an option from many products. */
const DELETING_TIME = 15_000;
/** One timer for several deletions. It continues when the screen is closed. */
let reloading: ReturnType<typeof setTimeout> | undefined;
