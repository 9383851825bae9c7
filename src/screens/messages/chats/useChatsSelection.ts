import { useState } from "react";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { useBack } from "@/core/navigation/useBack";
import { useAppDispatch } from "@/core/state";
import type { Chat } from "@/data/messages/chat";
import { deleteChat, markMessagesAsReaded, markMessagesAsUnreaded } from "@/data/messages/chats";
import { Toast } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";

/** The chats selected in the list, and the actions for all of them. */
export function useChatsSelection(selectMode: boolean, setSelectMode: (isOn: boolean) => void) {
  const dispatch = useAppDispatch();
  const [selected, setSelected] = useState<Chat["id"][]>([]);
  const [isRunning, runOnce] = useRunOnce();
  if (!selectMode && selected.length > 0) setSelected([]);

  const end = () => setSelectMode(false);
  useBack(selectMode ? end : undefined);

  const toggle = (id: Chat["id"]) => {
    const others = selected.filter((other) => other !== id);
    const isMarked = others.length < selected.length;
    setSelected(isMarked ? others : [...selected, id]);
    if (isMarked && !others.length) end();
  };

  /** `change` returns the chats that could not be changed. */
  const changeAll = (change: () => Promise<Chat["id"][]>) => {
    if (!selected.length) return Toast.showError(strings.errors.noSelectedChats);
    runOnce(async () => {
      const left = await change().catch(() => undefined);
      end();
      if (!left) Toast.showError(strings.texts.failedDone);
      else if (left.length) Toast.showError(strings.errors.noMessagesInChat(left.join(", ")));
      else Toast.showSuccess(strings.texts.successDone);
    });
  };

  const markRead = () =>
    changeAll(async () => {
      await Promise.all(selected.map((id) => dispatch(markMessagesAsReaded(id))));
      return [];
    });
  const markUnread = () =>
    changeAll(async () => {
      const answers = await Promise.all(selected.map((id) => dispatch(markMessagesAsUnreaded(id))));
      return selected.filter((_, index) => !answers[index]?.result);
    });
  const deleteAll = () =>
    changeAll(async () => {
      await Promise.all(selected.map((id) => dispatch(deleteChat(id))));
      return [];
    });
  const askToDelete = () => {
    if (!selected.length) return Toast.showError(strings.errors.noSelectedChats);
    alert(strings.deleteSelectedDialogs, strings.canNotUndone, [
      { text: strings.buttons.cancel, style: "cancel" },
      { text: strings.buttons.delete, style: "destructive", onPress: deleteAll },
    ]);
  };

  return { selected, toggle, isRunning, markRead, markUnread, askToDelete };
}
