/*
 * Connects the period of one stored filter to the date range picker. The filter's dates come from
 * the store and are shown as the button's text. A chosen period is tracked first and then written
 * back to the same filter, which renders the button again with the new dates.
 */
import { StyleSheet, View } from "react-native";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { type Filters, type FiltersNames, setFilter } from "@/data/filters/filters";
import { getGroupingPeriod, type Period } from "@/data/filters/period";
import { formatPeriod } from "@/texts/format";
import { colors } from "@/theme/palettes";
import { FILTERSBAR_HEIGHT } from "@/theme/sizes";
import { CustomText } from "../basics/CustomText";
import { TarveloIcon } from "../basics/TarveloIcon";
import { RangeDatePicker } from "./RangeDatePicker";

interface RangeDateFiltersButtonProps {
  /** A filter that covers a period. */
  filtersName: { [Name in FiltersNames]: Filters[Name] extends Period ? Name : never }[FiltersNames];
  /** The event that is tracked for a new period. */
  analyticsEventName: string;
}

/** Shows and changes the period of a filter, at the right of a `FiltersRow`. */
export function RangeDateFiltersButton({ filtersName, analyticsEventName }: RangeDateFiltersButtonProps) {
  const dispatch = useAppDispatch();
  // `filtersName` is limited by its type to filters that extend `Period`, so `from` and `to` exist
  // here.
  const filter = useTypeSelector((state) => state.filters[filtersName]);

  const change = (from: string, to: string) => {
    trackEvent(analyticsEventName, { from, to });
    // Worked out anew from the new dates, because the grouping stored for the old period may not
    // suit the new one.
    const grouping_date_period = getGroupingPeriod(from, to);
    // The spread carries over the filter's other fields, so only the period and its grouping
    // change.
    dispatch(setFilter({ filtersName, filterObject: { ...filter, from, to, grouping_date_period } }));
  };

  return (
    <RangeDatePicker from={filter.from} to={filter.to} onChange={change}>
      <View style={styles.row}>
        <CustomText color="link" allowFontScaling={false} style={styles.text}>
          {formatPeriod(filter.from, filter.to)}
        </CustomText>
        <TarveloIcon name="caret-down-16px" size={16} color={colors.link} />
      </View>
    </RangeDatePicker>
  );
}

const styles = StyleSheet.create({
  row: { height: FILTERSBAR_HEIGHT, flexDirection: "row", alignItems: "center", gap: 4 },
  text: { fontSize: 14 },
});
