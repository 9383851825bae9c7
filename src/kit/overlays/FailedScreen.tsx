import { ScrollView, StyleSheet, View } from "react-native";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { TextButton } from "../basics/TextButton";
import { EmptyList } from "../lists/EmptyList";
import { failureTexts } from "../lists/LoadFailure";

interface Props {
  again: () => void;
  back?: () => void;
}

/** Stands where a screen could not be drawn. */
export const FailedScreen = ({ again, back }: Props) => (
  <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
    <View>
      <EmptyList
        text={strings.errors.screenFailed}
        image={failureTexts.failed.image}
        secondaryText={strings.errors.screenFailedText}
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
