/*
 * Shows a question's label above a card of radio buttons, with any extra content under them in the
 * same card. The options are the question's own texts, listed by optionsOf, and the form field
 * gets the key of the pressed one, never its visible label. The row whose key equals the field's
 * value is the ticked one.
 */
import type { ReactNode } from "react";
import { View } from "react-native";
import { type InForm, useFormField } from "@/kit/forms/useFormField";
import { CustomText, RadioButtonLine } from "@/kit/uiKitIndex";
import { type Answers, optionsOf } from "./answers";
import { stepStyles } from "./stepStyles";

interface Props extends InForm<Answers, "experience" | "product_range"> {
  /**
   * The label is the heading. optionsOf drops that key, so no option can be called "label".
   */
  question: { label: string } & Record<string, string>;
  /** Shown below the options. */
  children?: ReactNode;
}

/** A question with one answer. */
export function SingleChoice({ question, children, ...field }: Props) {
  const { value, onChange } = useFormField(field).field;
  return (
    <>
      <CustomText type="h4" style={stepStyles.question}>
        {question.label}
      </CustomText>
      <View style={stepStyles.card}>
        <View accessibilityRole="radiogroup" accessibilityLabel={question.label}>
          {optionsOf(question).map(({ id, label }) => (
            <RadioButtonLine key={id} label={label} value={id === value} onChange={() => onChange(id)} />
          ))}
        </View>
        {children}
      </View>
    </>
  );
}
