import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useTypeSelector } from "@/core/state";
import type { TableSettingsNames, VisibleFields } from "@/data/analytics/tableSettings";
import { useRoomBeside } from "../basics/useRoomBeside";

export type Column<Table extends TableSettingsNames> = keyof VisibleFields<Table> & string;

interface ColumnFiguresProps<Table extends TableSettingsNames> {
  table: Table;
  /** These come first, each on a line of its own. */
  wide: readonly Column<Table>[];
  /** These don't belong here, even if the user has switched them on. */
  without?: readonly Column<Table>[];
  renderColumn: (column: Column<Table>) => ReactNode;
}

/** The figures of a table's row that the user has left switched on, two on a line, so that each has the same place in every row. */
export function ColumnFigures<Table extends TableSettingsNames>({
  table,
  wide,
  without = [],
  renderColumn,
}: ColumnFiguresProps<Table>) {
  const place = useRoomBeside() ? styles.half : styles.line;
  const visibleFields: Partial<Record<string, boolean>> = useTypeSelector(
    (state) => state.tableSettings[table].visibleFields,
  );
  const shown = (Object.keys(visibleFields) as Column<Table>[]).filter(
    (column) => visibleFields[column] && !without.includes(column),
  );

  return (
    <View style={styles.figures}>
      {shown
        .filter((column) => wide.includes(column))
        .map((column) => (
          <View key={column} style={styles.line}>
            {renderColumn(column)}
          </View>
        ))}
      {shown
        .filter((column) => !wide.includes(column))
        .map((column) => (
          <View key={column} style={place}>
            {renderColumn(column)}
          </View>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  figures: { flexDirection: "row", flexWrap: "wrap", rowGap: 2 },
  line: { width: "100%" },
  half: { width: "50%", paddingRight: 8 },
});
