import { type ComponentType, useState } from "react";
import { useForm, useWatch } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { activateAccount } from "@/core/accountRequests";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { navigate } from "@/core/navigation";
import { useAppDispatch } from "@/core/state";
import { KeyboardSpacer } from "@/kit/fields/KeyboardSpacer";
import { FormScroll } from "@/kit/forms/FormScroll";
import { CustomText, FilledButton } from "@/kit/uiKitIndex";
import { device } from "@/platform/device";
import { keyboard } from "@/platform/keyboard";
import { strings } from "@/texts/strings";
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

/** Asks a new store what it sells and where, then opens it for work. */
export function ActivationDialogScreen() {
  const { top, bottom } = useSafeAreaInsets();
  const { step, isFull, control, canGoOn, isSending, goOn } = useQuestionnaire();
  const Step = ActivationStepComponents[step];

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <FormScroll
        // Each step begins at its top.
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

function useQuestionnaire() {
  const dispatch = useAppDispatch();
  const [isFull] = useState(() => (device.country ?? "RU").toUpperCase() === "RU");
  const [step, setStep] = useState<ActivationStep>(isFull ? "experience" : "settings");
  const [isSending, runOnce] = useRunOnce();
  const { control, handleSubmit } = useForm({ defaultValues: noAnswers });
  const answers = { ...noAnswers, ...useWatch({ control }) };

  const goOn = handleSubmit((filled) => {
    const next = ActivationSteps[ActivationSteps.indexOf(step) + 1];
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

  return { step, isFull, control, canGoOn: isAnswered(step, answers), isSending, goOn: () => goOn() };
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingTop: 24 },
  caption: { paddingHorizontal: 16, paddingBottom: 8 },
  button: { marginTop: 24 },
});
