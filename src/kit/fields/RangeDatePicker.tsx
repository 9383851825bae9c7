/*
 * Makes the given content a button and opens the sheet of periods through a ref when it is
 * pressed. The dates pass through unchanged to the sheet, and the sheet's choice goes straight to
 * the caller; nothing is kept here, so the caller has to store the new dates.
 */
import { type ReactNode, useRef } from "react";
import { formatPeriod } from "@/texts/format";
import { strings } from "@/texts/strings";
import { NativeTouchable } from "../basics/NativeTouchable";
import type { SheetHandle } from "../sheets/withAnimation";
import { RangeDatePickerActionSheet } from "./RangeDatePickerActionSheet";
import type { DateRange } from "./rangePeriods";

interface RangeDatePickerProps extends DateRange {
  /** The button's content. */
  children: ReactNode;
  /**
   * Called on Apply with both days as YYYY-MM-DD, the earlier one first.
   */
  onChange: (from: string, to: string) => void;
}

/** A button that opens the sheet of periods. */
export function RangeDatePicker({ from, to, children, onChange }: RangeDatePickerProps) {
  const sheet = useRef<SheetHandle<undefined>>(null);
  return (
    <>
      <NativeTouchable
        onPress={() => sheet.current?.show()}
        accessibilityLabel={`${strings.period}, ${formatPeriod(from, to)}`}
        hitSlop={8}
      >
        {children}
      </NativeTouchable>
      <RangeDatePickerActionSheet
        ref={sheet}
        from={from}
        to={to}
        onSelect={onChange}
        contentContainerStyle={{ paddingHorizontal: 0 }}
      />
    </>
  );
}
