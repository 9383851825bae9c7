import { StyleSheet } from "react-native";
import { useTypeSelector } from "@/core/state";
import type { Product } from "@/data/catalogue/product";
import { getAllValues, type OptionName, valuesSelectors } from "@/data/catalogue/productOptions";
import { useLoad } from "@/kit/lists/useLoad";
import { useCardInput } from "@/kit/record/useCardInput";
import { Card, SelectRow } from "@/kit/uiKitIndex";

interface VariantOptionsCardProps {
  product: Pick<Product, "option_names">;
  editable?: boolean;
}

/** A variant's value for each option of its product, as fields of the surrounding `RecordForm`. */
export function VariantOptionsCard({ product: { option_names }, editable = true }: VariantOptionsCardProps) {
  const { answer } = useLoad(getAllValues);
  const isKnown = useTypeSelector((state) => valuesSelectors.selectIds(state).length > 0) || !!answer;
  if (option_names.length === 0) return null;

  return (
    <Card style={styles.card}>
      {option_names.map((option) => (
        <Option key={option.id} option={option} editable={editable && isKnown} />
      ))}
    </Card>
  );
}

function Option({ option: { id, title }, editable }: { option: OptionName; editable: boolean }) {
  const { value: chosen, change } = useCardInput<string>({ name: `options.${id}.value` });
  const values = useTypeSelector(valuesSelectors.selectAll).filter(({ option_name_id }) => option_name_id === id);

  return (
    <SelectRow
      collection={values}
      currentItemId={values.find((value) => value.title === chosen)?.id}
      placeholder={title}
      screenTitle={title}
      disabled={!editable}
      onChange={(value) => change(value.title)}
    />
  );
}

// No padding at the bottom: the last field already has space below it.
const styles = StyleSheet.create({ card: { marginBottom: 4, paddingBottom: 0 } });
