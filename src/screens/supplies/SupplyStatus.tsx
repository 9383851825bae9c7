import { StyleSheet, View } from "react-native";
import type { Supply } from "@/data/supplies/supplies";
import { supplyStatusParams } from "@/data/supplies/supplyStatuses";
import { Status } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

/** How far a supply is, and whether buyers have cancelled something in it. */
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
