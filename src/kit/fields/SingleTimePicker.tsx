import dayjs from "dayjs";
import { type Ref, useRef, useState } from "react";
import { openTimeDialog, TimeWheel } from "@/platform/timePicker";
import { strings } from "@/texts/strings";
import { SheetButtons } from "../sheets/SheetButtons";
import { type InSheet, type SheetHandle, withAnimation } from "../sheets/withAnimation";
import { PickerField } from "./PickerField";
import type { Focusable } from "./useFocusable";

export interface SingleTimePickerProps {
  ref?: Ref<Focusable>;
  /** A full date and time. */
  value?: string | null;
  label?: string;
  /** Gets the same day at the picked time, as an ISO string in UTC. */
  onChange: (date: string) => void;
  fontSize?: number;
  required?: boolean;
  error?: string;
  disabled?: boolean;
  /** Opens on a double press, not on a single one. */
  doublePressAvailable?: boolean;
}

/** A field for a time of day. It fits beside a `SingleDatePicker`. */
export function SingleTimePicker({
  ref,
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
  const pick = (time: Date) => onChange(time.toISOString());

  const open = () => {
    const time = dayjs(value || undefined).toDate();
    if (openTimeDialog) openTimeDialog(time, pick);
    else sheet.current?.show({ time, pick });
  };

  return (
    <>
      <PickerField
        ref={ref}
        label={required ? `${label}*` : label}
        value={value ? dayjs(value).format("HH:mm") : "-"}
        error={error}
        disabled={disabled}
        fontSize={fontSize}
        onPress={open}
        doublePress={doublePressAvailable}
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
  const [time, setTime] = useState(data.time);
  const save = () => {
    data.pick(time);
    closeModal();
  };

  return (
    <>
      <TimeWheel value={time} onChange={setTime} />
      <SheetButtons
        cancel={{ text: strings.buttons.cancel, onPress: closeModal }}
        accept={{ text: strings.buttons.save, onPress: save }}
      />
    </>
  );
}

const TimeSheet = withAnimation(Time, strings.time);
