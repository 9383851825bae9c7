/** The choice of a period. */
export const period = {
  period: "Period",
  today: "Today",
  yesterday: "Yesterday",
  days7: "7 days",
  days30: "30 days",
  other_period: "Other period",
  dateFrom: "From",
  dateTo: "To",
};
