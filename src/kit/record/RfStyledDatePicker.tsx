/*
 * Shows a stored day as text and lets the user replace it in a calendar. A single press opens the
 * calendar at once while the field is editable; a double press goes through a short waiting state
 * first. Picking a day closes the calendar and changes the value, and only then opens a field that
 * was read-only, so closing the calendar without a choice leaves it as it was.
 */
import dayjs from "dayjs";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { strings } from "@/texts/strings";
import { redesignColors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { TarveloIcon } from "../basics/TarveloIcon";
import { CalendarModal } from "../fields/CalendarModal";
import { type CardProps, CardRow, cardRowStyles, valueStyle } from "./CardRow";
import { type InCard, useCardInput } from "./useCardInput";

interface RfStyledDatePickerProps extends CardProps, InCard<string> {
  onShow?: () => void;
  onClose?: () => void;
}

/** A date in a card, picked from a calendar and stored as "DD.MM.YYYY". */
export function RfStyledDatePicker({
  name,
  value,
  onChange,
  editMode,
  onShow,
  onClose,
  ...row
}: RfStyledDatePickerProps) {
  const input = useCardInput({ name, value, onChange, editMode });
  // "opening" is the wait after a double press; the calendar is rendered only in "open".
  const [calendar, setCalendar] = useState<"closed" | "opening" | "open">("closed");
  // The effect below runs only when `calendar` changes. Stable callbacks let it call the caller's
  // latest functions without running again for new ones.
  const shown = useStableCallback(onShow);
  const closed = useStableCallback(onClose);
  const text = writtenDay(input.value);

  useEffect(() => {
    if (calendar === "opening") {
      // Delayed, because a third press would pick a day.
      const timer = setTimeout(() => setCalendar("open"), 400);
      // Also runs on unmounting, so the timer can't open the calendar of a row that has gone.
      return () => clearTimeout(timer);
    }
    if (calendar === "open") {
      shown();
      // Pairs each `onShow` with one `onClose`, whether a day was picked, the calendar was
      // dismissed or the row was unmounted while it was open.
      return () => {
        closed();
      };
    }
  }, [calendar]);

  const pick = (day: string) => {
    setCalendar("closed");
    // The calendar gives "YYYY-MM-DD", so the day is turned into the stored form first.
    input.change(dayjs(day).format(WRITTEN));
    // A caller with `onChange` saves the change itself. Otherwise "Save" appears.
    if (!onChange && !editMode) input.open();
  };

  return (
    <>
      <CardRow
        {...row}
        input={input}
        spoken={text}
        onPress={() => {
          row.onCardPress?.();
          setCalendar("open");
        }}
        onOpen={() => setCalendar("opening")}
      >
        <View style={cardRowStyles.choice}>
          <CustomText style={[valueStyle, styles.day, !text && styles.none]}>
            {text || (input.isEditable && strings.notSelected)}
          </CustomText>
          {input.isEditable && <TarveloIcon name="calendar" size={20} color={redesignColors.accentColor} />}
        </View>
      </CardRow>
      {calendar === "open" && (
        <CalendarModal
          label={row.label ?? strings.date}
          day={dayOf(input.value)}
          onSelect={pick}
          onClose={() => setCalendar("closed")}
        />
      )}
    </>
  );
}

const WRITTEN = "DD.MM.YYYY";

/**
 * Accepts both forms: text with a dot counts as written already and stays as it is, other text is
 * formatted by dayjs. `null` and an empty value give "", for which an editable row shows
 * `strings.notSelected`. In the other direction, `dayOf` reverses the parts between the dots, so
 * "DD.MM.YYYY" becomes "YYYY-MM-DD"; without a value it gives today.
 */
const writtenDay = (value?: string | null) =>
  !value || value.includes(".") ? (value ?? "") : dayjs(value).format(WRITTEN);

/** Days of a calendar are "YYYY-MM-DD". */
const dayOf = (value?: string | null) =>
  value?.includes(".") ? value.split(".").reverse().join("-") : dayjs(value || undefined).format("YYYY-MM-DD");

const styles = StyleSheet.create({
  day: { flex: 1 },
  none: { color: redesignColors.secondaryText },
});
