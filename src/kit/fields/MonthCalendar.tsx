import dayjs from "dayjs";
import { useEffect, useRef } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { useNow } from "@/core/hooks/useNow";
import { today } from "@/data/filters/period";
import { focus } from "@/platform/focus";
import { calendarNames } from "@/texts/calendar";
import { colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";

interface MonthCalendarProps {
  /** Days are "YYYY-MM-DD". */
  selected: string;
  /** The last day that can be picked. */
  maxDate?: string;
  onSelect: (day: string) => void;
  /** The list opens at this day's month, by default at the present one. */
  startDay?: string;
}

/** A list of the months around a day. */
export function MonthCalendar({ selected, maxDate, onSelect, startDay }: MonthCalendarProps) {
  const months = monthsAround(startDay);
  const hasFocused = useRef(false);

  // The focus starts at the selected day, not at the list's first month.
  const focusFirst = (day: View) => {
    if (!hasFocused.current) focus.enter(day);
    hasFocused.current = true;
  };

  return (
    <View style={styles.calendar}>
      <View aria-hidden style={[styles.week, styles.weekDays]}>
        {weekDays.map((name) => (
          <CustomText
            key={name}
            type="caption1"
            color="secondaryText"
            maxFontSizeMultiplier={1.35}
            style={styles.weekDay}
          >
            {name}
          </CustomText>
        ))}
      </View>
      <FlatList
        data={months}
        keyExtractor={({ key }) => key}
        getItemLayout={(_, index) => placeOf(months, index)}
        initialScrollIndex={MONTHS_AROUND}
        initialNumToRender={1}
        windowSize={3}
        renderItem={({ item }) => (
          <MonthOfDays
            month={item}
            selected={selected.startsWith(item.key) ? selected : undefined}
            maxDate={maxDate}
            onSelect={onSelect}
            onMarkShown={focusFirst}
          />
        )}
      />
    </View>
  );
}

interface Month {
  /** "YYYY-MM" */
  key: string;
  title: string;
  /** How many days of its first week belong to the month before. */
  daysBefore: number;
  days: number;
  /** The distance from the top of the list. */
  offset: number;
}

function monthsAround(day?: string): Month[] {
  const given = dayjs(day);
  // One of the store's own fields may contain any text.
  const middle = (given.isValid() ? given : dayjs()).startOf("month");
  let offset = 0;
  return Array.from({ length: 2 * MONTHS_AROUND + 1 }, (_, index) => {
    const first = middle.add(index - MONTHS_AROUND, "month");
    const month = {
      key: first.format("YYYY-MM"),
      title: `${calendarNames.months[first.month()]} ${first.year()}`,
      daysBefore: (first.day() + 6) % 7,
      days: first.daysInMonth(),
      offset,
    };
    offset += heightOf(month);
    return month;
  });
}

const weeksOf = ({ daysBefore, days }: Pick<Month, "daysBefore" | "days">) => Math.ceil((daysBefore + days) / 7);
const heightOf = (month: Pick<Month, "daysBefore" | "days">) => TITLE_HEIGHT + weeksOf(month) * WEEK_HEIGHT;

function placeOf(months: Month[], index: number) {
  const month = months[index];
  return { index, offset: month?.offset ?? 0, length: month ? heightOf(month) : 0 };
}

interface MonthOfDaysProps extends Pick<MonthCalendarProps, "maxDate" | "onSelect"> {
  month: Month;
  selected?: string;
  onMarkShown: (day: View) => void;
}

function MonthOfDays({ month, selected, maxDate, onSelect, onMarkShown }: MonthOfDaysProps) {
  const now = useNow(today);
  return (
    <View>
      <CustomText type="h4" accessibilityRole="header" maxFontSizeMultiplier={1.35} style={styles.title}>
        {month.title}
      </CustomText>
      {Array.from({ length: weeksOf(month) }, (_, week) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: weeks stay in their places
        <View key={week} style={styles.week}>
          {Array.from({ length: 7 }, (_, weekDay) => {
            const number = week * 7 + weekDay - month.daysBefore + 1;
            // biome-ignore lint/suspicious/noArrayIndexKey: so do days
            if (number < 1 || number > month.days) return <View key={weekDay} style={styles.day} />;
            const day = `${month.key}-${String(number).padStart(2, "0")}`;
            return (
              <Day
                key={day}
                day={day}
                number={number}
                isSelected={day === selected}
                isToday={day === now}
                disabled={maxDate !== undefined && day > maxDate}
                onSelect={onSelect}
                onMarkShown={onMarkShown}
              />
            );
          })}
        </View>
      ))}
    </View>
  );
}

interface DayProps extends Pick<MonthOfDaysProps, "onSelect" | "onMarkShown"> {
  day: string;
  number: number;
  isSelected: boolean;
  isToday: boolean;
  disabled: boolean;
}

function Day({ day, number, isSelected, isToday, disabled, onSelect, onMarkShown }: DayProps) {
  const view = useRef<View>(null);
  const select = () => onSelect(day);

  useEffect(() => {
    if (isSelected && view.current) onMarkShown(view.current);
  }, []);

  const color = isSelected ? "white" : disabled ? "gray_4" : isToday ? "link" : "text";
  return (
    <NativeTouchable
      ref={view}
      onPress={select}
      onLongPress={select}
      disabled={disabled}
      accessibilityLabel={dayjs(day).format("D MMMM YYYY")}
      accessibilityState={{ selected: isSelected }}
      style={styles.day}
    >
      <View style={[styles.circle, isSelected && styles.selected]}>
        <CustomText type={isSelected || isToday ? "body-medium" : "body"} color={color} maxFontSizeMultiplier={1.6}>
          {number}
        </CustomText>
      </View>
    </NativeTouchable>
  );
}

const MONTHS_AROUND = 50;
const TITLE_HEIGHT = 56;
const WEEK_HEIGHT = 46;

const [sunday, ...otherDays] = calendarNames.shortDays;
const weekDays = [...otherDays, sunday];

const styles = StyleSheet.create({
  calendar: { flex: 1 },
  week: { flexDirection: "row", height: WEEK_HEIGHT, paddingHorizontal: 12 },
  weekDays: { height: 32, alignItems: "center", borderBottomWidth: 1, borderColor: colors.border },
  weekDay: { flex: 1, textAlign: "center" },
  title: { height: TITLE_HEIGHT, paddingTop: 24, paddingHorizontal: 16 },
  day: { flex: 1, alignItems: "center", justifyContent: "center" },
  circle: { width: 38, height: 38, borderRadius: 19, alignItems: "center", justifyContent: "center" },
  selected: { backgroundColor: colors.primary },
});
