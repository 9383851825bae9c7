import { useNavigation, useRoute } from "@react-navigation/native";
import type { Route, ScreenNavigation } from "@/core/navigation";
import { BackButton } from "./BackButton";

interface Params {
  editMode?: boolean;
  resetFunc?: () => void;
  backFunc?: () => void;
}

/** Goes back; in edit mode it only leaves that, without saving. */
export function HeaderBackButton() {
  const navigation = useNavigation() as unknown as ScreenNavigation<Params>;
  const { editMode, resetFunc, backFunc } = (useRoute() as Route<Params>).params;

  const onPress = () => {
    if (editMode) {
      navigation.setParams({ editMode: false });
      resetFunc?.();
    } else if (backFunc) {
      backFunc();
    } else {
      navigation.goBack();
    }
  };

  return <BackButton onPress={onPress} iconName={editMode ? "close" : "arrow-left"} />;
}
