/*
 * Shows a time of day in a field and reports a newly picked one through `onChange`. A press turns
 * `value` into a `Date` and hands it on together with `pick`: to `openTimeDialog` where that
 * exists, otherwise to the sheet through its ref. In the sheet the time is a draft in `Time`'s own
 * state until the save button gives it to `pick`. The field keeps no copy of the result, so the
 * caller must pass the new text back as `value`.
 */
import dayjs from "dayjs";
import { useRef, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { openTimeDialog, TimeWheel } from "@/platform/timePicker";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { FilledButton } from "./FilledButton";
import { PickerField } from "./PickerField";
import { useDoublePress } from "./useDoublePress";
import { type InSheet, type SheetHandle, withAnimation } from "./withAnimation";

export interface SingleTimePickerProps {
  /** A full date and time. */
  value?: string | null;
  label?: string;
  /** Gets the same day at the picked time, as ISO text in UTC. */
  onChange: (date: string) => void;
  fontSize?: number;
  required?: boolean;
  error?: string;
  disabled?: boolean;
  /** Two quick taps open it, one does not. */
  doublePressAvailable?: boolean;
}

/** A time of day; it fits beside a `SingleDatePicker`. */
export function SingleTimePicker({
  value,
  label = strings.time,
  onChange,
  fontSize = 16,
  required = false,
  error,
  disabled,
  doublePressAvailable = false,
}: SingleTimePickerProps) {
  const sheet = useRef<SheetHandle<TimeData>>(null);
  // At UTC+3 a picked 09:30 goes out as 06:30Z; the field formats it in local time and shows 09:30
  // again.
  const pick = (time: Date) => onChange(time.toISOString());

  const open = () => {
    // For null or an empty text dayjs gets undefined and takes the current moment. With null it
    // would make an invalid date, on which `toISOString` throws.
    const time = dayjs(value || undefined).toDate();
    if (openTimeDialog) openTimeDialog(time, pick);
    else sheet.current?.show({ time, pick });
  };
  // Called even if it isn't needed, because hooks must run in the same order on each render.
  const openAtSecond = useDoublePress(open);

  return (
    <>
      <PickerField
        label={required ? `${label}*` : label}
        value={value ? dayjs(value).format("HH:mm") : "-"}
        error={error}
        disabled={disabled}
        fontSize={fontSize}
        onPress={doublePressAvailable ? openAtSecond : open}
        style={{ width: "47%" }}
      />
      <TimeSheet ref={sheet} />
    </>
  );
}

interface TimeData {
  time: Date;
  pick: (time: Date) => void;
}

function Time({ data, closeModal }: InSheet<TimeData>) {
  const { width } = useWindowDimensions();
  // `data.time` is just the start value: later renders ignore it.
  const [time, setTime] = useState(data.time);
  const size = { width: width * 0.4 };

  return (
    <>
      <TimeWheel value={time} onChange={setTime} />
      <View style={styles.buttons}>
        <FilledButton
          text={strings.buttons.cancel}
          onPress={closeModal}
          buttonStyle={[size, styles.cancel]}
          textStyle={{ color: colors.text }}
        />
        <FilledButton
          text={strings.buttons.save}
          onPress={() => {
            data.pick(time);
            closeModal();
          }}
          buttonStyle={size}
        />
      </View>
    </>
  );
}

/**
 * Made once, outside any render: a component type created while rendering would lose its state
 * each time.
 */
const TimeSheet = withAnimation(Time);

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", justifyContent: "space-around", paddingTop: 16 },
  cancel: { backgroundColor: colors.filledButtonDisabled },
});
