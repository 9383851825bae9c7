/*
 * Draws a card with a row for each stored attention zone and the count that belongs to it. The
 * zones come from the presets in the store, the numbers from productAnalytics.attentionZoneCounts,
 * and the two are joined by zone id. The caller starts the loading and hands in its state, from
 * which the card decides whether a number is shown as current, old, missing or failed.
 */
import { StyleSheet, View } from "react-native";
import { navigate } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { type AttentionZone, PresetNames, selectPresetAllSelector } from "@/data/analytics/presets";
import { setProductAnalyticsFilter } from "@/data/filters/filters";
import type { LoadedFigures } from "@/kit/figures/useFigures";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { headingRow } from "@/kit/rows/headingRow";
import { CardNB, CustomText, TextButton } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { AttentionZoneRow } from "./AttentionZoneRow";
import { ofClasses } from "./ofClasses";

const texts = strings.productAnalytics.attentionZone.card;

/** The attention zones with their counts. A press opens the list of products, filtered by the zone. */
export function AttentionZones({ counts: { isCurrent, failure, refresh } }: { counts: LoadedFigures }) {
  const dispatch = useAppDispatch();
  const zones = useTypeSelector(selectPresetAllSelector(PresetNames.ProductAnalytics));
  const counts = useTypeSelector(({ productAnalytics }) => productAnalytics.attentionZoneCounts);
  // A failure counts only while the figures are not current. It then hides the numbers, but the
  // rows stay and can still be pressed.
  const isFailed = failure !== undefined && !isCurrent;

  const open = (zone: AttentionZone) => {
    // The list of products reads its filter from the store, so the filter has to be set before the
    // screen opens.
    dispatch(setProductAnalyticsFilter(ofClasses(zone)));
    trackEvent("use_attention_zone", { id: zone.id });
    navigate("ProductAnalyticsList");
  };

  // A zone without an entry in the counts gets 0 once the figures are current, but undefined
  // before that, so that a count still to be loaded does not pass for zero.
  return (
    <CardNB style={styles.card}>
      <AttentionZonesHeader />
      {isFailed && <LoadFailure failure={failure} repeat={refresh} />}
      {zones.map((zone) => (
        <AttentionZoneRow
          key={zone.id}
          data={zone}
          count={isFailed ? undefined : (counts.find(({ id }) => id === zone.id)?.count ?? (isCurrent ? 0 : undefined))}
          isCountOld={!isCurrent}
          onPress={open}
        />
      ))}
    </CardNB>
  );
}

const AttentionZonesHeader = () => (
  <View style={styles.header}>
    <View style={styles.title}>
      <CustomText type="body-medium" accessibilityRole="header" tooltip={texts.tooltip}>
        {texts.title}
      </CustomText>
    </View>
    <TextButton title={texts.edit} onPress={() => navigate("AttentionZones")} />
  </View>
);

const styles = StyleSheet.create({
  card: { marginVertical: 8 },
  header: headingRow,
  title: { maxWidth: "100%" },
});
