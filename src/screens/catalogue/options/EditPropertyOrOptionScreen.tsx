import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import type { ScreenProps } from "@/core/navigation";
import { SearchField } from "@/kit/lists/SearchField";
import { InputModal } from "@/kit/sharedComponentsIndex";
import type { InputModalData } from "@/kit/sheets/InputModal";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { CardNB, CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { RowTools } from "./ItemRow";
import { NamedList } from "./NamedList";
import type { Named } from "./useChosen";

const { buttons, texts } = strings;

declare module "@/core/navigation" {
  interface Routes {
    EditPropertyOrOption: {
      title: string;
      propertyLabel?: string;
      property: Named;
      values: Named[];
      updateProperty: (id: number, data: { title: string }) => Promise<Named>;
      createValue: (id: number) => (title: string) => Promise<Named>;
      updateValue: (id: number, valueId: number, data: { title: string }) => Promise<Named>;
      destroyValue: (id: number, valueId: number) => Promise<unknown>;
    };
  }
}

/** One of the store's options or properties: its title and its values. Each change is sent at once. */
export function EditPropertyOrOptionScreen({ route }: ScreenProps<"EditPropertyOrOption">) {
  const { propertyLabel = strings.productProperty, ...given } = route.params;
  const [property, setProperty] = useState(given.property);
  const [values, setValues] = useState(given.values ?? []);
  const [searchText, setSearchText] = useState("");
  const [isBusy, runOnce] = useRunOnce();
  const sheet = useRef<SheetHandle<InputModalData>>(null);
  /** Titles whose change has failed: the server may have stored the new one nevertheless. */
  const doubted = useRef(new Set<string>());
  if (!property) return null;
  const { id } = property;

  const ask = (
    labelText: string,
    acceptButtonText: string,
    onSubmit: (title: string) => Promise<void>,
    inputValue = "",
  ) =>
    sheet.current?.show({
      labelText,
      acceptButtonText,
      inputValue,
      onSubmit: async (title: string) => {
        doubted.current.add(inputValue);
        await onSubmit(title);
        doubted.current.delete(inputValue);
      },
      skipsUnchanged: inputValue !== "" && !doubted.current.has(inputValue),
    });

  const rename = () =>
    ask(
      texts.enterPropertyTitle,
      buttons.save,
      async (title) => setProperty((await given.updateProperty?.(id, { title })) ?? property),
      property.title,
    );
  const add = () =>
    ask(texts.enterValueTitle, buttons.add, async (title) => {
      const created = await given.createValue?.(id)(title);
      if (created) setValues((now) => [created, ...now]);
    });
  const renameValue = (value: Named) =>
    ask(
      texts.enterValueTitle,
      buttons.save,
      async (title) => {
        const updated = await given.updateValue?.(id, value.id, { title });
        if (updated) setValues((now) => now.map((one) => (one.id === value.id ? updated : one)));
      },
      value.title,
    );
  const removeValue = (value: Named) => {
    const end = async () => {
      await given.destroyValue?.(id, value.id);
      setValues((now) => now.filter((one) => one.id !== value.id));
    };
    alert(strings.deleteValue, strings.areYouSure, [
      { text: buttons.cancel, style: "cancel" },
      { text: buttons.delete, style: "destructive", onPress: () => runOnce(end, value.id) },
    ]);
  };

  return (
    <NamedList
      rows={values}
      searchText={searchText}
      isBusy={isBusy}
      add={add}
      header={
        <>
          <CardNB style={styles.row}>
            <View style={styles.texts}>
              <CustomText type="caption1" color="secondaryText">
                {propertyLabel}
              </CustomText>
              <CustomText type="body-medium">{property.title}</CustomText>
            </View>
            <NativeTouchable
              onPress={rename}
              accessibilityLabel={spokenName(strings.spoken.edit, property.title)}
              style={styles.tool}
            >
              <TarveloIcon name="pencil" size={24} color={colors.primary} />
            </NativeTouchable>
          </CardNB>
          <SearchField searchText={searchText} onChangeText={setSearchText} onClearText={() => setSearchText("")} />
        </>
      }
      renderItem={(value) => (
        <View style={[styles.row, styles.value]}>
          <CustomText style={styles.texts}>{value.title}</CustomText>
          <RowTools title={value.title} edit={() => renameValue(value)} remove={() => removeValue(value)} />
        </View>
      )}
    >
      <InputModal ref={sheet} />
    </NamedList>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", paddingLeft: 16, paddingRight: 6 },
  value: { minHeight: 48, borderBottomWidth: 1, borderColor: colors.border },
  texts: { flex: 1, gap: 4, paddingVertical: 12 },
  tool: { width: 44, height: 44, alignItems: "center", justifyContent: "center" },
});
