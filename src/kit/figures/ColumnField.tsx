import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { selectCurrencySymbol } from "@/core/accounts";
import { useTypeSelector } from "@/core/state";
import type { TableSettingsNames } from "@/data/analytics/tableSettings";
import { formatString, strings } from "@/texts/strings";
import { CustomText } from "../basics/CustomText";
import type { Column } from "./ColumnFigures";

interface ColumnFieldProps<Table extends TableSettingsNames> {
  table: Table;
  column: Column<Table>;
  /** A text, or what is drawn in its place. */
  children: ReactNode;
}

/** A figure of a table's row after the name of its column. */
export function ColumnField<Table extends TableSettingsNames>({ table, column, children }: ColumnFieldProps<Table>) {
  const currency = useTypeSelector(selectCurrencySymbol);
  const columns: Record<string, { label: string | ((currency: string) => string) }> =
    strings.tableSettings[table].visibleFields;
  const label = `${formatString(columns[column]?.label ?? "", currency)}: `;

  if (typeof children !== "string") {
    return (
      <View style={styles.row}>
        <CustomText type="caption1" color="secondaryText">
          {label}
        </CustomText>
        {children}
      </View>
    );
  }
  return (
    <CustomText type="caption1" color="secondaryText">
      {label}
      <CustomText type="caption1" style={styles.value}>
        {children}
      </CustomText>
    </CustomText>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center" },
  value: { fontVariant: ["tabular-nums"] },
});
