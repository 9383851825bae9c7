import { createEntityAdapter, createSlice, type EntityState } from "@reduxjs/toolkit";
import { entitySelectors } from "@/core/entitySelectors";
import { asList, createThunk, withFields } from "@/core/requests/requests";
import { addFirst } from "../lists/addFirst";

/** An option, such as the colour, in which the variants of a product differ. */
export interface OptionName {
  id: number;
  title: string;
}

export interface OptionValue {
  id: number;
  option_name_id: OptionName["id"];
  title: string;
}

type Title = Pick<OptionName, "title">;

export const [getAllOptions, getAllOptionsThunk] = createThunk<void, OptionName[]>(
  "index/productOptions",
  () => ({ url: "~option_names.json", about: "options" }),
  asList,
);

export const [createOption, createOptionThunk] = createThunk<Title, OptionName>(
  "create/productOptions",
  (data) => ({ url: "~option_names.json", about: "options", method: "POST", data }),
  withFields("id"),
);

export const [updateOption, updateOptionThunk] = createThunk<{ id: OptionName["id"]; data: Title }, OptionName>(
  "update/productOptions",
  ({ id, data }) => ({ url: `~option_names/${id}.json`, about: `options/${id}`, method: "PUT", data }),
  withFields("id"),
);

export const [deleteOption, deleteOptionThunk] = createThunk<OptionName["id"]>("delete/productOptions", (id) => ({
  url: `~option_names/${id}.json`,
  about: `options/${id}`,
  method: "DELETE",
}));

/** The values of all options. */
export const [getAllValues, getAllValuesThunk] = createThunk<void, OptionValue[]>(
  "index/productOptionValues",
  () => ({ url: "~mobile/options/product_option_values.json", about: "optionValues" }),
  asList,
);

export const [createValue, createValueThunk] = createThunk<{ optionId: OptionName["id"]; data: Title }, OptionValue>(
  "create/productOptionValues",
  ({ optionId, data }) => ({
    url: `~option_names/${optionId}/option_values.json`,
    about: "optionValues",
    method: "POST",
    data,
  }),
  withFields("id"),
);

interface ValueKey {
  id: OptionValue["id"];
  optionId: OptionName["id"];
}

export const [updateValue, updateValueThunk] = createThunk<ValueKey & { data: Title }, OptionValue>(
  "update/productOptionValues",
  ({ id, optionId, data }) => ({
    url: `~option_names/${optionId}/option_values/${id}.json`,
    about: `optionValues/${id}`,
    method: "PUT",
    data,
  }),
  withFields("id"),
);

export const [deleteValue, deleteValueThunk] = createThunk<ValueKey>(
  "delete/productOptionValues",
  ({ id, optionId }) => ({
    url: `~option_names/${optionId}/option_values/${id}.json`,
    about: `optionValues/${id}`,
    method: "DELETE",
  }),
);

interface ProductOptionsState {
  options: EntityState<OptionName, number>;
  values: EntityState<OptionValue, number>;
}

declare module "@/core/state" {
  interface RootState {
    productOptions: ProductOptionsState;
  }
}

const names = createEntityAdapter<OptionName>();
const values = createEntityAdapter<OptionValue>();

const initialState = (): ProductOptionsState => ({
  options: names.getInitialState(),
  values: values.getInitialState(),
});

export const { reducer: productOptions } = createSlice({
  name: "productOptions",
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addCase(getAllOptionsThunk.fulfilled, ({ options }, { payload }) => {
        names.setAll(options, payload);
      })
      .addCase(createOptionThunk.fulfilled, ({ options }, { payload }) => addFirst(names, options, payload))
      .addCase(updateOptionThunk.fulfilled, ({ options }, { payload }) => {
        names.setOne(options, payload);
      })
      .addCase(deleteOptionThunk.fulfilled, (state, { meta: { arg: id } }) => {
        names.removeOne(state.options, id);
        const left = Object.values(state.values.entities).filter((value) => value.option_name_id === id);
        values.removeMany(
          state.values,
          left.map((value) => value.id),
        );
      })
      .addCase(getAllValuesThunk.fulfilled, (state, { payload }) => {
        values.setAll(state.values, payload);
      })
      .addCase(createValueThunk.fulfilled, (state, { payload }) => addFirst(values, state.values, payload))
      .addCase(updateValueThunk.fulfilled, (state, { payload }) => {
        values.setOne(state.values, payload);
      })
      .addCase(deleteValueThunk.fulfilled, (state, { meta: { arg } }) => {
        values.removeOne(state.values, arg.id);
      });
  },
});

export const optionsSelectors = entitySelectors((state) => state.productOptions.options);
export const valuesSelectors = entitySelectors((state) => state.productOptions.values);
