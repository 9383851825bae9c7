import { selectCurrencySymbol } from "@/core/accounts";
import { useTypeSelector } from "@/core/state";
import { ColumnField } from "@/kit/figures/ColumnField";
import type { Column } from "@/kit/figures/ColumnFigures";
import { RoundedLabel } from "@/kit/figures/chartsIndex";
import { formatNumber } from "@/texts/format";

type Name = Column<"advertsCampaigns">;

interface Props {
  name: Name;
  value: string | number | null | undefined;
}

export function AdvertsCampaignRowField({ name, value }: Props) {
  const currency = useTypeSelector(selectCurrencySymbol);

  const draw = () => {
    if (name === "external_type") return String(value ?? "");
    if (name === "abc") {
      return value ? <RoundedLabel text={String(value)} color={classColors[value] ?? "red"} /> : "-";
    }
    if (value === null) return "-";
    const unit = inMoney.includes(name) ? currency : inPercent.includes(name) ? "%" : undefined;
    const number = formatNumber(value, pieces.includes(name) ? 0 : 2);
    return unit && Number(value) ? `${number}\u00A0${unit}` : number;
  };

  return (
    <ColumnField table="advertsCampaigns" column={name}>
      {draw()}
    </ColumnField>
  );
}

const classColors: Partial<Record<string, "green" | "orange">> = { A: "green", B: "orange" };
const inMoney: Name[] = ["profit", "costs", "cpc", "cpa"];
const inPercent: Name[] = ["drr", "ctr"];
const pieces: Name[] = ["orders_count", "views", "clicks"];
