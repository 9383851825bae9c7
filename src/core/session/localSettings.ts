import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { device } from "@/platform/device";
import type { RootState } from "../state";

/** What belongs to the device rather than to a user or a store. */
export interface LocalSettings {
  /** An order's card may be left for the next order by a sideways swipe. */
  orderSwipeable: boolean;
  entranceByCode: boolean;
  entranceByBiometrics: boolean;
  authorizationCode: string;
  lounchCounter: number;
  enableCodeAuthCounter: number;
  displayRate: boolean;
  /** Kept for phones that had it. Nothing recognises callers now. */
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

/** Whoever holds the phone has to prove that it is theirs, signed in or not. */
export const isLocked = ({ loginData, localSettings }: RootState) =>
  localSettings.entranceByCode && !loginData.isUnlocked;
