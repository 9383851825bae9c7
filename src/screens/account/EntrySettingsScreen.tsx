import { useEffect, useState } from "react";
import type { Routes, ScreenProps } from "@/core/navigation";
import { appendSettings, createAuthorizationCode, resetAuthorizationCode } from "@/core/session/localSettings";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { CHANGE_CODE, CHECK_CODE, CREATE_CODE } from "@/data/account/entryCodeModes";
import { NavigateRow } from "@/kit/rows/NavigateRow";
import { SettingsScroll } from "@/kit/rows/SettingsScroll";
import { SettingsSection } from "@/kit/rows/SettingsSection";
import { SwitchRow } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { biometrics } from "@/platform/biometrics";
import { strings } from "@/texts/strings";

const texts = strings.entrySettings;

declare module "@/core/navigation" {
  interface Routes {
    EntrySettings: undefined;
  }
}

/** The settings of the entry code. A change takes effect only after the code has been typed or biometrics have succeeded. */
export function EntrySettingsScreen({ navigation }: ScreenProps<"EntrySettings">) {
  const dispatch = useAppDispatch();
  const { entranceByCode, entranceByBiometrics } = useTypeSelector((state) => state.localSettings);
  const hasSensor = useSensor();

  const openCode = (params: Routes["CreateCodeScreen"]) => navigation.navigate("CreateCodeScreen", params);

  const switchCode = () =>
    openCode(
      entranceByCode
        ? { screenMode: CHECK_CODE, acceptFunction: () => dispatch(resetAuthorizationCode()) }
        : {
            screenMode: CREATE_CODE,
            acceptFunction: (digits: number[]) => dispatch(createAuthorizationCode(digits.join(""))),
          },
    );

  const switchBiometrics = ({ entranceByBiometrics }: { entranceByBiometrics: boolean }) => {
    if (!entranceByBiometrics) {
      dispatch(appendSettings({ entranceByBiometrics }));
      return;
    }
    const confirm = async () => {
      if (await biometrics.confirm(texts.confirmBiometrics)) dispatch(appendSettings({ entranceByBiometrics }));
    };
    alert(texts.isAllow, texts.canDisable, [
      { text: strings.buttons.cancel, style: "cancel" },
      { text: strings.buttons.ok, onPress: () => confirm().catch(() => undefined) },
    ]);
  };

  return (
    <SettingsScroll>
      <SettingsSection>
        <SwitchRow
          label={texts.entranceByCode}
          field="entranceByCode"
          value={entranceByCode}
          onChange={switchCode}
          withBottomBorder={entranceByCode}
        />
        {entranceByCode && (
          <NavigateRow
            label={texts.changeCode}
            onPress={() => openCode({ screenMode: CHANGE_CODE })}
            withBottomBorder={hasSensor}
          />
        )}
        {entranceByCode && hasSensor && (
          <SwitchRow
            label={texts.entranceByBiometrics}
            field="entranceByBiometrics"
            value={entranceByBiometrics}
            onChange={switchBiometrics}
          />
        )}
      </SettingsSection>
    </SettingsScroll>
  );
}

function useSensor() {
  const [hasSensor, setSensor] = useState(false);
  useEffect(() => {
    biometrics.kind().then(
      (kind) => setSensor(kind !== undefined),
      () => undefined,
    );
  }, []);
  return hasSensor;
}
