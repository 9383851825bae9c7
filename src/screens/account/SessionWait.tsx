import { StyleSheet, View } from "react-native";
import { FooterActivityIndicatorCustom } from "@/kit/sharedComponentsIndex";

/** A spinner over `RootBackground` while the saved session is being checked. */
export const SessionWait = () => (
  <View style={styles.waiting}>
    <FooterActivityIndicatorCustom fetching />
  </View>
);

const styles = StyleSheet.create({
  waiting: { ...StyleSheet.absoluteFill, justifyContent: "flex-end", paddingBottom: 64 },
});
