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

export const [getCharacteristics, getCharacteristicsThunk] = createThunk<Property["id"], Characteristic[]>(
  "index/productCharacteristics",
  (propId) => ({ url: `~properties/${propId}/characteristics.json`, about: "characteristics" }),
  asList,
);

export const [createCharacteristic, createCharacteristicThunk] = createThunk<
  { propId: Property["id"]; data: Title },
  Characteristic
>(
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

export const [updateCharacteristic, updateCharacteristicThunk] = createThunk<
  CharacteristicKey & { data: Title },
  Characteristic
>(
  "update/productCharacteristics",
  ({ id, propId, data }) => ({
    url: `~properties/${propId}/characteristics/${id}.json`,
    about: `characteristics/${id}`,
    method: "PUT",
    data: { characteristic: data },
  }),
  withFields("id"),
);

export const [deleteCharacteristic, deleteCharacteristicThunk] = createThunk<CharacteristicKey>(
  "delete/productCharacteristics",
  ({ id, propId }) => ({
    url: `~properties/${propId}/characteristics/${id}.json`,
    about: `characteristics/${id}`,
    method: "DELETE",
  }),
);

interface ProductPropertiesState {
  properties: EntityState<Property, number>;
  /** The values by property, for the properties that have been opened. */
  characteristics: Record<Property["id"], Characteristic[]>;
}

declare module "@/core/state" {
  interface RootState {
    productProperties: ProductPropertiesState;
  }
}

const adapter = createEntityAdapter<Property>();

const initialState = (): ProductPropertiesState => ({ properties: adapter.getInitialState(), characteristics: {} });

export const { reducer: productProperties } = createSlice({
  name: "productProperties",
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addCase(getAllPropertiesThunk.fulfilled, ({ properties }, { payload }) => {
        adapter.setAll(properties, payload);
      })
      .addCase(createPropertyThunk.fulfilled, ({ properties, characteristics }, { payload }) => {
        addFirst(adapter, properties, payload);
        characteristics[payload.id] = [];
      })
      .addCase(updatePropertyThunk.fulfilled, ({ properties }, { payload }) => {
        adapter.setOne(properties, payload);
      })
      .addCase(deletePropertyThunk.fulfilled, ({ properties, characteristics }, { meta: { arg: id } }) => {
        adapter.removeOne(properties, id);
        delete characteristics[id];
      })
      .addCase(getCharacteristicsThunk.fulfilled, ({ characteristics }, { payload, meta: { arg: propId } }) => {
        characteristics[propId] = payload;
      })
      .addCase(createCharacteristicThunk.fulfilled, ({ characteristics }, { payload }) => {
        const list = characteristics[payload.property_id];
        // If the list isn't loaded yet, it must not appear to consist of this one value.
        if (list) characteristics[payload.property_id] = [payload, ...list.filter(({ id }) => id !== payload.id)];
      })
      .addCase(updateCharacteristicThunk.fulfilled, ({ characteristics }, { payload }) => {
        const list = characteristics[payload.property_id];
        if (list) characteristics[payload.property_id] = list.map((one) => (one.id === payload.id ? payload : one));
      })
      .addCase(deleteCharacteristicThunk.fulfilled, ({ characteristics }, { meta: { arg } }) => {
        const list = characteristics[arg.propId];
        if (list) characteristics[arg.propId] = list.filter((one) => one.id !== arg.id);
      });
  },
});

export const propertiesSelectors = entitySelectors((state) => state.productProperties.properties);
