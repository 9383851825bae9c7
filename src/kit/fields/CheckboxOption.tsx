import type { ReactElement } from "react";
import { colors } from "@/theme/palettes";
import { TarveloIcon, type TarveloIconName } from "../basics/TarveloIcon";
import { CheckboxLine } from "./CheckboxLine";

export type OptionId = string | number;

export interface TickOption<Id extends OptionId = OptionId> {
  id: Id;
  label: string;
  icon?: TarveloIconName | ReactElement;
}

interface CheckboxOptionProps<Id extends OptionId> {
  option: TickOption<Id>;
  selectedIds: readonly Id[];
  /** Gets all ids that are chosen now, in the order in which they were ticked. */
  onChange: (ids: Id[]) => void;
}

/** One of several options that can be ticked together. */
export function CheckboxOption<Id extends OptionId>({ option, selectedIds, onChange }: CheckboxOptionProps<Id>) {
  const { id, label, icon } = option;
  const isSelected = selectedIds.includes(id);
  return (
    <CheckboxLine
      value={isSelected}
      label={label}
      icon={typeof icon === "string" ? <TarveloIcon name={icon} size={20} color={colors.icon} /> : icon}
      onChange={() => onChange(isSelected ? selectedIds.filter((other) => other !== id) : [...selectedIds, id])}
    />
  );
}
