import { ActionSheet } from "../sheets/ActionSheet";
import { TabBarTypesTitle } from "./TabBarTypesTitle";

interface OptionTitleProps<Key> {
  /** The name of the choice for screen readers. */
  name: string;
  options: readonly { key: Key; title: string }[];
  value: Key;
  onChange: (key: Key) => void;
  /** Replaces the option's title, for a filter that isn't one of the options. */
  title?: string;
}

/** The name of the option that a list is filtered by. A press opens the others. */
export function OptionTitle<Key>({ name, options, value, onChange, title }: OptionTitleProps<Key>) {
  const chosen = options.findIndex(({ key }) => key === value);
  const choose = (index: number) => {
    const option = options[index];
    if (option) onChange(option.key);
  };
  const offer = () => ActionSheet.show({ name, options: options.map((one) => one.title), chosen, callback: choose });

  return <TabBarTypesTitle title={title ?? (options[chosen] ?? options[0])?.title ?? ""} onPress={offer} />;
}
