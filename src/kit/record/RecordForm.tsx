/*
 * Lays out a form and hands part of it to the inputs inside through a context, so that screens
 * needn't pass it to each one. The list of open fields decides the mode: with at least one, the
 * buttons appear and toasts move to the top. Locking reaches the children through `Lockable`,
 * separately from the context.
 */
import { type ComponentProps, createContext } from "react";
import type { FieldValues } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { useToastsAtTop } from "@/core/notices/useToastsAtTop";
import { strings } from "@/texts/strings";
import { ActivityIndicatorCustom } from "../basics/ActivityIndicatorCustom";
import { Lockable } from "../basics/Lockable";
import { KeyboardButtons } from "../fields/KeyboardButtons";
import { FormScroll, TOAST_HEIGHT } from "../forms/FormScroll";
import { FormNotice } from "./FormNotice";
import type { useNewRecordForm } from "./useNewRecordForm";
import type { useRecordForm } from "./useRecordForm";

/**
 * Accepts the result of either hook. What only `useNewRecordForm` returns is optional here, hence
 * the defaults for `isLocked` and `isUncertain` below.
 */
type UsedForm<Values extends FieldValues> = ReturnType<typeof useRecordForm<Values, unknown>> &
  Partial<ReturnType<typeof useNewRecordForm<Values, { id: number }>>>;

/**
 * `control` is left out because it comes from `form`; a second one could tie the scroll view to
 * another form.
 */
interface RecordFormProps<Values extends FieldValues> extends Omit<ComponentProps<typeof FormScroll>, "control"> {
  form: UsedForm<Values>;
  /** The reason why the fields can't be changed. */
  notice?: string;
}

/** A screen's form: a scroll view and, while single fields are open, the buttons "Save" and "Cancel" below it. */
export function RecordForm<Values extends FieldValues>({
  form,
  notice,
  children,
  contentContainerStyle,
  ...props
}: RecordFormProps<Values>) {
  const { control, isSaving, isLocked = false, isUncertain = false, openFields, open, save, cancel } = form;
  const isEditing = openFields.length > 0;
  useToastsAtTop(isEditing);

  // Saving shows in one place at a time: as the indicator at the top while no field is open,
  // otherwise as disabled buttons. A given `notice` takes precedence over the text for an
  // uncertain save. The cast is needed because a context has one fixed type, while `Values`
  // differs from form to form.
  return (
    <RecordFormContext value={{ control, openFields, open, save } as unknown as RecordFormInside}>
      <View style={styles.screen}>
        <ActivityIndicatorCustom fetching={isSaving && !isEditing} />
        {(notice || isUncertain) && <FormNotice text={notice ?? strings.saving.mayExist} />}
        <FormScroll control={control} {...props} contentContainerStyle={[styles.content, contentContainerStyle]}>
          <Lockable isLocked={isLocked}>{children}</Lockable>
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

/** Gives a card's inputs access to their form. */
export const RecordFormContext = createContext<RecordFormInside | undefined>(undefined);

/**
 * The bottom padding keeps space of a toast's height below the last field. A caller's
 * `contentContainerStyle` comes later in the array and can override it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingBottom: TOAST_HEIGHT },
});
