import { useWatch } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { whenInSight } from "@/core/navigation/whenInSight";
import { createRightSelector } from "@/core/session/rights";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { removeTask, type Task, updateTask } from "@/data/orders/tasks";
import { ButtonPair } from "@/kit/basics/ButtonPair";
import { RecordForm } from "@/kit/record/RecordForm";
import { useRecordForm } from "@/kit/record/useRecordForm";
import { CustomText, Toast } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";
import { TaskFields, type TaskForm } from "./TaskFields";
import { useTaskStatus } from "./useTaskStatus";

interface ExistingTaskProps {
  task: Task;
  navigation: ScreenProps<"Task">["navigation"];
  taskChanged?: () => void;
}

export function ExistingTask({ task, navigation, taskChanged }: ExistingTaskProps) {
  const dispatch = useAppDispatch();
  const mayEdit = useTypeSelector(createRightSelector("orders_info_editing"));
  const [isDeleting, runOnce] = useRunOnce();

  const form = useRecordForm(formOf(task), {
    // Only the changed fields: a colleague may have changed others.
    send: (changes) => dispatch(updateTask({ id: task.id, data: changes as Partial<Task> })),
    onSaved: taskChanged,
  });
  useHeaderParams(navigation, { title: task.title, acceptFunction: mayEdit ? form.save : null });

  const { control, setValue } = form;
  const [complete, deadline_at] = useWatch({ control, name: ["complete", "deadline_at"] });
  const status = useTaskStatus({ complete, deadline_at });

  const remove = async () => {
    await dispatch(removeTask(task.id));
    whenInSight(navigation, () => {
      form.drop();
      navigation.goBack();
    });
    Toast.showSuccess(strings.texts.successDone);
  };
  const askToDelete = () =>
    alert(strings.deleteTask, strings.canNotUndone, [
      { text: strings.buttons.cancel, style: "cancel" },
      { text: strings.buttons.delete, style: "destructive", onPress: () => runOnce(remove) },
    ]);

  return (
    <RecordForm form={{ ...form, isSaving: form.isSaving || isDeleting }}>
      <TaskFields form={form} navigation={navigation} isReadOnly={!mayEdit} withOrder>
        <View style={styles.status}>
          <CustomText color="secondaryText">{strings.tasksFilters.status}</CustomText>
          <CustomText color={status.color}>{status.text}</CustomText>
        </View>
      </TaskFields>
      {mayEdit && (
        <ButtonPair
          cancel={{ text: strings.buttons.delete, onPress: askToDelete, disabled: isDeleting }}
          accept={{
            text: complete ? strings.buttons.return : strings.buttons.complete,
            onPress: () => setValue("complete", !complete),
            isOutlined: complete,
          }}
          style={styles.buttons}
        />
      )}
    </RecordForm>
  );
}

const formOf = ({ title, description, deadline_at, complete, assignee_id, order_id, order }: Task): TaskForm => ({
  title,
  description,
  deadline_at,
  complete,
  assignee_id,
  order_id,
  order,
});

const styles = StyleSheet.create({
  status: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", gap: 12, paddingVertical: 12 },
  buttons: { paddingHorizontal: 16 },
});
