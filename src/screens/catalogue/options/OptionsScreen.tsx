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
import { productRecord } from "@/data/catalogue/products";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { useLoad } from "@/kit/lists/useLoad";
import { useAcceptance } from "@/kit/record/useAcceptance";
import { Toast } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";
import { optionsMap } from "./chosenForStore";
import { PartsList } from "./PartsList";
import { type Named, useChosen, type ValueOf } from "./useChosen";
import { useProductReload } from "./useProductReload";

const { buttons, texts } = strings;

export interface PartOfProductParams extends AcceptParams {
  id: Product["id"];
  cachedProduct?: Product;
  accessProductEdit?: boolean;
  reloadProduct: () => void;
}

declare module "@/core/navigation" {
  interface Routes {
    Options: PartOfProductParams & { saveOptions: (changes: ProductChanges) => unknown };
  }
}

/** What a product's variants may differ in, and the values that new ones begin with. */
export function OptionsScreen({ navigation, route }: ScreenProps<"Options">) {
  const dispatch = useAppDispatch();
  const { id, cachedProduct, accessProductEdit = false, saveOptions, reloadProduct } = route.params;
  const product = useTypeSelector((state) => (id ? productRecord.select(state, id) : undefined)) ?? cachedProduct;
  const options = useTypeSelector(optionsSelectors.selectAll);
  const values = useTypeSelector(valuesSelectors.selectAll).map(withOwner);
  const list = useLoad(() => (dispatch) => Promise.all([dispatch(getAllOptions()), dispatch(getAllValues())]));

  const lastValues = (product?.variants.at(-1)?.option_values ?? []).map(withOwner);
  const chosen = useChosen({ entities: product?.option_names ?? [], values: lastValues });
  const [isBusy, runOnce] = useRunOnce();
  const reload = useProductReload(reloadProduct);
  const isInProduct = (optionId: number) => !!product?.option_names.some((option) => option.id === optionId);

  const accept = async () => {
    await saveOptions?.({ options: optionsMap(chosen, lastValues) });
    reload.forget();
  };
  useAcceptance(navigation, { accept, hasChanges: chosen.isChanged });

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
        reload.note(isInProduct(id));
        return updated;
      },
      createValue: addValue,
      updateValue: async (optionId, valueId, data) => {
        const updated = withOwner(await dispatch(updateValue({ id: valueId, optionId, data })));
        chosen.replaceValue(updated, updated);
        reload.note(isInProduct(optionId));
        return updated;
      },
      destroyValue: async (optionId, valueId) => {
        await dispatch(deleteValue({ id: valueId, optionId }));
        const next = dispatch((_, getState) => valuesSelectors.selectAll(getState())).find(
          ({ option_name_id }) => option_name_id === optionId,
        );
        const gone = { id: valueId, title: "", owner: optionId };
        if (next) chosen.replaceValue(gone, withOwner(next));
        else chosen.forgetValue(gone);
        reload.note(isInProduct(optionId));
      },
    });

  const remove = (optionId: number) => {
    const end = async () => {
      await dispatch(deleteOption(optionId));
      chosen.forgetEntity(optionId);
      reload.forget();
      Toast.showNormal(texts.destroyOptionProcessing, { duration: DELETING_TIME });
      // The store takes the option off all products first.
      clearTimeout(reloading);
      reloading = setTimeout(() => reloadProduct?.(), DELETING_TIME);
    };
    alert(strings.deleteProductOption, strings.areYouSure, [
      { text: buttons.cancel, style: "cancel" },
      { text: buttons.delete, style: "destructive", onPress: () => runOnce(end, optionId) },
    ]);
  };

  return (
    <PartsList
      rows={options}
      list={list}
      isBusy={isBusy}
      chosen={chosen}
      accessProductEdit={accessProductEdit}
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

const withOwner = ({ id, title, option_name_id }: OptionValue): ValueOf => ({ id, title, owner: option_name_id });

/** So long the store needs for an option of many products. */
const DELETING_TIME = 15_000;
/** One for several deletions; it outlives the screen. */
let reloading: ReturnType<typeof setTimeout> | undefined;
