/*
 * Builds a menu with two entries for an analytics list: one opens the column settings, the other
 * fetches a report and opens it as a file. The caller supplies the list's selectors, its texts and
 * the report request, so the same menu serves different tables. The report follows what the list
 * shows, either the search or the filter.
 */
import { navigate } from "@/core/navigation";
import { downloadFile, openFile } from "@/core/requests/fileTransfer";
import type { Query } from "@/core/requests/query";
import { type CompoundAction, useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import type { AnalyticsReport } from "@/data/analytics/analyticsReport";
import { hasAnyVisibleFieldSettings, type TableSettingsNames } from "@/data/analytics/tableSettings";
import type { Period } from "@/data/filters/period";
import type { SearchableSource } from "@/data/lists/sources";
import { MenuButton } from "@/kit/header/MenuButton";
import { Toast } from "@/kit/uiKitIndex";

interface AnalyticsMenuButtonProps<Row, Filter extends Query> {
  table: TableSettingsNames;
  /**
   * Supplies the selectors for the browsed rows, the found rows, the search text and the filter.
   */
  list: SearchableSource<Row, Filter>;
  period: Period;
  /** The list shows search results. */
  searchMode?: boolean;
  texts: { tableSettings: string; downloadReport: string; failure: string };
  getReport: (query: Query) => CompoundAction<Promise<AnalyticsReport>>;
  eventName: string;
}

/** The menu of a list: its columns and its CSV report. A dot on the button shows that columns are hidden. */
export function AnalyticsMenuButton<Row, Filter extends Query>({
  table,
  list: { browsed, found, filter: selectFilter },
  period,
  searchMode = false,
  texts,
  getReport,
  eventName,
}: AnalyticsMenuButtonProps<Row, Filter>) {
  const dispatch = useAppDispatch();
  const visibleFields = useTypeSelector(({ tableSettings }) => tableSettings[table].visibleFields);
  // Only the rows on display count: with none, the download entry is hidden.
  const rows = useTypeSelector(searchMode ? found.rows : browsed.rows);
  const search = useTypeSelector(found.text);
  const filter = useTypeSelector(selectFilter);
  // A search is reported by its text and the period, leaving the list's filter out. Otherwise the
  // filter alone is the query, and the period prop isn't used.
  const query = searchMode ? { search, ...period } : filter;

  // Three steps in order: request the report, download the file it points to, open that file. The
  // entry shows loading, so the whole chain is awaited.
  const download = async () => {
    try {
      const report = await dispatch(getReport(query));
      const { file_file_name: name, file_content_type: type, url } = report;
      await openFile(await dispatch(() => downloadFile(name, type, url)), type);
      // Tracked only once the file has been opened, so failed attempts aren't counted.
      trackEvent(eventName);
    } catch {
      // A failure at any step ends here with the same message.
      Toast.showError(texts.failure, { placement: "top" });
    }
  };

  return (
    <MenuButton
      iconName="dot"
      visibleBadge={hasAnyVisibleFieldSettings(visibleFields)}
      options={[
        {
          text: texts.tableSettings,
          icon: "settings",
          // The table name tells the settings screen which columns to edit.
          callback: () => navigate("TableSettings", { tableSettingsName: table }),
        },
        {
          text: texts.downloadReport,
          icon: "download",
          isHidden: rows.length === 0,
          withLoading: true,
          callback: download,
        },
      ]}
    />
  );
}
