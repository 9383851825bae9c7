import { FlashList } from "@shopify/flash-list";
import { StyleSheet, View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon } from "../basics/TarveloIcon";
import type { AcceptParams } from "../header/AcceptButton";

type Entry = Record<string, unknown>;

interface Params extends AcceptParams {
  collection: readonly Entry[];
  /** The names of an entry's fields: its id, its text, and what is returned beside the id. */
  idField: string;
  fieldTitle?: string;
  otherParamField?: string;
  /** The choice, which the header's check returns. */
  meta: { currentId?: unknown; otherParam?: unknown };
  title: string;
}

declare module "@/core/navigation" {
  interface Routes {
    Choose: Params;
  }
}

/** A press marks an entry, the check in the header accepts it. */
export function ChooseScreen({ navigation, route }: ScreenProps<"Choose">) {
  const { collection = [], idField, fieldTitle = "title", otherParamField, meta } = route.params;

  const idOf = (entry: Entry, index: number) => (idField ? entry[idField] : String(index));

  const choose = (entry: Entry, index: number) =>
    navigation.setParams({
      meta: { currentId: idOf(entry, index), otherParam: otherParamField ? entry[otherParamField] : undefined },
    });

  return (
    <FlashList
      data={collection}
      // Two rows above the chosen one stay visible, so that it doesn't look like the first.
      initialScrollIndex={Math.max(
        0,
        collection.findIndex((entry, index) => idOf(entry, index) === meta?.currentId) - 2,
      )}
      extraData={meta}
      keyExtractor={(entry, index) => String(idOf(entry, index))}
      renderItem={({ item, index }) => {
        const isChosen = idOf(item, index) === meta?.currentId;
        return (
          <NativeTouchable
            onPress={() => choose(item, index)}
            accessibilityRole="radio"
            accessibilityState={{ checked: isChosen }}
            style={[styles.row, index === 0 && styles.first]}
          >
            <CustomText style={styles.title}>{String(item[fieldTitle] ?? "")}</CustomText>
            <View style={styles.mark}>{isChosen && <TarveloIcon name="check" size={22} color={colors.primary} />}</View>
          </NativeTouchable>
        );
      }}
      maintainVisibleContentPosition={{ disabled: true }}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingVertical: 4 },
  row: {
    minHeight: 50,
    paddingVertical: 12,
    paddingHorizontal: 16,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    borderBottomWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.screenBackground,
  },
  first: { borderTopWidth: 1 },
  title: { flex: 1 },
  mark: { width: 22 },
});
