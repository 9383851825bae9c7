/*
 * Holds the texts for each kind of failed load and draws the short form of them, a line with a
 * button. `LoadFailure` shows only an entry's `text`, while an `EmptyList` can take a whole entry
 * as its props.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { ListFailure } from "@/core/requests/listFailure";
import { preload } from "@/platform/image";
import { strings } from "@/texts/strings";
import picture from "../../../assets/empty-list/failed.png";
import { CustomText } from "../basics/CustomText";
import { TextButton } from "../basics/TextButton";

interface LoadFailureProps {
  failure: ListFailure;
  repeat: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A line above or below loaded content: tells that a load failed, and offers to try again. */
export const LoadFailure = ({ failure, repeat, style }: LoadFailureProps) => (
  <View style={[styles.line, style]} aria-live="polite">
    <CustomText type="caption1" color="secondaryText" style={styles.reason}>
      {failureTexts[failure].text}
    </CustomText>
    <TextButton title={strings.buttons.repeat} onPress={repeat} />
  </View>
);

// Runs once, when this module is first imported, and so before any failure has to show the
// picture.
preload(picture);

/**
 * The keys are the values of `ListFailure`, and the fields are named like the props of
 * `EmptyList`, so that an entry can be spread into it. `noAccess` has no picture here, because
 * `EmptyList` chooses one itself when its flag of that name is set.
 */
export const failureTexts = {
  offline: { image: picture, text: strings.errorInternet, secondaryText: strings.errorInternetDescription },
  failed: { image: picture, text: strings.dashboard.dataFailed, secondaryText: strings.dashboard.dataFailedText },
  gone: { image: picture, text: strings.emptyList.gone, secondaryText: strings.emptyList.goneText },
  noAccess: { text: strings.emptyList.noAccess, secondaryText: strings.emptyList.getAccess },
};

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 12, minHeight: 48, paddingHorizontal: 16 },
  reason: { flex: 1 },
});
