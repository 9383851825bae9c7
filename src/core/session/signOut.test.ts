import { combineReducers, configureStore } from "@reduxjs/toolkit";
import { playService } from "../../../scripts/playedService";
import type { AppDispatch } from "../state";
import { accounts } from "./accounts";
import { credentials } from "./credentials";
import { createAuthorizationCode, localSettings } from "./localSettings";
import { loginData } from "./loginData";
import { checkAuthorizationSuccess, setLoginData } from "./session";
import { confirmOneTimeCode } from "./signIn";
import { startLogoutWithBackend } from "./signOut";

/** A device with so many saved users, the last of whom is signed in. */
async function deviceOf(people: number) {
  const store = configureStore({
    reducer: combineReducers({ accounts, credentials, localSettings, loginData }),
    middleware: (getDefault) => getDefault({ serializableCheck: false }),
  });
  const dispatch = store.dispatch as unknown as AppDispatch;
  for (let id = 1; id <= people; id++) {
    playService({ status: 200, data: { user: { id, name: "" }, token: `token ${id}` } });
    await dispatch(confirmOneTimeCode({ identifier: "", code: "" }));
  }
  dispatch(createAuthorizationCode("1234"));
  dispatch(checkAuthorizationSuccess());
  return { getState: store.getState, dispatch };
}

test.each([
  { people: 1, all: false, saved: [], keepsCode: false },
  { people: 2, all: false, saved: [1], keepsCode: true },
  { people: 2, all: true, saved: [], keepsCode: false },
])("logging out with %j", async ({ people, all, saved, keepsCode }) => {
  const { dispatch, getState } = await deviceOf(people);
  playService({ status: 200 });
  await dispatch(startLogoutWithBackend(all));
  expect(getState().loginData.isAuthenticated).toBe(false);
  expect(getState().loginData.token).toBeUndefined();
  expect(getState().credentials.users.ids).toEqual(saved);
  expect(getState().localSettings.entranceByCode).toBe(keepsCode);
});

test("a user whose sign-out fails at the service stays signed in", async () => {
  const { dispatch, getState } = await deviceOf(1);
  playService("lost");
  await expect(dispatch(startLogoutWithBackend())).rejects.toBeDefined();
  expect(getState().loginData).toMatchObject({ isAuthenticated: true, token: "token 1" });
  expect(getState().credentials.users.ids).toEqual([1]);
});

test("resetting a forgotten code signs out all saved users, even if none is current and one has a refused token", async () => {
  const { dispatch, getState } = await deviceOf(3);
  dispatch(setLoginData({ currentUserId: undefined, token: undefined }));
  playService("lost");
  await expect(dispatch(startLogoutWithBackend(true))).rejects.toBeDefined();
  expect(getState().localSettings.entranceByCode).toBe(true);

  const sent = playService({ status: 200 }, { status: 401 }, { status: 200 });
  await dispatch(startLogoutWithBackend(true));
  expect(sent.map(({ headers }) => headers.Authorization)).toEqual([
    "Bearer token 1",
    "Bearer token 2",
    "Bearer token 3",
  ]);
  expect(getState().credentials.users.ids).toEqual([]);
  expect(getState().localSettings.entranceByCode).toBe(false);
});
