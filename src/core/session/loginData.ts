import { createSlice, isAnyOf } from "@reduxjs/toolkit";
import { FORBIDDEN } from "../requests/httpStatus";
import { createAuthorizationCode } from "./localSettings";
import {
  checkAuthorizationSuccess,
  type LoginData,
  lock,
  logout,
  setAppMovedToBackgroundAt,
  setLoginData,
  unlock,
} from "./session";
import {
  confirmOneTimeCodeThunk,
  confirmTwoFactorCodeThunk,
  getMessengersTokenThunk,
  getTicketsTokenThunk,
  getUserPermissionsThunk,
} from "./signIn";

const processStartedAt = Date.now();

const initialState: LoginData = {
  isAuthenticated: false,
  isPresumed: false,
  currentUserPermissions: {},
  appMovedToBackgroundAt: processStartedAt,
  isUnlocked: false,
  isEntering: false,
  sessionNumber: 0,
};

export const { reducer: loginData } = createSlice({
  name: "loginData",
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addCase(setLoginData, (state, { payload }) => ({ ...state, ...payload }))
      .addCase(logout, (state, { payload }) => ({ ...ended(state), ...payload }))
      .addCase(checkAuthorizationSuccess, (state) => {
        state.isAuthenticated = true;
        state.isPresumed = false;
      })
      .addCase(setAppMovedToBackgroundAt, (state, { payload }) => {
        state.appMovedToBackgroundAt = payload;
      })
      .addCase(getUserPermissionsThunk.fulfilled, (state, { payload }) => {
        state.currentUserPermissions = payload;
      })
      .addCase(getMessengersTokenThunk.fulfilled, (state, { payload }) => {
        state.messengersToken = payload.access_token;
      })
      .addCase(getMessengersTokenThunk.rejected, (state, { payload }) => {
        // The old token may still be valid: chats would load with it although the user has lost access.
        if (payload.response?.status === FORBIDDEN) state.messengersToken = undefined;
      })
      .addCase(getTicketsTokenThunk.fulfilled, (state, { payload }) => {
        state.ticketsToken = payload.token;
      })
      .addCase(lock, (state) => {
        state.isUnlocked = false;
      })
      .addMatcher(isAnyOf(unlock, createAuthorizationCode), (state) => {
        state.isUnlocked = true;
      })
      .addMatcher(
        isAnyOf(confirmOneTimeCodeThunk.fulfilled, confirmTwoFactorCodeThunk.fulfilled),
        (state, { payload }) => {
          if (payload.required_2fa) return;
          // The saved store belongs to the previous user.
          if (payload.user?.id !== state.currentUserId) {
            state.currentAccountId = undefined;
            state.shopName = undefined;
          }
          state.currentUserId = payload.user?.id;
          state.token = payload.token;
        },
      );
  },
});

/** The state after a session. The lock doesn't depend on the session and stays as it is. */
const ended = ({ sessionNumber, isUnlocked, appMovedToBackgroundAt }: LoginData): LoginData => ({
  ...initialState,
  isUnlocked,
  appMovedToBackgroundAt,
  sessionNumber: sessionNumber + 1,
});
