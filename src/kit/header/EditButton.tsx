import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { HeaderProps } from "@/core/navigation";
import { strings } from "@/texts/strings";
import { HeaderIconButton } from "./HeaderIconButton";

export interface EditParams {
  editMode?: boolean;
  /** Called instead of entering edit mode. */
  onEditButtonPress?: () => void;
  saveFunction?: () => unknown;
  saveFunctionIsPromise?: boolean;
  goBackAfterSave?: boolean;
}

interface Props extends HeaderProps<EditParams> {
  containerStyle?: StyleProp<ViewStyle>;
}

/** The pencil of a card; in edit mode the check that saves it. */
export function EditButton({ navigation, route, containerStyle = styles.centred }: Props) {
  const { editMode, onEditButtonPress, saveFunction, saveFunctionIsPromise, goBackAfterSave } = route.params;

  const close = () => {
    navigation.setParams({ editMode: false });
    if (goBackAfterSave) navigation.goBack();
  };

  const onPress = () => {
    if (!editMode) {
      if (onEditButtonPress) onEditButtonPress();
      else navigation.setParams({ editMode: true });
    } else if (saveFunctionIsPromise) {
      // A refused save keeps the card open; the save function has said why.
      (saveFunction?.() as Promise<unknown> | undefined)?.then(close, () => undefined);
    } else {
      saveFunction?.();
      close();
    }
  };

  return (
    <View style={containerStyle}>
      <HeaderIconButton
        name={editMode ? "check" : "pencil"}
        size={26}
        label={editMode ? strings.buttons.save : strings.spoken.edit}
        onPress={onPress}
        style={{ marginLeft: 7 }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ centred: { justifyContent: "center", alignItems: "center" } });
