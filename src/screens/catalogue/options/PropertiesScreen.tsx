import { useRunOnce } from "@/core/hooks/useRunOnce";
import type { ScreenProps } from "@/core/navigation";
import { type CompoundAction, useAppDispatch, useTypeSelector } from "@/core/state";
import { addNamed } from "@/data/catalogue/addNamed";
import type { Product, ProductChanges } from "@/data/catalogue/product";
import {
  type Characteristic,
  createCharacteristic,
  createProperty,
  deleteCharacteristic,
  deleteProperty,
  getAllProperties,
  getCharacteristics,
  propertiesSelectors,
  updateCharacteristic,
  updateProperty,
} from "@/data/catalogue/productProperties";
import { useLoad } from "@/kit/lists/useLoad";
import { useAcceptance } from "@/kit/record/useAcceptance";
import { Toast } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";
import { type OfProduct, PresentProduct } from "../PresentProduct";
import { attributesOf } from "./chosenForStore";
import type { PartOfProductParams } from "./OptionsScreen";
import { PartsList } from "./PartsList";
import { type Chosen, type Named, useChosen, type ValueOf } from "./useChosen";

const { buttons, texts } = strings;

declare module "@/core/navigation" {
  interface Routes {
    Properties: PartOfProductParams & { saveProperties: (changes: ProductChanges) => unknown };
  }
}

/** The properties of a product, such as its brand. A property may have several values. */
export const PropertiesScreen = (props: ScreenProps<"Properties">) => (
  <PresentProduct id={props.route.params.id}>{(given) => <Properties {...props} {...given} />}</PresentProduct>
);

function Properties({ navigation, route, product, current }: ScreenProps<"Properties"> & OfProduct) {
  const dispatch = useAppDispatch();
  const { accessProductEdit = false, saveProperties } = route.params;
  const properties = useTypeSelector(propertiesSelectors.selectAll);
  const list = useLoad(getAllProperties);

  const chosen = useChosen(propertiesOf(product));
  const [isBusy, runOnce] = useRunOnce();

  const accept = async () => {
    const now = propertiesOf(await current());
    await saveProperties?.({ properties_attributes: attributesOf(chosen.over(now)) });
  };
  const isSaving = useAcceptance(navigation, { accept, hasChanges: chosen.isChanged, isBusy });

  const choose = (property: Named) => {
    chosen.touch(property.id);
    runOnce(async () => {
      const [value] = await dispatch(valuesOf(property.id));
      if (value) chosen.choose(property, value);
      else Toast.showError(strings.errors.propertyHasNoValues);
    }, `choose ${property.id}`);
  };
  const unchoose = (propId: number) => {
    chosen.touch(propId);
    chosen.unchoose(propId);
  };

  const addValue = (propId: number, known?: ValueOf[]) => (title: string) => {
    const load = () => getCharacteristics(propId);
    const create = createCharacteristic({ propId, data: { title } });
    return dispatch(addNamed({ to: `properties/${propId}`, title, known, load, create }));
  };
  const chooseValue = (property: Named, value: ValueOf) =>
    runOnce(async () => {
      const collection = await dispatch(valuesOf(property.id));
      if (!navigation.isFocused()) return;
      navigation.navigate("Select", {
        title: property.title,
        collection,
        acceptFunction: ({ id, title }) =>
          chosen.replaceValue(value, { id: id as number, title: title ?? "", owner: property.id }),
        addAcceptFunction: isExternal(property) ? undefined : addValue(property.id, collection),
      });
    }, `value ${property.id}`);

  const edit = (property: Named) =>
    runOnce(async () => {
      const values = await dispatch(valuesOf(property.id));
      if (!navigation.isFocused()) return;
      navigation.navigate("EditPropertyOrOption", {
        title: strings.propertySetting,
        propertyLabel: strings.productProperty,
        property,
        values,
        updateProperty: async (id, data) => {
          const updated = await dispatch(updateProperty({ id, data }));
          chosen.renameEntity(updated);
          return updated;
        },
        createValue: (propId) => addValue(propId, values),
        updateValue: async (propId, valueId, data) => {
          const updated = withOwner(await dispatch(updateCharacteristic({ id: valueId, propId, data })));
          chosen.renameValue(updated);
          return updated;
        },
        destroyValue: async (propId, valueId) => {
          await dispatch(deleteCharacteristic({ id: valueId, propId }));
          chosen.forgetValue({ id: valueId, title: "", owner: propId });
        },
      });
    }, `edit ${property.id}`);

  const remove = (propId: number) => {
    const end = async () => {
      await dispatch(deleteProperty(propId));
      chosen.forgetEntity(propId);
    };
    alert(strings.deleteProductProperty, strings.areYouSure, [
      { text: buttons.cancel, style: "cancel" },
      { text: buttons.delete, style: "destructive", onPress: () => runOnce(end, `delete ${propId}`) },
    ]);
  };

  return (
    <PartsList
      rows={properties}
      list={list}
      isBusy={isBusy}
      isSaving={isSaving}
      chosen={chosen}
      accessProductEdit={accessProductEdit}
      isExternal={isExternal}
      goToChooseValue={chooseValue}
      unselectEntity={(value) => {
        chosen.touch(value.owner);
        chosen.closeValue(value);
      }}
      selectInstance={choose}
      unselectInstance={unchoose}
      goToEditInstance={edit}
      onDeleteInstance={remove}
      creation={{
        labelText: texts.enterPropertyTitle,
        create: (title) => {
          const create = createProperty({ title });
          return dispatch(addNamed({ to: "properties", title, known: properties, load: getAllProperties, create }));
        },
        createValue: addValue,
      }}
    />
  );
}

const isExternal = ({ id }: Named) => Number(id) < 0;

const propertiesOf = ({ properties, characteristics }: Product): Chosen => ({
  entities: properties,
  values: characteristics.map(withOwner),
});

const withOwner = ({ id, title, property_id }: Characteristic): ValueOf => ({ id, title, owner: property_id });

/** The possible values of a property. They are loaded each time, since colleagues add some, too. */
const valuesOf =
  (propId: number): CompoundAction<Promise<ValueOf[]>> =>
  async (dispatch) =>
    (await dispatch(getCharacteristics(propId))).map(withOwner);
