import { openDemoStore } from "../../../scripts/demoStore";
import {
  createOption,
  createValue,
  deleteOption,
  getAllOptions,
  getAllValues,
  optionsSelectors,
  productOptions,
  updateOption,
  valuesSelectors,
} from "./productOptions";

test("a new option comes first and keeps its place; deleting it deletes its values", async () => {
  const { dispatch, getState } = openDemoStore({ productOptions });
  const options = () => optionsSelectors.selectAll(getState()).map(({ title }) => title);
  const values = () => valuesSelectors.selectAll(getState()).map(({ title }) => title);
  await dispatch(getAllOptions());
  await dispatch(getAllValues());
  const [heldOptions, heldValues] = [options(), values()];

  const { id } = await dispatch(createOption({ title: "Glaze" }));
  await dispatch(createValue({ optionId: id, data: { title: "Matt" } }));
  await dispatch(createValue({ optionId: id, data: { title: "Glossy" } }));
  await dispatch(updateOption({ id, data: { title: "Finish" } }));
  expect(options()).toEqual(["Finish", ...heldOptions]);
  expect(values()).toEqual(["Glossy", "Matt", ...heldValues]);

  await dispatch(deleteOption(id));
  expect([options(), values()]).toEqual([heldOptions, heldValues]);
  await dispatch(getAllValues());
  expect(values()).toEqual(heldValues);
});
