/** The one pressable of the app. */
export { FullTouchable as NativeTouchable, type TouchableProps } from "./FullTouchable";
