/** Elements for rows and whatever else there is much of: they show and arrange, and hear nothing. */
export { Text, View } from "react-native";
