import { useVisibleActionButtonByScrolling } from "@/core/hooks/useVisibleActionButtonByScrolling";
import type { ScreenProps } from "@/core/navigation";
import { createRightSelector } from "@/core/session/rights";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { FiltersNames, resetFilter } from "@/data/filters/filters";
import { hasFilters } from "@/data/lists/hasFilters";
import { tasksList } from "@/data/orders/tasks";
import { SearchableList } from "@/kit/lists/SearchableList";
import { useSearchableList } from "@/kit/lists/useSearchableList";
import { ActionButton, FiltersRow } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";
import tasksPicture from "../../../../assets/empty-list/tasks.png";
import { TaskRow } from "./TaskRow";
import { TasksTypes } from "./TasksTypes";

declare module "@/core/navigation" {
  interface Routes {
    Tasks: undefined;
  }
}

export function TasksScreen({ navigation }: ScreenProps<"Tasks">) {
  const dispatch = useAppDispatch();
  const list = useSearchableList(tasksList);
  const filter = useTypeSelector(tasksList.filter);
  const mayCreate = useTypeSelector(createRightSelector("orders_info_editing"));
  const [isButtonVisible, onScroll] = useVisibleActionButtonByScrolling();

  return (
    <SearchableList
      list={list}
      renderItem={(task) => <TaskRow task={task} />}
      onScroll={onScroll}
      filtersRow={
        <FiltersRow
          filtersClick={() => navigation.navigate("TasksFilters", {})}
          // Not for the type, which the filters row shows itself.
          hasFilters={hasFilters(filter, ["params", "type"])}
          rightComponent={<TasksTypes />}
        />
      }
      empty={{
        image: tasksPicture,
        text: strings.emptyTasksListMain,
        secondaryText: strings.emptyTasksListDesc,
        hasFilters: hasFilters(filter),
        removeFilters: () => dispatch(resetFilter(FiltersNames.Tasks)),
      }}
    >
      {isButtonVisible && mayCreate && !list.noAccess && !list.searchMode && (
        <ActionButton
          label={strings.newUserTask}
          onPress={() => navigation.navigate("Task", { title: strings.newUserTask, order_id: null })}
        />
      )}
    </SearchableList>
  );
}
