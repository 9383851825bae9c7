import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { selectCurrencySymbol } from "@/core/session/accounts";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { resetTableSettings, setTableSetting, TableSettingsNames } from "@/data/analytics/tableSettings";
import type { ResetParams } from "@/kit/header/ResetFiltersButton";
import { SettingsScroll } from "@/kit/rows/SettingsScroll";
import { SettingsSection } from "@/kit/rows/SettingsSection";
import { BottomStickyButton, SwitchRow } from "@/kit/uiKitIndex";
import { formatString, strings } from "@/texts/strings";

declare module "@/core/navigation" {
  interface Routes {
    TableSettings: ResetParams & { tableSettingsName: TableSettingsNames };
  }
}

type Text = string | ((currency: string) => string);
type ColumnTexts = Partial<Record<string, { label: Text; tooltip: { title: Text; text: Text } }>>;

/** Shows and hides the columns of a table. */
export function TableSettingsScreen({ navigation, route }: ScreenProps<"TableSettings">) {
  const { tableSettingsName: table = TableSettingsNames.ProductAnalytics } = route.params;
  const dispatch = useAppDispatch();
  const currency = useTypeSelector(selectCurrencySymbol);
  const stored: Record<string, boolean> = useTypeSelector(({ tableSettings }) => tableSettings[table].visibleFields);
  const [visibleFields, setVisibleFields] = useState(stored);
  const texts: ColumnTexts = strings.tableSettings[table].visibleFields;
  const columns = Object.keys(visibleFields);

  const apply = () => {
    dispatch(setTableSetting({ tableSettingsName: table, tableSettingObject: { visibleFields } }));
    trackEvent(`${table}_table_settings_accept`);
    navigation.goBack();
  };
  const reset = () => {
    dispatch(resetTableSettings(table));
    navigation.goBack();
  };

  useHeaderParams(navigation, { resetFunction: reset });

  return (
    <View style={styles.screen}>
      <SettingsScroll>
        <SettingsSection>
          {columns.map((column, index) => {
            const { label = column, tooltip } = texts[column] ?? {};
            return (
              <SwitchRow
                key={column}
                label={formatString(label, currency)}
                tooltip={
                  tooltip && {
                    title: formatString(tooltip.title, currency),
                    text: formatString(tooltip.text, currency),
                  }
                }
                field={column}
                value={visibleFields[column]}
                onChange={(change) => setVisibleFields({ ...visibleFields, ...change })}
                withBottomBorder={index < columns.length - 1}
              />
            );
          })}
        </SettingsSection>
      </SettingsScroll>
      <BottomStickyButton buttonText={strings.buttons.apply} onPress={apply} />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
