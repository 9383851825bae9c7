import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { Ticket } from "@/data/messages/ticket";
import { CustomText } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { Face, smiles } from "./faces";

/** Replaces the input of an archived ticket and shows its rating. */
export function ArchivedTicket({ ticket: { opinion, opinion_text } }: { ticket: Ticket }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.block, { paddingBottom: 12 + bottom }]}>
      <CustomText type="body-medium" style={styles.centred}>
        {strings.ticketRate.ticketArchived}
      </CustomText>
      {!!opinion_text && <CustomText style={styles.centred}>{opinion_text}</CustomText>}
      {opinion && smiles[opinion] && (
        <View accessible accessibilityRole="image" accessibilityLabel={smiles[opinion].name}>
          <Face opinion={opinion} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    alignItems: "center",
    gap: 8,
    paddingTop: 12,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: colors.border,
    backgroundColor: colors.screenBackground,
  },
  centred: { textAlign: "center" },
});
