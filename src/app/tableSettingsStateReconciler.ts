import type { TableSettings, VisibleFields } from "@/data/analytics/tableSettings";

/** The columns and their order are always today's; of what was saved, only the user's choices count. */
export function tableSettingsStateReconciler(saved: Saved, today: TableSettings): TableSettings {
  const tables = Object.entries(today).map(([name, { visibleFields }]) => [
    name,
    { visibleFields: withChoices(visibleFields, saved[name]?.visibleFields) },
  ]);
  return Object.fromEntries(tables);
}

type Saved = Partial<Record<string, { visibleFields?: Partial<Record<string, unknown>> | null } | null>>;

function withChoices(visibleFields: VisibleFields, choices: Partial<Record<string, unknown>> | null = {}) {
  const columns = Object.entries(visibleFields).map(([column, isVisible]) => {
    const choice = choices?.[column];
    return [column, typeof choice === "boolean" ? choice : isVisible];
  });
  return Object.fromEntries(columns);
}
