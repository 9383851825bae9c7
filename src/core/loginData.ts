import { createSlice, isAnyOf } from "@reduxjs/toolkit";
import {
  checkAuthorizationFailure,
  checkAuthorizationSuccess,
  type LoginData,
  logout,
  setAppMovedToBackgroundAt,
  setLoginData,
} from "./session";
import {
  confirmOneTimeCodeThunk,
  confirmTwoFactorCodeThunk,
  getMessengersTokenThunk,
  getTicketsTokenThunk,
  getUserPermissionsThunk,
  loginByQrCodeThunk,
} from "./signIn";

const processStartedAt = Date.now();

const initialState: LoginData = {
  isAuthenticated: false,
  currentUserPermissions: {},
  appMovedToBackgroundAt: processStartedAt,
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
      })
      .addCase(checkAuthorizationFailure, ended)
      .addCase(setAppMovedToBackgroundAt, (state, { payload }) => {
        state.appMovedToBackgroundAt = payload;
      })
      .addCase(getUserPermissionsThunk.fulfilled, (state, { payload }) => {
        state.currentUserPermissions = payload;
      })
      .addCase(getMessengersTokenThunk.fulfilled, (state, { payload }) => {
        state.messengersToken = payload.access_token;
      })
      .addCase(getTicketsTokenThunk.fulfilled, (state, { payload }) => {
        state.ticketsToken = payload.token;
      })
      .addCase(loginByQrCodeThunk.fulfilled, (state, { payload }) => {
        state.currentUserId = payload.user.id;
        state.token = payload.token;
        state.currentAccountId = payload.account_id;
        state.shopName = payload.main_host;
      })
      .addMatcher(
        isAnyOf(confirmOneTimeCodeThunk.fulfilled, confirmTwoFactorCodeThunk.fulfilled),
        (state, { payload }) => {
          if (payload.required_2fa) return;
          // A store kept from an earlier start belongs to the one who used it.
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

const ended = (state: LoginData): LoginData => ({ ...initialState, sessionNumber: state.sessionNumber + 1 });
