import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { device } from "@/platform/device";
import type { RootState } from "../state";

/** Settings of the device, whatever the user and the store. */
export interface LocalSettings {
  /** A sideways swipe on an order opens the next one. */
  orderSwipeable: boolean;
  entranceByCode: boolean;
  entranceByBiometrics: boolean;
  authorizationCode: string;
  lounchCounter: number;
  enableCodeAuthCounter: number;
  displayRate: boolean;
  /** No longer used. Kept because phones have it saved. */
  enableCallerDetection: boolean;
}

declare module "@/core/state" {
  interface RootState {
    localSettings: LocalSettings;
  }
}

const initialState: LocalSettings = {
  orderSwipeable: true,
  entranceByCode: false,
  entranceByBiometrics: false,
  authorizationCode: "",
  lounchCounter: 0,
  enableCodeAuthCounter: 0,
  displayRate: true,
  enableCallerDetection: device.os === "android",
};

const slice = createSlice({
  name: "localSettings",
  initialState,
  reducers: {
    appendSettings: (state, { payload }: PayloadAction<Partial<LocalSettings>>) => ({ ...state, ...payload }),
    createAuthorizationCode: (state, { payload }: PayloadAction<string>) => {
      state.authorizationCode = payload;
      state.entranceByCode = true;
    },
    resetAuthorizationCode: (state) => {
      state.authorizationCode = "";
      state.entranceByCode = false;
      state.entranceByBiometrics = false;
    },
    increaseLounchCounter: (state) => {
      state.lounchCounter += 1;
    },
    increaseEnableCodeAuthCounter: (state) => {
      state.enableCodeAuthCounter += 1;
    },
    updateDisplayRate: (state, { payload }: PayloadAction<boolean>) => {
      state.displayRate = payload;
    },
  },
});

export const localSettings = slice.reducer;
export const {
  appendSettings,
  createAuthorizationCode,
  resetAuthorizationCode,
  increaseLounchCounter,
  increaseEnableCodeAuthCounter,
  updateDisplayRate,
} = slice.actions;

/** The entry code is on and hasn't been typed yet. Independent of whether anybody is signed in. */
export const isLocked = ({ loginData, localSettings }: RootState) =>
  localSettings.entranceByCode && !loginData.isUnlocked;
