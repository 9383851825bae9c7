import { createEntityAdapter, createSlice, type EntityState, type PayloadAction } from "@reduxjs/toolkit";
import { entitySelectors } from "@/core/entitySelectors";
import type { RootState } from "@/core/state";
import { strings } from "@/texts/strings";
import type { ProductClasses } from "../catalogue/productClasses";

export const PresetNames = { ProductAnalytics: "productAnalytics" } as const;
export type PresetNames = (typeof PresetNames)[keyof typeof PresetNames];

/** A saved filter for products that need attention: those of certain classes. */
export type AttentionZone = ProductClasses & { id: string; title: string };

const titles = strings.productAnalytics.attentionZone.initial;

export const builtInAttentionZones: AttentionZone[] = [
  { id: "1", title: titles[1], abc: ["A", "B"], abcd: ["D"] },
  { id: "2", title: titles[2], abc: ["A"], abcd: ["A", "B"] },
  { id: "3", title: titles[3], abc: ["C"], abcd: ["A", "B"] },
  { id: "4", title: titles[4], abcd: ["A", "B"], xyz: ["Z"] },
  { id: "5", title: titles[5], abcd: ["D"], xyz: ["X", "Y"] },
];

type Presets = Record<PresetNames, EntityState<AttentionZone, string>>;

declare module "@/core/state" {
  interface RootState {
    presets: Presets;
  }
}

const adapter = createEntityAdapter<AttentionZone>();
const initialState: Presets = { productAnalytics: adapter.getInitialState({}, builtInAttentionZones) };

/** Stored on the device, and kept after signing out. */
const slice = createSlice({
  name: "presets",
  initialState,
  reducers: {
    upsertPreset(
      state,
      { payload: { presetName, data } }: PayloadAction<{ presetName: PresetNames; data: AttentionZone }>,
    ) {
      adapter.upsertOne(state[presetName], data);
    },
    reorderPresets(
      state,
      { payload: { presetName, ids } }: PayloadAction<{ presetName: PresetNames; ids: AttentionZone["id"][] }>,
    ) {
      state[presetName].ids = ids;
    },
    removePreset(
      state,
      { payload: { presetName, id } }: PayloadAction<{ presetName: PresetNames; id: AttentionZone["id"] }>,
    ) {
      adapter.removeOne(state[presetName], id);
    },
  },
});

export const { reducer: presets } = slice;
export const { upsertPreset, reorderPresets, removePreset } = slice.actions;

export const selectPresetAllSelector = (presetName: PresetNames) => selectorsOf[presetName].selectAll;

export const selectPresetByIdSelector =
  (presetName: PresetNames, id: AttentionZone["id"]) =>
  (state: RootState): AttentionZone | undefined =>
    state.presets[presetName].entities[id];

const selectorsOf = {
  productAnalytics: entitySelectors((state) => state.presets.productAnalytics),
};
