/*
 * Splits notices into sections for a list: alerts are taken out first, then the rest are gathered
 * by formatted day.
 */
import { isAlert, type StoreNotice } from "@/data/account/notifications";
import { formatToDate } from "@/texts/format";
import { strings } from "@/texts/strings";

interface Section {
  title: string;
  data: StoreNotice[];
}

/** Alerts come first, then a section for each day, in the order of the notices. */
export function noticeSections(notices: StoreNotice[]): Section[] {
  const alerts = notices.filter(isAlert);
  // A Map keeps insertion order, so the first notice of a day fixes the place of its section.
  const days = new Map<string, StoreNotice[]>();
  for (const notice of notices) {
    if (isAlert(notice)) continue;
    const title = formatToDate(notice.created_at);
    const day = days.get(title);
    if (day) day.push(notice);
    else days.set(title, [notice]);
  }
  const sections = [...days].map(([title, data]) => ({ title, data }));
  // Without alerts there is no urgent section, so empty input gives an empty array.
  return alerts.length ? [{ title: strings.notifications.alertsSectionTitle, data: alerts }, ...sections] : sections;
}
