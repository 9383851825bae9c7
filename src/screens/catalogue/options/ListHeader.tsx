import { StyleSheet, View } from "react-native";
import { SearchField } from "@/kit/lists/SearchField";
import { CardNB, CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import type { Named, ValueOf } from "./useChosen";

interface Props {
  currentEntities: Named[];
  currentValues: ValueOf[];
  accessProductEdit: boolean;
  searchText: string;
  syncSearchText: (text: string) => void;
  goToChooseValue: (entity: Named, value: ValueOf) => void;
  unselectEntity: (value: ValueOf) => void;
}

/** The product's own options or properties and the search field, above the list of all that the store has. */
export function ListHeader({
  currentEntities,
  currentValues,
  accessProductEdit,
  searchText,
  syncSearchText,
  goToChooseValue,
  unselectEntity,
}: Props) {
  const lines = currentValues.flatMap((value) => {
    const entity = currentEntities.find(({ id }) => id === value.owner);
    return entity ? [{ entity, value }] : [];
  });

  return (
    <>
      {lines.length > 0 && (
        <CardNB>
          {lines.map(({ entity, value }) => (
            <View key={`${entity.id} ${value.id}`} style={styles.row}>
              <NativeTouchable
                onPress={() => goToChooseValue(entity, value)}
                disabled={!accessProductEdit}
                style={styles.texts}
              >
                <CustomText type="caption1" color="secondaryText">
                  {entity.title}
                </CustomText>
                <CustomText>{value.title}</CustomText>
              </NativeTouchable>
              {accessProductEdit && (
                <NativeTouchable
                  onPress={() => unselectEntity(value)}
                  accessibilityLabel={spokenName(strings.buttons.delete, `${entity.title}: ${value.title}`)}
                  style={styles.close}
                >
                  <TarveloIcon name="close" size={24} color={colors.secondaryText} />
                </NativeTouchable>
              )}
            </View>
          ))}
        </CardNB>
      )}
      <SearchField searchText={searchText} onChangeText={syncSearchText} onClearText={() => syncSearchText("")} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", paddingLeft: 16, paddingRight: 6 },
  texts: { flex: 1, minHeight: 60, justifyContent: "center", gap: 4, paddingVertical: 8 },
  close: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});
