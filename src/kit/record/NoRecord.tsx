/*
 * Chooses between a spinner and a message from the state of a load that has produced no record. A
 * failure of "gone" offers the way back, since loading again can't help there; the other failures
 * offer `refresh`.
 */
import { useNavigation } from "@react-navigation/native";
import { ActivityIndicator, StyleSheet } from "react-native";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { EmptyList } from "../lists/EmptyList";
import { failureTexts } from "../lists/LoadFailure";
import { MessageScreen } from "../lists/MessageScreen";
import type { useRecord } from "./useRecord";

interface NoRecordProps {
  /** From `useRecord`. */
  load: Pick<ReturnType<typeof useRecord>, "failure" | "refreshing" | "refresh">;
}

/** Shown instead of a card that has no record: a spinner, or the reason with a button to go on. */
export function NoRecord({ load: { failure, refreshing, refresh } }: NoRecordProps) {
  const { goBack } = useNavigation();

  // `refreshing` outweighs an earlier failure, so the spinner replaces the message and its button
  // during another attempt. Without a failure the spinner shows even if nothing is being
  // refreshed.
  return (
    <MessageScreen>
      {!failure || refreshing ? (
        <ActivityIndicator size="large" color={colors.loader} style={styles.loader} />
      ) : (
        <EmptyList
          {...failureTexts[failure]}
          noAccess={failure === "noAccess"}
          {...(failure === "gone"
            ? { buttonText: strings.back, onPress: goBack }
            : { buttonText: strings.refresh, onPress: refresh })}
        />
      )}
    </MessageScreen>
  );
}

const styles = StyleSheet.create({ loader: { flex: 1 } });
