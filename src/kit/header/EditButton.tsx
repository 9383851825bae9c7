import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { HeaderProps } from "@/core/navigation";
import { whenInSight } from "@/core/navigation/whenInSight";
import { strings } from "@/texts/strings";
import type { LostParams } from "./CardHeader";
import { HeaderIconButton } from "./HeaderIconButton";
import { useSavePress } from "./useSavePress";

export interface EditParams extends LostParams {
  editMode?: boolean;
  /** Called instead of entering edit mode. */
  onEditButtonPress?: () => void;
  /** Edit mode ends afterwards, unless this returns false or fails. */
  saveFunction?: () => unknown;
  goBackAfterSave?: boolean;
  /** Drops what was typed. Edit mode then ends, unless this returns false. */
  resetFunc?: () => unknown;
}

interface Props extends HeaderProps<EditParams> {
  containerStyle?: StyleProp<ViewStyle>;
}

/** A card's pencil, which starts edit mode; there it is the check that saves. */
export function EditButton({ navigation, route, containerStyle = styles.centred }: Props) {
  const { editMode, onEditButtonPress, saveFunction, goBackAfterSave, isLost } = route.params;
  const save = useSavePress(async () => {
    if ((await saveFunction?.()) === false) return false;
    navigation.setParams({ editMode: false });
    if (goBackAfterSave) whenInSight(navigation, navigation.goBack);
    return true;
  });

  const onPress = () => {
    if (editMode) save();
    else if (onEditButtonPress) onEditButtonPress();
    else navigation.setParams({ editMode: true });
  };

  if (isLost) return null;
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
