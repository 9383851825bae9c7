import { ActivityIndicator, StyleSheet, View } from "react-native";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { TextButton } from "../basics/TextButton";

interface OlderMessagesProps {
  state?: "loading" | "failed";
  repeat?: () => void;
}

/** The state of the load of older messages. Its height is fixed, so that the messages below don't jump. */
export const OlderMessages = ({ state, repeat }: OlderMessagesProps) => (
  <View style={styles.older}>
    {state === "loading" && <ActivityIndicator size="large" color={colors.loader} />}
    {state === "failed" && repeat && <TextButton title={strings.buttons.repeat} onPress={repeat} />}
  </View>
);

const styles = StyleSheet.create({ older: { height: 56, alignItems: "center", justifyContent: "center" } });
