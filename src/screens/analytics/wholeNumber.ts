import { formatNumber } from "@/texts/format";

type Value = Parameters<typeof formatNumber>[0];

export const wholeNumber = (value: Value) => formatNumber(value, 0);
