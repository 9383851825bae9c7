import DateTimePicker, { DateTimePickerAndroid } from "@react-native-community/datetimepicker";
import { Platform } from "react-native";
import { whileAsked } from "./questions";

/** Android asks for a time in a dialog of its own, other systems on a `TimeWheel`. */
export const openTimeDialog: ((time: Date, onPick: (time: Date) => void) => void) | undefined =
  Platform.OS === "android"
    ? (time, onPick) => {
        const pick = whileAsked(onPick);
        DateTimePickerAndroid.open({
          mode: "time",
          display: "spinner",
          is24Hour: true,
          value: time,
          onValueChange: (_, picked) => pick(picked),
        });
      }
    : undefined;

interface TimeWheelProps {
  value: Date;
  onChange: (time: Date) => void;
}

/** Turns hours and minutes; the day stays. */
export function TimeWheel({ value, onChange }: TimeWheelProps) {
  return (
    <DateTimePicker
      mode="time"
      display="spinner"
      // Shows 24 hours whatever the phone is set to.
      locale="ru-RU"
      themeVariant="light"
      value={value}
      onValueChange={(_, time) => onChange(time)}
    />
  );
}
