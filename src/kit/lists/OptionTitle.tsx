import { ActionSheet } from "../sheets/ActionSheet";
import { TabBarTypesTitle } from "./TabBarTypesTitle";

interface OptionTitleProps<Key> {
  /** What is chosen, for screen readers. */
  name: string;
  options: readonly { key: Key; title: string }[];
  value: Key;
  onChange: (key: Key) => void;
  /** Where the list may be narrowed to what isn't offered. */
  title?: string;
}

/** Names what the list is narrowed to; a press offers the others. */
export function OptionTitle<Key>({ name, options, value, onChange, title }: OptionTitleProps<Key>) {
  const chosen = options.findIndex(({ key }) => key === value);
  const choose = (index: number) => {
    const option = options[index];
    if (option) onChange(option.key);
  };
  const offer = () => ActionSheet.show({ name, options: options.map((one) => one.title), chosen, callback: choose });

  return <TabBarTypesTitle title={title ?? (options[chosen] ?? options[0])?.title ?? ""} onPress={offer} />;
}
