import { StyleSheet, View } from "react-native";
import type { Supply } from "@/data/supplies/supplies";
import { supplyStatusParams } from "@/data/supplies/supplyStatuses";
import { Status } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

/** The chip of a supply's status, with a second one if an order in it was cancelled. */
export const SupplyStatus = ({ status, hasCancelled }: Pick<Supply, "status"> & { hasCancelled: boolean }) => (
  <View style={styles.pills}>
    <Status {...(supplyStatusParams[status] ?? supplyStatusParams.default)} />
    {hasCancelled && (
      <Status text={strings.supplies.statuses.cancel} textColor={colors.white} backgroundColor={colors.red} />
    )}
  </View>
);

const styles = StyleSheet.create({
  pills: { flexShrink: 1, flexDirection: "row", flexWrap: "wrap", gap: 4 },
});
