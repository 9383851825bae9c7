import type { ReactNode } from "react";
import type { Column } from "@/kit/figures/ColumnFigures";
import { RoundedLabel } from "@/kit/figures/RoundedLabel";
import { formatNumber } from "@/texts/format";

type Name = Column<"advertsCampaigns">;

/** Formats a campaign's value for a column. */
export function campaignFigure(column: Name, value: string | number | null | undefined, currency: string): ReactNode {
  if (column === "external_type") return String(value ?? "");
  if (column === "abc") {
    return value ? <RoundedLabel text={String(value)} color={classColors[value] ?? "red"} /> : "-";
  }
  if (value === null) return "-";
  const unit = inMoney.includes(column) ? currency : inPercent.includes(column) ? "%" : undefined;
  const number = formatNumber(value, pieces.includes(column) ? 0 : 2);
  return unit && Number(value) ? `${number}\u00A0${unit}` : number;
}

const classColors: Partial<Record<string, "green" | "orange">> = { A: "green", B: "orange" };
const inMoney: Name[] = ["profit", "costs", "cpc", "cpa"];
const inPercent: Name[] = ["drr", "ctr"];
const pieces: Name[] = ["orders_count", "views", "clicks"];
