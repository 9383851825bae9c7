import dayjs from "dayjs";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useNow } from "@/core/hooks/useNow";
import { today } from "@/data/filters/period";
import { strings } from "@/texts/strings";
import { CustomText } from "../basics/CustomText";
import { FilledButton } from "../basics/FilledButton";
import { SheetCloseButton } from "../sheets/SheetCloseButton";
import { type InSheet, withAnimation } from "../sheets/withAnimation";
import { RadioButtonLine } from "./RadioButtonLine";
import { type DateRange, findPeriod, getRange, RangePeriods } from "./rangePeriods";
import { SingleDatePicker } from "./SingleDatePicker";

interface PeriodProps extends DateRange, InSheet {
  /** Called only for a new period, with the earlier day first. */
  onSelect: (from: string, to: string) => void;
}

function Period({ from, to, onSelect, closeModal }: PeriodProps) {
  // Not derived from the dates: while two are entered, the first may make a known period for a moment.
  const [period, setPeriod] = useState(() => findPeriod({ from, to }));
  /** The dates of a custom period. The others depend on the day, which may change while the sheet is open. */
  const [dates, setDates] = useState<DateRange>({ from, to });
  const rangeOn = (day: string) => (period === RangePeriods.OtherPeriod ? dates : getRange(period, day));
  const day = useNow(today);
  const range = rangeOn(day);
  const hasChanged = range.from !== from || range.to !== to;

  const choose = (chosen: RangePeriods) => {
    if (chosen === period) return;
    setPeriod(chosen);
    setDates(getRange(chosen));
  };
  const change = (end: keyof DateRange) => (date: string) =>
    setDates((now) => ({ ...now, [end]: dayjs(date).format("YYYY-MM-DD") }));
  const apply = () => {
    const chosen = rangeOn(today());
    const [first, last] = [chosen.from, chosen.to].sort() as [string, string];
    onSelect(first, last);
    closeModal();
  };

  return (
    <>
      <CustomText type="h4" accessibilityRole="header" style={styles.inset}>
        {strings.period}
      </CustomText>
      <View accessibilityRole="radiogroup">
        {Object.values(RangePeriods).map((one) => (
          <RadioButtonLine key={one} value={one === period} label={strings[one]} onChange={() => choose(one)} />
        ))}
      </View>
      {period === RangePeriods.OtherPeriod && (
        <View style={[styles.inset, styles.dates]}>
          <SingleDatePicker label={strings.dateFrom} value={range.from} maxDate={day} onChange={change("from")} />
          <SingleDatePicker label={strings.dateTo} value={range.to} maxDate={day} onChange={change("to")} />
        </View>
      )}
      {hasChanged ? (
        <FilledButton
          text={strings.buttons.apply}
          disabled={!range.from || !range.to}
          onPress={apply}
          containerStyle={[styles.inset, styles.apply]}
        />
      ) : (
        <SheetCloseButton onPress={closeModal} />
      )}
    </>
  );
}

/** Lets the user choose the days that a report covers. */
export const RangeDatePickerActionSheet = withAnimation(Period, strings.period);

const styles = StyleSheet.create({
  inset: { paddingHorizontal: 16 },
  dates: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between" },
  apply: { marginTop: 16 },
});
