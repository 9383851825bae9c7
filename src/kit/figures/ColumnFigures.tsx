import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { selectCurrencySymbol } from "@/core/session/accounts";
import { useTypeSelector } from "@/core/state";
import type { TableSettingsNames, VisibleFields } from "@/data/analytics/tableSettings";
import { formatString, strings } from "@/texts/strings";
import { useRoomBeside } from "../basics/useRoomBeside";
import { ColumnField } from "./ColumnField";

export type Column<Table extends TableSettingsNames> = keyof VisibleFields<Table> & string;

interface ColumnFiguresProps<Table extends TableSettingsNames> {
  table: Table;
  /** The columns that come first, each on its own line. */
  wide: readonly Column<Table>[];
  /** Columns that are never shown here, even if the user has switched them on. */
  without?: readonly Column<Table>[];
  /** Returns a text, or an element to render instead. */
  figureIn: (column: Column<Table>, currency: string) => ReactNode;
}

/** The figures of a row that the user has left switched on, two on a line. Each has the same place in every row. */
export function ColumnFigures<Table extends TableSettingsNames>({
  table,
  wide,
  without = [],
  figureIn,
}: ColumnFiguresProps<Table>) {
  const place = useRoomBeside() ? styles.half : styles.line;
  const currency = useTypeSelector(selectCurrencySymbol);
  const visibleFields: Partial<Record<string, boolean>> = useTypeSelector(
    (state) => state.tableSettings[table].visibleFields,
  );
  const texts: Partial<Record<string, { label: string | ((currency: string) => string) }>> =
    strings.tableSettings[table].visibleFields;
  const shown = (Object.keys(visibleFields) as Column<Table>[]).filter(
    (column) => visibleFields[column] && !without.includes(column),
  );
  const isWide = (column: Column<Table>) => wide.includes(column);

  return (
    <View style={styles.figures}>
      {[...shown.filter(isWide), ...shown.filter((column) => !isWide(column))].map((column) => (
        <ColumnField
          key={column}
          label={`${formatString(texts[column]?.label ?? "", currency)}:`}
          isMain={isWide(column)}
          style={isWide(column) ? styles.line : place}
        >
          {figureIn(column, currency)}
        </ColumnField>
      ))}
    </View>
  );
}

/** Between two figures on a line. */
const GAP = 24;

const styles = StyleSheet.create({
  figures: { flexDirection: "row", flexWrap: "wrap", rowGap: 4, marginHorizontal: -GAP / 2 },
  line: { width: "100%", paddingHorizontal: GAP / 2 },
  half: { width: "50%", paddingHorizontal: GAP / 2 },
});
