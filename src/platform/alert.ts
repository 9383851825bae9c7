import { Alert } from "react-native";

export interface AlertButton {
  text: string;
  style?: "cancel" | "destructive";
  onPress?: () => void;
}

/** Asks the user, above everything else. Going back is the same as the button of style "cancel". */
export function alert(title: string, message?: string, buttons: AlertButton[] = [{ text: "OK" }]) {
  const cancel = buttons.find(({ style }) => style === "cancel");
  Alert.alert(title, message, buttons, { cancelable: cancel !== undefined, onDismiss: cancel?.onPress });
}
