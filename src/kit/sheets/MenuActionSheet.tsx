import { useEffect, useRef, useState } from "react";
import { strings } from "@/texts/strings";
import type { TarveloIconName } from "../basics/TarveloIcon";
import { SheetCloseButton } from "./SheetCloseButton";
import { SheetRow } from "./SheetRow";
import { type InSheet, type SheetHandle, withAnimation } from "./withAnimation";

export interface MenuOption {
  text: string;
  /** `isOpen` tells whether the menu is still open: a user who has closed it no longer waits for the result. */
  callback: (isOpen: () => boolean) => unknown;
  icon?: TarveloIconName;
  /** A messaging channel: its logo replaces the icon. */
  channel?: string;
  color?: string;
  isHidden?: boolean;
  /** Shows a spinner and keeps the sheet open until the command has ended. */
  withLoading?: boolean;
}

type MenuData = { options: MenuOption[] } | undefined;

export type MenuActionSheetHandle = SheetHandle<MenuData>;

/** The sheet's content: a row for each command. */
function Commands({ data, closeModal, isClosing }: InSheet<MenuData>) {
  const [running, setRunning] = useState<MenuOption>();
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = !isClosing;
  }, [isClosing]);

  async function run(option: MenuOption) {
    const { callback, withLoading } = option;
    if (withLoading) {
      if (running) return;
      setRunning(option);
      await settle(() => callback(() => isOpen.current));
      setRunning(undefined);
    } else {
      callback(() => isOpen.current);
    }
    closeModal();
  }

  return (
    <>
      {data?.options.map(
        (option, index) =>
          !option.isHidden && (
            <SheetRow
              // biome-ignore lint/suspicious/noArrayIndexKey: two commands may read alike
              key={index}
              text={option.text}
              icon={option.icon}
              channel={option.channel}
              color={option.color}
              isLoading={option === running}
              onPress={() => run(option)}
            />
          ),
      )}
      <SheetCloseButton onPress={closeModal} />
    </>
  );
}

export const MenuActionSheet = withAnimation(Commands, strings.spoken.menu);

/** Ignores a failure: the command itself tells the user. */
async function settle(command: () => unknown) {
  try {
    await command();
  } catch {}
}
