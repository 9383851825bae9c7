/*
 * Picks the month and day names for a calendar once, when the module loads, from the current
 * language; any language but Russian gets the English names.
 */
import { strings } from "./strings";

const english = {
  months: [
    "January",
    "February",
    "March",
    "April",
    "May",
    "June",
    "July",
    "August",
    "September",
    "October",
    "November",
    "December",
  ],
  shortMonths: ["Jan", "Feb", "Mar", "Apr", "May", "Jun", "Jul", "Aug", "Sep", "Oct", "Nov", "Dec"],
  days: ["Sunday", "Monday", "Tuesday", "Wednesday", "Thursday", "Friday", "Saturday"],
  shortDays: ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"],
};

/**
 * The type demands the same keys as in English but not the same lengths, so the order must be kept
 * by hand: index 0 is January in the months and Sunday in the days.
 */
const russian: typeof english = {
  months: [
    "Январь",
    "Февраль",
    "Март",
    "Апрель",
    "Май",
    "Июнь",
    "Июль",
    "Август",
    "Сентябрь",
    "Октябрь",
    "Ноябрь",
    "Декабрь",
  ],
  shortMonths: ["Янв.", "Фев.", "Март", "Апр.", "Май", "Июнь", "Июль", "Авг.", "Сен.", "Окт.", "Нояб.", "Дек."],
  days: ["Воскресенье", "Понедельник", "Вторник", "Среда", "Четверг", "Пятница", "Суббота"],
  shortDays: ["Вс", "Пн", "Вт", "Ср", "Чт", "Пт", "Сб"],
};

/** The names that a month calendar shows; days start with Sunday. */
export const calendarNames = strings.currentLanguage === "ru" ? russian : english;
