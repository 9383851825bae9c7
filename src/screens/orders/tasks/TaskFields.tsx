import type { ReactNode } from "react";
import { type Control, type UseFormSetValue, useWatch } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { selectCurrentUser } from "@/core/session/credentials";
import { useTypeSelector } from "@/core/state";
import { usersSelector } from "@/data/dictionarySelectors";
import type { Order } from "@/data/orders/order";
import type { Task } from "@/data/orders/tasks";
import { PickerField } from "@/kit/fields/PickerField";
import { FormInput, FormSelectRow, FormSingleDatePicker, FormSingleTimePicker } from "@/kit/formControlsIndex";
import { WithDictionaries } from "@/kit/lists/WithDictionaries";
import { Chevron } from "@/kit/rows/Chevron";
import { Card, CustomText, NativeTouchable } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

export type TaskForm = Omit<Task, "id">;

interface TaskFieldsProps {
  form: { control: Control<TaskForm>; setValue: UseFormSetValue<TaskForm> };
  navigation: ScreenProps<"Task">["navigation"];
  isReadOnly: boolean;
  /** Shows the field for the task's order. */
  withOrder: boolean;
  /** Rendered below the order. */
  children?: ReactNode;
}

export function TaskFields({ form, navigation, isReadOnly, withOrder, children }: TaskFieldsProps) {
  const { control, setValue } = form;
  const users = useTypeSelector(usersSelector);
  const userId = useTypeSelector((state) => selectCurrentUser(state)?.id);
  const assigneeId = useWatch({ control, name: "assignee_id" });
  const isAssignable = !isReadOnly && userId !== undefined && assigneeId !== userId;

  return (
    <View style={styles.cards}>
      <Card>
        <FormInput
          name="title"
          control={control}
          placeholder={strings.titleLabel}
          required
          // Multiline only to wrap: Return closes the keyboard, and pasted line breaks become spaces.
          multiline
          submitBehavior="blurAndSubmit"
          onChangeText={(title) => (text) => title.onChange(text.replace(/\s*\n\s*/g, " "))}
          editable={!isReadOnly}
          maxLength={255}
        />
        <FormInput
          name="description"
          control={control}
          placeholder={strings.descriptionLabel}
          multiline
          editable={!isReadOnly}
        />
        <View style={styles.line}>
          <FormSingleDatePicker name="deadline_at" control={control} disabled={isReadOnly} />
          <FormSingleTimePicker name="deadline_at" control={control} disabled={isReadOnly} />
        </View>
      </Card>
      <Card>
        <WithDictionaries names={["users"]} isPadded>
          <FormSelectRow
            name="assignee_id"
            control={control}
            collection={users}
            placeholder={strings.doer}
            screenTitle={strings.doer}
            disabled={isReadOnly}
          />
        </WithDictionaries>
        <NativeTouchable
          onPress={() => userId !== undefined && setValue("assignee_id", userId)}
          disabled={!isAssignable}
          style={styles.link}
        >
          <CustomText color={isAssignable ? "link" : "secondaryText"}>{strings.buttons.assignMe}</CustomText>
        </NativeTouchable>
      </Card>
      {(withOrder || children) && (
        <Card>
          {withOrder && <TaskOrder form={form} navigation={navigation} isReadOnly={isReadOnly} />}
          {children}
        </Card>
      )}
    </View>
  );
}

function TaskOrder({ form, navigation, isReadOnly }: Pick<TaskFieldsProps, "form" | "navigation" | "isReadOnly">) {
  const { control, setValue } = form;
  const [orderId, order] = useWatch({ control, name: ["order_id", "order"] });

  const pick = ({ id, number }: Order) => {
    // A second tap would go back twice.
    if (navigation.isFocused()) return;
    setValue("order_id", id);
    setValue("order", { id, number });
    navigation.goBack();
  };

  return (
    <>
      <PickerField
        label={strings.order}
        value={orderId ? `№${order?.number ?? ""}` : undefined}
        placeholder={strings.notSelected}
        icon="chevron-right"
        disabled={isReadOnly}
        onPress={() => navigation.navigate("OrdersInTask", { fromTask: true, onOrderPress: pick })}
      />
      {!!orderId && (
        <NativeTouchable
          onPress={() => navigation.push("Order", { id: orderId, number: order?.number })}
          style={[styles.link, styles.line]}
        >
          <CustomText color="link">{strings.goToOrder}</CustomText>
          <Chevron />
        </NativeTouchable>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  cards: { paddingTop: 16 },
  line: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", alignItems: "center" },
  link: { minHeight: 44, justifyContent: "center" },
});
