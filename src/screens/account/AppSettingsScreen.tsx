/*
 * Shows a switch for a setting from the app's state, links to further settings, and a collapsible
 * block of technical facts. The current mobile client decides how much appears: without it, the
 * link to the push settings and the facts about entries and the push token are left out.
 * `useTokenError` compares the client's token with the one the phone reports and marks that single
 * fact if they differ.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { selectCurrentAccount } from "@/core/session/accounts";
import { appendSettings } from "@/core/session/localSettings";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { type MobileClient, selectCurrentMobileClient } from "@/data/account/mobileClients";
import { CollapsibleBlock } from "@/kit/rows/CollapsibleBlock";
import { NavigateRow } from "@/kit/rows/NavigateRow";
import { SettingsScroll } from "@/kit/rows/SettingsScroll";
import { SettingsSection } from "@/kit/rows/SettingsSection";
import { CustomAnimatedInput, CustomText, SwitchRow } from "@/kit/uiKitIndex";
import { device } from "@/platform/device";
import { push } from "@/platform/push";
import { formatToNamedDate } from "@/texts/format";
import { strings } from "@/texts/strings";

const texts = strings.settings;

/**
 * Registers the screen's name with the typed navigation, without parameters.
 */
declare module "@/core/navigation" {
  interface Routes {
    AppSettings: undefined;
  }
}

/** The app's settings on this device, with links to further ones and the technical data that the support team asks for. */
export function AppSettingsScreen({ navigation }: ScreenProps<"AppSettings">) {
  const dispatch = useAppDispatch();
  const orderSwipeable = useTypeSelector((state) => state.localSettings.orderSwipeable);
  const client = useTypeSelector(selectCurrentMobileClient);

  return (
    <SettingsScroll>
      <SettingsSection>
        {client && (
          <NavigateRow
            label={strings.pushNotifications}
            onPress={() => navigation.navigate("PushSettings")}
            withBottomBorder
          />
        )}
        <NavigateRow label={strings.entrySettings.appLogin} onPress={() => navigation.navigate("EntrySettings")} />
      </SettingsSection>
      <SettingsSection title={texts.common}>
        <SwitchRow
          label={texts.orderSwipeable.title}
          tooltip={texts.orderSwipeable}
          field="orderSwipeable"
          value={orderSwipeable}
          onChange={(setting) => dispatch(appendSettings(setting))}
        />
      </SettingsSection>
      <SettingsSection title={texts.additional}>
        <TechnicalInformation client={client} />
      </SettingsSection>
    </SettingsScroll>
  );
}

function TechnicalInformation({ client }: { client?: MobileClient }) {
  // This id and the user's may both be missing. The `?? ""` below then leaves the field empty,
  // where `String(undefined)` would show the word "undefined".
  const accountId = useTypeSelector(selectCurrentAccount)?.id;
  const userId = useTypeSelector((state) => state.loginData.currentUserId);
  const tokenError = useTokenError(client);

  return (
    <CollapsibleBlock title={strings.techInfo}>
      <View style={styles.panel}>
        <CustomText type="caption1" color="secondaryText" style={styles.description}>
          {strings.texts.descriptionPushTokenForUser}
        </CustomText>
        <Fact label={strings.appVersion} value={device.appVersion} />
        <Fact label={strings.shopId} value={String(accountId ?? "")} />
        <Fact label={strings.userId} value={String(userId ?? "")} />
        <Fact label={strings.deviceId} value={device.id} />
        {client && (
          <>
            <Fact label={strings.firstEntry} value={formatToNamedDate(client.created_at)} />
            <Fact label={strings.lastEntry} value={formatToNamedDate(client.updated_at)} />
            <Fact label={strings.pushToken} value={client.uid} error={tokenError} />
          </>
        )}
      </View>
    </CollapsibleBlock>
  );
}

/**
 * An input that can't be edited, used only for display, so it needs no change handler.
 */
const Fact = ({ label, value, error }: { label: string; value: string; error?: string }) => (
  <CustomAnimatedInput
    placeholder={label}
    value={value}
    error={error}
    editable={false}
    // Multiline, so that a screenshot shows the whole value.
    multiline
    scrollEnabled={false}
  />
);

/** An error if the server has another push token than the phone: no pushes arrive then. */
function useTokenError(client?: MobileClient) {
  // Undefined until the phone has reported a token. It stays so if there is none or the request
  // fails, and no error is shown in these cases.
  const [token, setToken] = useState<string>();
  useEffect(() => {
    // The second handler swallows a failed request, which would otherwise surface as an unhandled
    // rejection. The token is asked for again when the client changes, so that the comparison uses
    // a recent one.
    push.getToken().then(
      (now) => now && setToken(now),
      () => undefined,
    );
  }, [client]);
  // With "abc" on the phone and "abd" on the server the error text is returned, with "abc" on both
  // nothing. A missing client also counts as a difference, but the caller shows the error only
  // beside a client's token.
  return token !== undefined && token !== client?.uid ? strings.errors.pushDataNotValid : undefined;
}

const styles = StyleSheet.create({
  panel: { paddingHorizontal: 16, paddingBottom: 8 },
  description: { paddingBottom: 12, lineHeight: 18 },
});
