import { type ComponentType, useState } from "react";
import { useForm, useFormState, useWatch } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { navigate, type ScreenProps } from "@/core/navigation";
import { useBack } from "@/core/navigation/useBack";
import { activateAccount } from "@/core/session/accountRequests";
import { useAppDispatch } from "@/core/state";
import { KeyboardSpacer } from "@/kit/fields/KeyboardSpacer";
import { FormScroll } from "@/kit/forms/FormScroll";
import { BackButton } from "@/kit/header/BackButton";
import { useLeaveQuestion } from "@/kit/record/useLeaveQuestion";
import { CustomText, FilledButton } from "@/kit/uiKitIndex";
import { device } from "@/platform/device";
import { keyboard } from "@/platform/keyboard";
import { strings } from "@/texts/strings";
import { APPBAR_HEIGHT } from "@/theme/sizes";
import { type ActivationStep, ActivationSteps, createPayload, isAnswered, noAnswers, type StepProps } from "./answers";
import { ChannelsStep } from "./ChannelsStep";
import { ExperienceStep } from "./ExperienceStep";
import { ProductsStep } from "./ProductsStep";
import { SettingsStep } from "./SettingsStep";

const ActivationStepComponents: Record<ActivationStep, ComponentType<StepProps>> = {
  experience: ExperienceStep,
  channels: ChannelsStep,
  products: ProductsStep,
  settings: SettingsStep,
};

declare module "@/core/navigation" {
  interface Routes {
    ActivationDialog: undefined;
  }
}

/** The questionnaire of a new store. Its answers activate the store. */
export function ActivationDialogScreen({ navigation }: ScreenProps<"ActivationDialog">) {
  const { top, bottom } = useSafeAreaInsets();
  // Opens the list of stores above this screen, so that the answers are kept.
  const questionnaire = useQuestionnaire(() => navigation.navigate("Accounts", {}));
  const { step, isFull, control, canGoOn, isSending, goOn, goBack } = questionnaire;
  useBack(goBack);
  const Step = ActivationStepComponents[step];

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View style={styles.header}>
        <BackButton onPress={goBack} />
      </View>
      <FormScroll
        // The key resets the scroll position with each step.
        key={step}
        control={control}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
      >
        {isFull && (
          <CustomText type="caption1" color="secondaryText" style={styles.caption}>
            {strings.activationDialog[`${step}Step`]}
          </CustomText>
        )}
        <Step control={control} />
        <FilledButton
          text={strings.buttons.next}
          onPress={goOn}
          disabled={!canGoOn}
          fetching={isSending}
          containerStyle={styles.button}
        />
      </FormScroll>
      <KeyboardSpacer />
    </View>
  );
}

function useQuestionnaire(leave: () => void) {
  const dispatch = useAppDispatch();
  const [isFull] = useState(() => (device.country ?? "RU").toUpperCase() === "RU");
  const steps = isFull ? ActivationSteps : ActivationSteps.slice(-1);
  const [step, setStep] = useState<ActivationStep>(isFull ? "experience" : "settings");
  const [isSending, runOnce] = useRunOnce();
  const { control, handleSubmit } = useForm({ defaultValues: noAnswers });
  const { isDirty } = useFormState({ control });
  useLeaveQuestion(() => isDirty);
  const answers = { ...noAnswers, ...useWatch({ control }) };

  const goOn = handleSubmit((filled) => {
    const next = steps[steps.indexOf(step) + 1];
    if (next) {
      setStep(next);
      return;
    }
    keyboard.hide();
    runOnce(async () => {
      await dispatch(activateAccount(createPayload(filled, isFull)));
      navigate("HomeStack", { screen: "Home" });
    });
  });

  const goBack = () => {
    const former = steps[steps.indexOf(step) - 1];
    if (former) setStep(former);
    else leave();
  };

  return { step, isFull, control, canGoOn: isAnswered(step, answers), isSending, goOn: () => goOn(), goBack };
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { height: APPBAR_HEIGHT, flexDirection: "row" },
  content: { paddingTop: 8 },
  caption: { paddingHorizontal: 16, paddingBottom: 8 },
  button: { marginTop: 24 },
});
