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

test("properties and their values are loaded, added, renamed and deleted", async () => {
  const { dispatch, getState } = openDemoStore({ productProperties });
  const values = async (id: number) => (await dispatch(getCharacteristics(id))).map(({ title }) => title);
  await dispatch(getAllProperties());
  expect(await values(-1)).toEqual(["Russia", "Portugal", "China"]);

  const { id } = await dispatch(createProperty({ title: "Glaze" }));
  expect(propertiesSelectors.selectIds(getState())[0]).toBe(id);
  const matt = await dispatch(createCharacteristic({ propId: id, data: { title: "Matt" } }));
  await dispatch(createCharacteristic({ propId: id, data: { title: "Glossy" } }));
  await dispatch(updateCharacteristic({ propId: id, id: matt.id, data: { title: "Silk" } }));
  expect((await values(id)).sort()).toEqual(["Glossy", "Silk"]);
  await dispatch(deleteCharacteristic({ propId: id, id: matt.id }));
  expect(await values(id)).toEqual(["Glossy"]);

  await dispatch(deleteProperty(id));
  expect(propertiesSelectors.selectIds(getState())).not.toContain(id);
});
