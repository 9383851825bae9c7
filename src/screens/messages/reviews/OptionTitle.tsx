import { TabBarTypesTitle } from "@/kit/sharedComponentsIndex";
import { ActionSheet } from "@/kit/uiKitIndex";

interface OptionTitleProps<Key> {
  options: readonly { key: Key; title: string }[];
  value: Key;
  onChange: (key: Key) => void;
}

/** Names what the list is narrowed to; a press offers the others. */
export function OptionTitle<Key>({ options, value, onChange }: OptionTitleProps<Key>) {
  const chosen = options.find(({ key }) => key === value) ?? options[0];
  const choose = (index: number) => {
    const option = options[index];
    if (option) onChange(option.key);
  };
  const offer = () => ActionSheet.show({ options: options.map(({ title }) => title), callback: choose });

  return <TabBarTypesTitle title={chosen?.title ?? ""} onPress={offer} />;
}
