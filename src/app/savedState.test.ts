import { createAuthorizationCode } from "@/core/localSettings";
import { checkAuthorizationSuccess, logout, setLoginData } from "@/core/session";
import { setCurrentUser } from "@/core/signOut";
import { storage } from "@/platform/storage";
import { createStore } from "./store";

beforeEach(() => {
  for (const key of ["rootPersist", "loginData"]) storage.remove(key);
});

const target = { currentAccountId: 7, currentUserId: 1, shopName: "mugs.example", token: "one" };

test("a restart finds the session's target, but has to prove it again", () => {
  const store = createStore();
  store.dispatch(logout(target));
  store.dispatch(setLoginData({ messengersToken: "chats", currentUserPermissions: { owner: true } }));
  store.dispatch(checkAuthorizationSuccess());
  store.dispatch(createAuthorizationCode("1234"));

  const { loginData, localSettings } = createStore().getState();
  expect(loginData).toMatchObject({ ...target, currentUserPermissions: { owner: true }, isAuthenticated: false });
  expect(loginData.messengersToken).toBeUndefined();
  expect(localSettings).toMatchObject({ entranceByCode: true, authorizationCode: "1234" });
});

test("a user whose stores are only looked at is not stored as the session's user", () => {
  const store = createStore();
  store.dispatch(logout(target));
  store.dispatch(checkAuthorizationSuccess());
  store.dispatch(setCurrentUser(2));
  expect(createStore().getState().loginData).toMatchObject(target);

  store.dispatch(logout({ ...target, currentUserId: 2, token: "two" }));
  expect(createStore().getState().loginData).toMatchObject({ currentAccountId: 7, currentUserId: 2, token: "two" });
});

test("settings that an older version did not know keep their defaults", () => {
  storage.write("rootPersist", JSON.stringify({ localSettings: { lounchCounter: 12 }, gone: { a: 1 } }));
  expect(createStore().getState().localSettings).toMatchObject({ lounchCounter: 12, displayRate: true });
});

test.each(["{", "null", "[]", '"text"', '{"localSettings":5,"credentials":{"users":null,"tokens":[]}}'])(
  "the app starts afresh where %s was stored",
  (text) => {
    const fresh = createStore().getState();
    storage.write("rootPersist", text);
    storage.write("loginData", text);
    const { localSettings, credentials, loginData } = createStore().getState();
    expect({ localSettings, credentials, loginData }).toEqual({
      localSettings: fresh.localSettings,
      credentials: fresh.credentials,
      loginData: fresh.loginData,
    });
  },
);
