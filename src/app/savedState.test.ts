import { createAuthorizationCode, increaseLounchCounter } from "@/core/session/localSettings";
import { checkAuthorizationSuccess, logout, setLoginData } from "@/core/session/session";
import { removePreset, reorderPresets, selectPresetAllSelector, upsertPreset } from "@/data/analytics/presets";
import { tableSettingsDefaults } from "@/data/analytics/tableSettings";
import { storage } from "@/platform/storage";
import { createStore } from "./store";

beforeEach(() => {
  for (const key of ["rootPersist", "loginData", "tableSettings"]) storage.remove(key);
});

const target = { currentAccountId: 7, currentUserId: 1, shopName: "mugs.example", token: "one" };

test("a restart restores the store and the user, but not the checked session", () => {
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

test("settings that an older version didn't save have their defaults", () => {
  storage.write("rootPersist", JSON.stringify({ localSettings: { lounchCounter: 12 }, gone: { a: 1 } }));
  expect(createStore().getState().localSettings).toMatchObject({ lounchCounter: 12, displayRate: true });
});

test("attention zones are kept, whoever signs in", () => {
  const store = createStore();
  const presetName = "productAnalytics";
  const zonesOf = selectPresetAllSelector(presetName);
  for (const { id } of zonesOf(store.getState())) store.dispatch(removePreset({ presetName, id }));
  const own = { id: "a", title: "Own", xyz: ["X" as const] };
  store.dispatch(upsertPreset({ presetName, data: { ...own, id: "b" } }));
  store.dispatch(upsertPreset({ presetName, data: own }));
  store.dispatch(reorderPresets({ presetName, ids: ["a", "b"] }));
  store.dispatch(logout());
  expect(zonesOf(createStore().getState())).toEqual([own, { ...own, id: "b" }]);
});

test("tables keep the user's choices, but show today's columns in today's order", () => {
  const saved = { cpa: false, gone: true, costs: null, views: "yes" };
  storage.write("tableSettings", JSON.stringify({ advertsCampaigns: { visibleFields: saved }, gone: 1 }));
  const { tableSettings } = createStore().getState();
  const { advertsCampaigns, productAnalytics } = tableSettingsDefaults;
  expect(tableSettings).toEqual({
    advertsCampaigns: { visibleFields: { ...advertsCampaigns.visibleFields, cpa: false } },
    productAnalytics,
  });
  expect(Object.keys(tableSettings.advertsCampaigns.visibleFields)).toEqual(
    Object.keys(advertsCampaigns.visibleFields),
  );
});

test.each(["{", '{"credentials":{"tokens":{"1":"one"}}}'])(
  "where %s was stored instead of the settings, the session ends with its entry code, also for the next start",
  (text) => {
    const store = createStore();
    store.dispatch(logout(target));
    store.dispatch(createAuthorizationCode("1234"));
    storage.write("rootPersist", text);
    for (const _ of [1, 2]) {
      const { dispatch, getState } = createStore();
      expect(getState().loginData.token).toBeUndefined();
      expect(getState().credentials.tokens).toEqual({});
      dispatch(increaseLounchCounter());
    }
  },
);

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
