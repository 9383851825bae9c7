import type { NotificationSettings, NotificationSwitch } from "@/data/account/mobileClients";
import { SwitchRow } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

interface Props {
  options: NotificationSwitch[];
  settings: NotificationSettings;
  onChange: (change: NotificationSettings) => void;
  isDisabled?: (option: NotificationSwitch) => boolean;
}

/** The switches of a section of the push settings. */
export const PushSwitches = ({ options, settings, onChange, isDisabled }: Props) =>
  options.map((option, index) => (
    <SwitchRow
      key={option}
      // The server may have options that the app has no text for.
      label={strings.pushSettings[option] ?? option}
      field={option}
      value={settings[option]}
      onChange={onChange}
      disabled={isDisabled?.(option)}
      withBottomBorder={index < options.length - 1}
    />
  ));

/** The switches of a section, as the server lists them. */
export const optionsOf = (settings: NotificationSettings, section: string) =>
  Object.keys(settings).filter((key): key is NotificationSwitch => key.startsWith(section));
