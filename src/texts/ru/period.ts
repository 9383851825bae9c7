/*
 * Russian labels for choosing a period: ready-made ranges or one with its own ends.
 */
import type { period as en } from "../en/period";
import type { Texts } from "../texts";

export const period: Texts<typeof en> = {
  period: "Период",
  today: "Сегодня",
  yesterday: "Вчера",
  days7: "7 дней",
  days30: "30 дней",
  other_period: "Другой период",
  dateFrom: "От",
  dateTo: "До",
};
