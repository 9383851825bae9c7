import { ScrollView, StyleSheet, View } from "react-native";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { TextButton } from "../basics/TextButton";
import { EmptyList, type EmptyListProps } from "../lists/EmptyList";
import { failureTexts } from "../lists/LoadFailure";

interface Props extends Pick<EmptyListProps, "text" | "secondaryText"> {
  again: () => void;
  back?: () => void;
}

/** Replaces a screen that failed to render. */
export const FailedScreen = ({
  again,
  back,
  text = strings.errors.screenFailed,
  secondaryText = strings.errors.screenFailedText,
}: Props) => (
  <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
    <View>
      <EmptyList
        text={text}
        image={failureTexts.failed.image}
        secondaryText={secondaryText}
        buttonText={strings.buttons.tryAgain}
        onPress={again}
      />
    </View>
    {back && <TextButton title={strings.back} onPress={back} />}
  </ScrollView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.screenBackground },
  content: { flexGrow: 1, justifyContent: "center", alignItems: "center", gap: 16, paddingBottom: 24 },
});
