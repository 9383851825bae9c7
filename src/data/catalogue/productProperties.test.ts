import { openDemoStore } from "../../../scripts/demoStore";
import {
  createCharacteristic,
  createProperty,
  deleteCharacteristic,
  deleteProperty,
  getAllProperties,
  getCharacteristics,
  productProperties,
  propertiesSelectors,
  updateCharacteristic,
} from "./productProperties";

test("a property's values are kept once they are loaded or the property was created, until it is deleted", async () => {
  const { dispatch, getState } = openDemoStore({ productProperties });
  const values = (id: number) => getState().productProperties.characteristics[id]?.map(({ title }) => title);
  await dispatch(getAllProperties());
  await dispatch(getCharacteristics(-1));
  expect(values(-1)).toEqual(["Russia", "Portugal", "China"]);

  const { id } = await dispatch(createProperty({ title: "Glaze" }));
  expect(propertiesSelectors.selectIds(getState())[0]).toBe(id);
  const matt = await dispatch(createCharacteristic({ propId: id, data: { title: "Matt" } }));
  await dispatch(createCharacteristic({ propId: id, data: { title: "Glossy" } }));
  await dispatch(updateCharacteristic({ propId: id, id: matt.id, data: { title: "Silk" } }));
  expect(values(id)).toEqual(["Glossy", "Silk"]);
  await dispatch(deleteCharacteristic({ propId: id, id: matt.id }));
  expect(values(id)).toEqual(["Glossy"]);

  await dispatch(deleteProperty(id));
  expect(values(id)).toBeUndefined();
  expect(propertiesSelectors.selectIds(getState())).not.toContain(id);
});
