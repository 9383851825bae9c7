import { createEntityAdapter, createSlice, type EntityState } from "@reduxjs/toolkit";
import { entitySelectors } from "@/core/entitySelectors";
import { asList, createThunk, withFields } from "@/core/requests/requests";
import { addFirst } from "../lists/addFirst";

/** A property that describes products, such as the brand. */
export interface Property {
  /** Below 0 for properties of marketplaces, which can't be changed. */
  id: number;
  title: string;
}

/** A possible value of a property. */
export interface Characteristic {
  id: number;
  property_id: Property["id"];
  title: string;
}

type Title = Pick<Property, "title">;

export const [getAllProperties, getAllPropertiesThunk] = createThunk<void, Property[]>(
  "index/productProperties",
  () => ({ url: "~properties.json", about: "properties" }),
  asList,
);

export const [createProperty, createPropertyThunk] = createThunk<Title, Property>(
  "create/productProperties",
  (data) => ({ url: "~properties.json", about: "properties", method: "POST", data }),
  withFields("id"),
);

export const [updateProperty, updatePropertyThunk] = createThunk<{ id: Property["id"]; data: Title }, Property>(
  "update/productProperties",
  ({ id, data }) => ({ url: `~properties/${id}.json`, about: `properties/${id}`, method: "PUT", data }),
  withFields("id"),
);

export const [deleteProperty, deletePropertyThunk] = createThunk<Property["id"]>("delete/productProperties", (id) => ({
  url: `~properties/${id}.json`,
  about: `properties/${id}`,
  method: "DELETE",
}));

export const [getCharacteristics] = createThunk<Property["id"], Characteristic[]>(
  "index/productCharacteristics",
  (propId) => ({ url: `~properties/${propId}/characteristics.json`, about: "characteristics" }),
  asList,
);

export const [createCharacteristic] = createThunk<{ propId: Property["id"]; data: Title }, Characteristic>(
  "create/productCharacteristics",
  ({ propId, data }) => ({
    url: `~properties/${propId}/characteristics.json`,
    about: "characteristics",
    method: "POST",
    data: { characteristic: data },
  }),
  withFields("id"),
);

interface CharacteristicKey {
  id: Characteristic["id"];
  propId: Property["id"];
}

export const [updateCharacteristic] = createThunk<CharacteristicKey & { data: Title }, Characteristic>(
  "update/productCharacteristics",
  ({ id, propId, data }) => ({
    url: `~properties/${propId}/characteristics/${id}.json`,
    about: `characteristics/${id}`,
    method: "PUT",
    data: { characteristic: data },
  }),
  withFields("id"),
);

export const [deleteCharacteristic] = createThunk<CharacteristicKey>(
  "delete/productCharacteristics",
  ({ id, propId }) => ({
    url: `~properties/${propId}/characteristics/${id}.json`,
    about: `characteristics/${id}`,
    method: "DELETE",
  }),
);

declare module "@/core/state" {
  interface RootState {
    productProperties: EntityState<Property, number>;
  }
}

const adapter = createEntityAdapter<Property>();

export const { reducer: productProperties } = createSlice({
  name: "productProperties",
  initialState: () => adapter.getInitialState(),
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addCase(getAllPropertiesThunk.fulfilled, (state, { payload }) => adapter.setAll(state, payload))
      .addCase(createPropertyThunk.fulfilled, (state, { payload }) => addFirst(adapter, state, payload))
      .addCase(updatePropertyThunk.fulfilled, (state, { payload }) => adapter.setOne(state, payload))
      .addCase(deletePropertyThunk.fulfilled, (state, { meta: { arg: id } }) => adapter.removeOne(state, id));
  },
});

export const propertiesSelectors = entitySelectors((state) => state.productProperties);
