import { configureStore } from "@reduxjs/toolkit";
import { hasAnyVisibleFieldSettings, resetTableSettings, setTableSetting, tableSettings } from "./tableSettings";

test("hidden columns are noticed until the table is reset", () => {
  const { dispatch, getState } = configureStore({ reducer: { tableSettings } });
  const fields = () => getState().tableSettings.advertsCampaigns.visibleFields;
  expect(hasAnyVisibleFieldSettings(fields())).toBe(false);
  dispatch(
    setTableSetting({
      tableSettingsName: "advertsCampaigns",
      tableSettingObject: { visibleFields: { ...fields(), drr: false } },
    }),
  );
  expect(hasAnyVisibleFieldSettings(fields())).toBe(true);
  const { profit, ...others } = fields();
  expect(hasAnyVisibleFieldSettings({ ...others, profit })).toBe(false);
  dispatch(resetTableSettings("advertsCampaigns"));
  expect(hasAnyVisibleFieldSettings(fields())).toBe(false);
});
