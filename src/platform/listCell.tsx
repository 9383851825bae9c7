/** What holds a row in its place in a list. */
export { View as ListCell } from "react-native";
