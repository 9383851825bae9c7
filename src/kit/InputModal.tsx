import { useForm } from "react-hook-form";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { FilledButton } from "./FilledButton";
import { FormInput } from "./FormInput";
import { type InSheet, withAnimation } from "./withAnimation";

export interface InputModalData {
  /** What the field holds at first. */
  inputValue?: string;
  labelText?: string;
  acceptButtonText?: string;
  /** Gets the text, empty or not, and `meta` as it was given. */
  onSubmit: (text: string, meta: never) => void;
  meta?: unknown;
  acceptWithoutClose?: boolean;
}

/** Asks for one text. */
function Input({ data, closeModal }: InSheet<InputModalData>) {
  const {
    inputValue = "",
    labelText,
    acceptButtonText = strings.buttons.save,
    onSubmit,
    meta,
    acceptWithoutClose,
  } = data;
  const { control, handleSubmit } = useForm({ defaultValues: { input: inputValue } });
  const { width } = useWindowDimensions();
  const size = { width: width * 0.43 };

  const accept = handleSubmit(({ input }) => {
    onSubmit(input, meta as never);
    if (!acceptWithoutClose) closeModal();
  });

  return (
    <>
      <FormInput
        name="input"
        control={control}
        placeholder={labelText}
        autoFocus
        onSubmitEditing={() => accept()}
        // The keyboard closes with the sheet.
        submitBehavior="submit"
      />
      <View style={styles.buttons}>
        <FilledButton
          text={strings.buttons.cancel}
          onPress={closeModal}
          buttonStyle={[size, styles.cancel]}
          textStyle={{ color: colors.text }}
        />
        <FilledButton text={acceptButtonText} onPress={() => accept()} buttonStyle={size} />
      </View>
    </>
  );
}

export const InputModal = withAnimation(Input);

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", justifyContent: "space-between", paddingTop: 8 },
  cancel: { backgroundColor: colors.filledButtonDisabled },
});
