import { useTypeSelector } from "@/core/state";
import { customStatusesSelector } from "@/data/dictionarySelectors";
import { WithDictionaries } from "@/kit/lists/WithDictionaries";
import { SettingsScroll } from "@/kit/rows/SettingsScroll";
import { SettingsSection } from "@/kit/rows/SettingsSection";
import { SwitchRow } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { optionsOf, PushSwitches } from "./PushSwitches";
import { usePushSettings } from "./usePushSettings";

const elsewhere = ["orders_statuses", "orders_only_my_statuses", "orders_active_statuses", "orders_tasks"];

declare module "@/core/navigation" {
  interface Routes {
    PushOrdersSettings: undefined;
  }
}

/** The events and statuses of orders for which this phone gets pushes. */
export function PushOrdersSettingsScreen() {
  const { settings, switchOption, switchStatus } = usePushSettings();
  const statuses = useTypeSelector(customStatusesSelector);
  const switches = { settings, onChange: switchOption };

  return (
    <SettingsScroll>
      <SettingsSection>
        <PushSwitches
          {...switches}
          options={optionsOf(settings, "orders").filter((option) => !elsewhere.includes(option))}
        />
      </SettingsSection>
      <SettingsSection title={strings.pushSettings.ordersStatusesSection}>
        <SwitchRow
          label={strings.pushSettings.orders_only_my_statuses}
          field="orders_only_my_statuses"
          value={settings.orders_only_my_statuses}
          onChange={switchOption}
          withBottomBorder={statuses.length > 0}
        />
        <WithDictionaries names={["customStatuses"]}>
          {statuses.map(({ permalink, title }, index) => (
            <SwitchRow
              key={permalink}
              label={title}
              field={permalink}
              value={settings.orders_active_statuses?.includes(permalink)}
              onChange={switchStatus}
              withBottomBorder={index < statuses.length - 1}
            />
          ))}
        </WithDictionaries>
      </SettingsSection>
    </SettingsScroll>
  );
}
