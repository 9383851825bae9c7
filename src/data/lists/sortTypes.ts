import { strings } from "@/texts/strings";

export const SortTypes = { ASC: "asc", DESC: "desc" } as const;
export type SortTypes = (typeof SortTypes)[keyof typeof SortTypes];

export const sortTypes = [
  { key: SortTypes.ASC, title: strings.increasing, icon: "arrow-up" as const },
  { key: SortTypes.DESC, title: strings.decreasing, icon: "arrow-down" as const },
];
