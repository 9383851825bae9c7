import { useRef } from "react";
import { type TextInput, View } from "react-native";
import { phoneInternationalMask } from "@/kit/fields/inputMasks";
import { FormInput } from "@/kit/formControlsIndex";
import { CustomText } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import type { StepProps } from "./answers";
import { stepStyles } from "./stepStyles";

const texts = strings.activationDialog;

const withNextKey = { returnKeyType: "next", enablesReturnKeyAutomatically: true, submitBehavior: "submit" } as const;

export function SettingsStep({ control }: StepProps) {
  const person = useRef<TextInput>(null);
  const phone = useRef<TextInput>(null);
  return (
    <>
      <CustomText type="h3" accessibilityRole="header" style={stepStyles.title}>
        {texts.settings}
      </CustomText>
      <View style={[stepStyles.card, stepStyles.fields]}>
        <FormInput
          {...withNextKey}
          name="title"
          control={control}
          placeholder={texts.title.label}
          required
          validateRules={{ required: texts.title.errors.required }}
          autoFocus
          autoCorrect={false}
          onSubmitEditing={() => person.current?.focus()}
        />
        <FormInput
          {...withNextKey}
          name="contact_person"
          control={control}
          placeholder={texts.contactPerson.label}
          required
          validateRules={{ required: texts.contactPerson.errors.required }}
          inputRef={person}
          autoCorrect={false}
          autoComplete="name"
          onSubmitEditing={() => phone.current?.focus()}
        />
        <FormInput
          name="contact_phone"
          control={control}
          placeholder={texts.contactPhone.label}
          required
          validateRules={{ required: texts.contactPhone.errors.required }}
          inputRef={phone}
          createMask={phoneInternationalMask}
          onChangeText={(field) => (_text, digits) => field.onChange(digits)}
          keyboardType="phone-pad"
          autoCorrect={false}
          autoComplete="tel"
        />
      </View>
    </>
  );
}
