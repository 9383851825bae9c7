import { useEffect } from "react";
import type { ScreenProps } from "@/core/navigation";
import { createRightSelector } from "@/core/session/rights";
import { useTypeSelector } from "@/core/state";
import type { NotificationSwitch } from "@/data/account/mobileClients";
import { NavigateRow } from "@/kit/rows/NavigateRow";
import { SettingsScroll } from "@/kit/rows/SettingsScroll";
import { SettingsSection } from "@/kit/rows/SettingsSection";
import { Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { optionsOf, PushSwitches } from "./PushSwitches";
import { usePushSettings } from "./usePushSettings";

const texts = strings.pushSettings;

declare module "@/core/navigation" {
  interface Routes {
    PushSettings: undefined;
  }
}

/** The pushes that this phone gets about the current store. */
export function PushSettingsScreen({ navigation }: ScreenProps<"PushSettings">) {
  const { client, settings, switchOption } = usePushSettings();
  const hasOrders = useTypeSelector(createRightSelector("orders_reading"));
  const hasClients = useTypeSelector(createRightSelector("clients_reading"));
  const hasDashboard = useTypeSelector(createRightSelector("backoffice_dashboard"));
  const isAdmin = useTypeSelector(createRightSelector());
  const isOff = !settings.notification_enabled;
  const switches = { settings, onChange: switchOption };

  useEffect(() => {
    if (client) return;
    navigation.goBack();
    Toast.showError(strings.errors.mobileClientNotExist);
  }, []);

  const isChannelOptionOff = (option: NotificationSwitch) =>
    isOff ||
    (option === "sales_channels_supplies" && !hasOrders) ||
    (option === "sales_channels_analytics" && !hasDashboard);

  const systemOptions = optionsOf(settings, "system").filter(
    (option) => isAdmin || (option !== "system_invoices" && option !== "system_notification"),
  );

  return (
    <SettingsScroll>
      <SettingsSection>
        <PushSwitches {...switches} options={["notification_enabled"]} />
      </SettingsSection>
      <SettingsSection title={texts.ordersSection}>
        <NavigateRow
          label={texts.orders}
          onPress={() => navigation.navigate("PushOrdersSettings")}
          disabled={isOff || !hasOrders}
          withBottomBorder
        />
        <PushSwitches {...switches} options={["orders_tasks"]} isDisabled={() => isOff || !hasOrders} />
      </SettingsSection>
      <SettingsSection title={texts.dialogsSection}>
        <PushSwitches
          {...switches}
          options={optionsOf(settings, "messengers")}
          isDisabled={() => isOff || !hasClients}
        />
      </SettingsSection>
      <SettingsSection title={texts.salesChannelsSection}>
        <PushSwitches {...switches} options={optionsOf(settings, "sales_channels")} isDisabled={isChannelOptionOff} />
      </SettingsSection>
      <SettingsSection title={texts.systemSection}>
        <PushSwitches {...switches} options={systemOptions} isDisabled={() => isOff} />
      </SettingsSection>
    </SettingsScroll>
  );
}
