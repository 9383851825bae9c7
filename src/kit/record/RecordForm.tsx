import { type ComponentProps, createContext } from "react";
import type { FieldValues } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { useToastsAtTop } from "@/core/notices/useToastsAtTop";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { ActivityIndicatorCustom } from "../basics/ActivityIndicatorCustom";
import { CustomText } from "../basics/CustomText";
import { KeyboardButtons } from "../fields/KeyboardButtons";
import { FormScroll, TOAST_HEIGHT } from "../forms/FormScroll";
import type { useNewRecordForm } from "./useNewRecordForm";
import type { useRecordForm } from "./useRecordForm";

type UsedForm<Values extends FieldValues> = ReturnType<typeof useRecordForm<Values, unknown>> &
  Partial<ReturnType<typeof useNewRecordForm<Values, { id: unknown }>>>;

interface RecordFormProps<Values extends FieldValues> extends Omit<ComponentProps<typeof FormScroll>, "control"> {
  form: UsedForm<Values>;
}

/** A screen's form: scrolled content, and under it "Save" and "Cancel" while fields are open for typing. */
export function RecordForm<Values extends FieldValues>({
  form,
  children,
  contentContainerStyle,
  ...props
}: RecordFormProps<Values>) {
  const { control, isSaving, isLocked = false, isUncertain = false, openFields, open, save, cancel } = form;
  const isEditing = openFields.length > 0;
  useToastsAtTop(isEditing);

  return (
    <RecordFormContext value={{ control, openFields, open, save } as unknown as RecordFormInside}>
      <View style={styles.screen}>
        <ActivityIndicatorCustom fetching={isSaving && !isEditing} />
        {/* Above the fields, wherever these are scrolled to: it says why they can't be changed. */}
        {isUncertain && (
          <CustomText aria-live="polite" style={styles.notice}>
            {strings.saving.mayExist}
          </CustomText>
        )}
        <FormScroll control={control} {...props} contentContainerStyle={[styles.content, contentContainerStyle]}>
          <View pointerEvents={isLocked ? "none" : "auto"} {...{ inert: isLocked }} style={isLocked && styles.locked}>
            {children}
          </View>
        </FormScroll>
        <KeyboardButtons
          acceptFunction={save}
          cancelFunction={cancel}
          hideButtons={!isEditing}
          disabled={isEditing && isSaving}
        />
      </View>
    </RecordFormContext>
  );
}

type RecordFormInside = Pick<UsedForm<FieldValues>, "control" | "openFields" | "open" | "save">;

/** For the inputs of a card to find their form. */
export const RecordFormContext = createContext<RecordFormInside | undefined>(undefined);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingBottom: TOAST_HEIGHT },
  notice: {
    margin: 16,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.danger,
    backgroundColor: colors.screenBackground,
  },
  locked: { opacity: 0.5 },
});
