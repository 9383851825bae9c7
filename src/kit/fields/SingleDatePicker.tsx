import dayjs from "dayjs";
import { type Ref, useState } from "react";
import { useTextScale } from "@/platform/textSize";
import { strings } from "@/texts/strings";
import { CalendarModal } from "./CalendarModal";
import { PickerField } from "./PickerField";
import type { Focusable } from "./useFocusable";

export interface SingleDatePickerProps {
  ref?: Ref<Focusable>;
  /** "YYYY-MM-DD" or a full date and time. */
  value?: string | null;
  label?: string;
  /** Gets the local midnight at which the picked day begins, as an ISO string in UTC. */
  onChange: (date: string) => void;
  fontSize?: number;
  required?: boolean;
  error?: string;
  disabled?: boolean;
  /** The last day that can be picked, "YYYY-MM-DD". */
  maxDate?: string;
}

/** A field for a day, picked from a calendar. Two of them fit side by side. */
export function SingleDatePicker({
  ref,
  value,
  label = strings.date,
  onChange,
  fontSize = 16,
  required = false,
  error,
  disabled,
  maxDate,
}: SingleDatePickerProps) {
  const [isOpen, setOpen] = useState(false);
  const textScale = useTextScale();
  const close = () => setOpen(false);

  return (
    <>
      <PickerField
        ref={ref}
        label={required ? `${label}*` : label}
        value={value ? dayjs(value).format("DD.MM.YYYY") : "-"}
        error={error}
        disabled={disabled}
        fontSize={fontSize}
        onPress={() => setOpen(true)}
        // Wide enough for a whole date at any text size.
        style={{ width: "47%", minWidth: fontSize * textScale * 5.4 }}
      />
      {isOpen && (
        <CalendarModal
          label={label}
          day={dayjs(value || undefined).format("YYYY-MM-DD")}
          maxDate={maxDate}
          onSelect={(day) => {
            close();
            onChange(dayjs(day).toISOString());
          }}
          onClose={close}
        />
      )}
    </>
  );
}
