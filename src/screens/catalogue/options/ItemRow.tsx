import { StyleSheet, View } from "react-native";
import { CheckBox, CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import type { Named } from "./useChosen";

interface Props {
  item: Named;
  accessProductEdit: boolean;
  isSelected: boolean;
  /** Shows the edit and delete buttons. */
  isLastTouched: boolean;
  /** It comes from a marketplace and can't be changed. */
  isExternal?: boolean;
  selectInstance: (item: Named) => void;
  unselectInstance: (id: number) => void;
  goToEditInstance: (item: Named) => void;
  onDeleteInstance: (id: number) => void;
}

/** A row with one of the store's options or properties. */
export function ItemRow({
  item,
  accessProductEdit,
  isSelected,
  isLastTouched,
  isExternal = false,
  selectInstance,
  unselectInstance,
  goToEditInstance,
  onDeleteInstance,
}: Props) {
  return (
    <View style={styles.row}>
      <NativeTouchable
        onPress={() => (isSelected ? unselectInstance(item.id) : selectInstance(item))}
        disabled={!accessProductEdit}
        accessibilityRole="checkbox"
        accessibilityLabel={item.title}
        accessibilityState={{ checked: isSelected }}
        style={styles.choice}
      >
        {accessProductEdit && <CheckBox value={isSelected} />}
        <CustomText style={styles.title}>{item.title}</CustomText>
      </NativeTouchable>
      {accessProductEdit && isLastTouched && isExternal && (
        <TarveloIcon name="shield" size={24} color={colors.secondaryText} style={styles.shield} />
      )}
      {accessProductEdit && isLastTouched && !isExternal && (
        <RowTools title={item.title} edit={() => goToEditInstance(item)} remove={() => onDeleteInstance(item.id)} />
      )}
    </View>
  );
}

/** The edit and delete buttons of a row. */
export const RowTools = ({ title, edit, remove }: { title: string; edit: () => void; remove: () => void }) => (
  <>
    <NativeTouchable onPress={edit} accessibilityLabel={spokenName(strings.spoken.edit, title)} style={styles.tool}>
      <TarveloIcon name="pencil" size={24} color={colors.primary} />
    </NativeTouchable>
    <NativeTouchable
      onPress={remove}
      accessibilityLabel={spokenName(strings.buttons.delete, title)}
      style={styles.tool}
    >
      <TarveloIcon name="delete" size={24} color={colors.danger} />
    </NativeTouchable>
  </>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.screenBackground,
  },
  choice: { flex: 1, minHeight: 48, flexDirection: "row", alignItems: "center", gap: 12 },
  title: { flex: 1, paddingVertical: 12 },
  shield: { marginLeft: 12 },
  tool: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});
