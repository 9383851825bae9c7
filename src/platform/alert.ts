import { Alert } from "react-native";
import { whileAsked } from "./questions";

export interface AlertButton {
  text: string;
  style?: "cancel" | "destructive";
  onPress?: () => void;
}

/** Shows the phone's own dialog. The back button acts as the button of style "cancel". */
export function alert(title: string, message?: string, buttons: AlertButton[] = [{ text: "OK" }]) {
  const asked = buttons.map((button) => ({ ...button, onPress: whileAsked(button.onPress) }));
  const cancel = asked.find(({ style }) => style === "cancel");
  Alert.alert(title, message, asked, { cancelable: cancel !== undefined, onDismiss: cancel?.onPress });
}
