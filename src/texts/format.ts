import dayjs, { type Dayjs } from "dayjs";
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
  const text = fraction ? `${grouped},${fraction}` : grouped;
  // "-0,00" has no minus.
  return /[1-9]/.test(text) ? text : text.replace("-", "");
}

/** "12 ₽", or a dash for an unknown value. */
export function withUnit(value: number | string | null | undefined, unit?: string): string {
  if (value === null || value === undefined) return "–";
  return unit ? `${value} ${unit}` : String(value);
}

/** "12.5 %", with at most two decimals and no zeros at the end. */
export const formatShare = (percent: number | string | null) => `${Number(Number(percent || 0).toFixed(2))} %`;

/** "mm:ss", also for more than an hour. */
export function formatSeconds(seconds: number): string {
  return [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, "0")).join(":");
}

export function formatToDate(date: Moment): string {
  const day = dayjs(date);
  return day.format(patternFor(day));
}

const patternFor = (day: Dayjs) => (day.year() === new Date().getFullYear() ? "DD.MM" : "DD.MM.YYYY");

/** "01.05 - 07.05", or the day alone. */
export function formatPeriod(from: string, to: string): string {
  return from === to ? formatToDate(to) : `${formatToDate(from)} - ${formatToDate(to)}`;
}

/** "Dec 22, 2026", as written in the app's language. */
export const formatToNamedDate = (date: Moment) => dayjs(date).format("ll");

/** Only the time for today, only the date for other days unless `withTime` is set. */
export function formatToDateTime(date: Moment, withTime = false): string {
  const day = dayjs(date);
  if (day.toDate().toDateString() === new Date().toDateString()) return day.format("HH:mm");
  return day.format(withTime ? `${patternFor(day)} HH:mm` : patternFor(day));
}

/** The time of a message: "Yesterday at 08:30". */
export function formatToMessageTime(date: Moment): string {
  const moment = dayjs(date);
  const time = moment.format("HH:mm");
  const days = dayjs().startOf("day").diff(moment.startOf("day"), "day");
  if (days === 0) return strings.messageTime.today(time);
  if (days === 1) return strings.messageTime.yesterday(time);
  if (days > 1 && days < 7) return strings.messageTime.weekday({ day: moment.day(), time });
  return formatToDateTime(date, true);
}

/** "1.5 KB" */
export function formatBytes(bytes: number, decimals = 2): string {
  const units = strings.byteUnits;
  const unit = bytes > 0 ? Math.min(Math.floor(Math.log(bytes) / Math.log(1024)), units.length - 1) : 0;
  return `${Number((bytes / 1024 ** unit).toFixed(Math.max(decimals, 0)))} ${units[unit]}`;
}

/** Labels a point on a chart that is grouped by days or months. */
export function formatDateByGroupPeriod(date: Moment, period = "day"): string {
  return dayjs(date).format(period === "month" ? "YYYY.MM" : "DD.MM");
}

/** From now on `dayjs` formats months and weekdays in the app's language. */
export function localizeMoment() {
  const language = strings.currentLanguage === "ru" ? "ru" : "en";
  dayjs.locale(language);
  // An unreadable date would read "Invalid Date".
  Object.assign(dayjs.Ls[language] ?? {}, { invalidDate: "–" });
}
