import { type ComponentProps, useRef, useState } from "react";
import { StyleSheet } from "react-native";
import { Lockable } from "@/kit/basics/Lockable";
import { useFreshRows } from "@/kit/lists/useFreshRows";
import type { useLoad } from "@/kit/lists/useLoad";
import { InputModal } from "@/kit/sharedComponentsIndex";
import type { InputModalData } from "@/kit/sheets/InputModal";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { askForBoth, type Creation } from "./askForBoth";
import { ItemRow } from "./ItemRow";
import { ListHeader } from "./ListHeader";
import { NamedList } from "./NamedList";
import type { Named, useChosen } from "./useChosen";

interface PartsListProps
  extends Pick<ComponentProps<typeof NamedList>, "rows" | "isBusy">,
    Pick<ComponentProps<typeof ListHeader>, "goToChooseValue" | "unselectEntity">,
    Omit<ComponentProps<typeof ItemRow>, "item" | "isSelected" | "isLastTouched" | "isExternal"> {
  list: ReturnType<typeof useLoad>;
  chosen: ReturnType<typeof useChosen>;
  /** The choice is being saved. */
  isSaving: boolean;
  isExternal?: (item: Named) => boolean;
  creation: Creation;
}

/** The options or properties of a product, above all those of the store. */
export function PartsList({
  rows,
  list,
  isBusy,
  isSaving,
  goToChooseValue,
  unselectEntity,
  chosen,
  isExternal,
  creation,
  ...row
}: PartsListProps) {
  const { accessProductEdit } = row;
  const [searchText, setSearchText] = useState("");
  const sheet = useRef<SheetHandle<InputModalData>>(null);
  useFreshRows(list.refreshQuietly);
  const add = () => askForBoth((data) => sheet.current?.show(data), creation);

  return (
    <Lockable isLocked={isSaving} style={styles.screen}>
      <NamedList
        rows={rows}
        searchText={searchText}
        list={list}
        isBusy={isBusy || isSaving}
        add={accessProductEdit ? add : undefined}
        header={
          <ListHeader
            currentEntities={chosen.entities}
            currentValues={chosen.values}
            accessProductEdit={accessProductEdit}
            searchText={searchText}
            syncSearchText={setSearchText}
            goToChooseValue={goToChooseValue}
            unselectEntity={unselectEntity}
          />
        }
        renderItem={(item) => (
          <ItemRow
            {...row}
            item={item}
            isSelected={chosen.entities.some(({ id }) => id === item.id)}
            isLastTouched={chosen.lastTouched === item.id}
            isExternal={isExternal?.(item)}
          />
        )}
      >
        <InputModal ref={sheet} />
      </NamedList>
    </Lockable>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
