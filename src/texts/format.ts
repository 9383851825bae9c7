import dayjs from "dayjs";
import "dayjs/locale/ru";
import localizedFormat from "dayjs/plugin/localizedFormat";
import { strings } from "./strings";

dayjs.extend(localizedFormat);

type Moment = string | number | Date;

/** Russian number form in both languages: no-break spaces between thousands, a decimal comma. */
export function formatNumber(value: number | string | false | null | undefined, digits = 2): string {
  const number = Number(value || 0);
  if (number === 0) return "0";
  const [whole = "", fraction] = number.toFixed(digits).split(".");
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, "\u00A0");
  return fraction ? `${grouped},${fraction}` : grouped;
}

/** "mm:ss", however many minutes there are. */
export function formatSeconds(seconds: number): string {
  return [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, "0")).join(":");
}

export function formatToDate(date: Moment): string {
  const day = dayjs(date);
  return day.format(day.year() === new Date().getFullYear() ? "DD.MM" : "DD.MM.YYYY");
}

/** "01.05 - 07.05", or the day alone. */
export function formatPeriod(from: string, to: string): string {
  return from === to ? formatToDate(to) : `${formatToDate(from)} - ${formatToDate(to)}`;
}

/** "Dec 22, 2026", in the way of the app's language. */
export const formatToNamedDate = (date: Moment) => dayjs(date).format("ll");

/** Only the time for today, only the date for other days unless `withTime` is set. */
export function formatToDateTime(date: Moment, withTime = false): string {
  const day = dayjs(date);
  const time = day.format("HH:mm");
  if (day.toDate().toDateString() === new Date().toDateString()) return time;
  return withTime ? `${formatToDate(date)} ${time}` : formatToDate(date);
}

/** Labels a point on a chart that is grouped by days or months. */
export function formatDateByGroupPeriod(date: Moment, period = "day"): string {
  return dayjs(date).format(period === "month" ? "YYYY.MM" : "DD.MM");
}

/** Makes every later date text name months and weekdays in the language of the app. */
export function localizeMoment() {
  dayjs.locale(strings.currentLanguage === "ru" ? "ru" : "en");
}
