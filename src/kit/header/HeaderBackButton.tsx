import { useNavigation, useRoute } from "@react-navigation/native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import type { Route, ScreenNavigation } from "@/core/navigation";
import { useBack } from "@/core/navigation/useBack";
import { BackButton } from "./BackButton";
import type { EditParams } from "./EditButton";

interface Params extends Pick<EditParams, "editMode" | "resetFunc" | "isLost"> {
  backFunc?: () => void;
}

/** Goes back. In edit mode it only ends that, without saving. */
export function HeaderBackButton() {
  const navigation = useNavigation() as unknown as ScreenNavigation<Params>;
  const { editMode, resetFunc, backFunc, isLost } = (useRoute() as Route<Params>).params;
  // The form of a record that a colleague has deleted is gone, too.
  const isEditing = editMode && !isLost;
  const [, runOnce] = useRunOnce();

  const leaveEditMode = async () => {
    const isLeaving = (await resetFunc?.()) !== false;
    // `resetFunc` may have left the screen, too.
    if (isLeaving && navigation.isFocused()) navigation.setParams({ editMode: false });
  };

  const onPress = () => {
    if (isEditing) {
      runOnce(leaveEditMode);
    } else if (backFunc) {
      backFunc();
    } else {
      navigation.goBack();
    }
  };

  // Android's back button does the same.
  useBack(isEditing || backFunc ? onPress : undefined);

  return <BackButton onPress={onPress} iconName={isEditing ? "close" : "arrow-left"} />;
}
