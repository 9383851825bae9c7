import type { TableSettings, VisibleFields } from "@/data/analytics/tableSettings";

/** Takes the columns and their order from this version, and only their visibility from the saved state. */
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
