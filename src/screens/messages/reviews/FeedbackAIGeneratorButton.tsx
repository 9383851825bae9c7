/*
 * Shows a button that opens a sheet for requesting a suggested answer, with a field for optional
 * instructions. Accepting the form passes the text to `onGeneratePress` without waiting for the
 * result. The progress comes back from the parent as `generating`, which turns the button's icon
 * into a spinner. The sheet also has a link to the prompt settings in the back office.
 */
import { useRef } from "react";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { openBackOfficePath } from "@/core/navigation/backOffice";
import { useAppDispatch } from "@/core/state";
import { FormInput } from "@/kit/formControlsIndex";
import { InlineLink } from "@/kit/html/InlineLink";
import { useSheetForm } from "@/kit/sheets/useSheetForm";
import { type InSheet, type SheetHandle, withAnimation } from "@/kit/sheets/withAnimation";
import { CustomText, FilledButton, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { keyboard } from "@/platform/keyboard";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { composerStyles } from "../conversation/composerStyles";

/**
 * Shared by the button and the sheet's content, as the button hands the callback on unchanged.
 */
interface GeneratorProps {
  /** Gets the user's instructions for the answer, which may be empty. */
  onGeneratePress: (instructions: string) => void;
}

const texts = strings.feedback.dialog.ai;

/** Opens the sheet that requests a suggested answer to a review. */
export function FeedbackAIGeneratorButton({
  onGeneratePress,
  generating = false,
}: GeneratorProps & { generating?: boolean }) {
  const sheet = useRef<SheetHandle<undefined>>(null);
  const open = () => {
    // The field of the input bar may still have the focus, so its keyboard is put away before the
    // sheet appears.
    keyboard.hide();
    sheet.current?.show();
  };

  return (
    <>
      <NativeTouchable
        onPress={open}
        accessibilityLabel={texts.title}
        accessibilityState={{ busy: generating }}
        style={composerStyles.button}
      >
        {generating ? (
          <ActivityIndicator size={32} color={colors.loader} />
        ) : (
          <TarveloIcon name="magic" size={32} color={colors.primary} />
        )}
      </NativeTouchable>
      <InstructionsSheet ref={sheet} onGeneratePress={onGeneratePress} />
    </>
  );
}

/**
 * The content of the sheet. `closeModal` comes from the wrapper made by `withAnimation` and is
 * passed on to the form.
 */
function Instructions({ onGeneratePress, closeModal }: GeneratorProps & InSheet) {
  const dispatch = useAppDispatch();
  const [, runOnce] = useRunOnce();
  // The key `text` has to match the `name` of the `FormInput` below, which is how the field and
  // the reported value are connected. It starts empty and may stay so, as instructions are
  // optional. `void` drops whatever the callback returns.
  const form = useSheetForm(
    { text: "" },
    {
      closeModal,
      // No need to wait: the button in the input bar shows the running request.
      report: ({ text }) => void onGeneratePress(text),
    },
  );

  return (
    <View style={styles.sheet}>
      <CustomText type="h4" accessibilityRole="header" style={styles.centred}>
        {texts.title}
      </CustomText>
      <View>
        <FormInput
          name="text"
          control={form.control}
          placeholder={texts.inputPlaceholder}
          multiline
          scrollEnabled={false}
          returnKeyType="done"
          submitBehavior="blurAndSubmit"
        />
        <CustomText type="caption1" color="secondaryText">
          {texts.hint}
        </CustomText>
      </View>
      <FilledButton text={strings.buttons.generate} iconName="magic" onPress={form.accept} />
      <CustomText type="caption1" style={styles.centred}>
        {texts.setUpAutoAnswer1}
        <InlineLink type="caption1" onPress={() => runOnce(() => dispatch(openBackOfficePath("feedback_prompts")))}>
          {texts.setUpAutoAnswer2}
        </InlineLink>
      </CustomText>
    </View>
  );
}

/**
 * Created once, outside the components. If it were made during a render, React would see a new
 * component type each time and mount the sheet again, losing its state.
 */
const InstructionsSheet = withAnimation(Instructions, texts.title);

const styles = StyleSheet.create({
  sheet: { gap: 16 },
  centred: { textAlign: "center" },
});
