import { useEffect, useRef, useState } from "react";
import { strings } from "@/texts/strings";
import type { TarveloIconName } from "../basics/TarveloIcon";
import { SheetCloseButton } from "./SheetCloseButton";
import { SheetRow } from "./SheetRow";
import { type InSheet, type SheetHandle, withAnimation } from "./withAnimation";

export interface MenuOption {
  text: string;
  /** Can ask whether the menu is still open: who has closed it waits for nothing more. */
  callback: (isOpen: () => boolean) => unknown;
  icon?: TarveloIconName;
  /** A messaging channel, whose logo stands in for the icon. */
  channel?: string;
  color?: string;
  isHidden?: boolean;
  /** The sheet shows a spinner and stays until the command has ended. */
  withLoading?: boolean;
}

type MenuData = { options: MenuOption[] } | undefined;

export type MenuActionSheetHandle = SheetHandle<MenuData>;

/** Commands to choose from. */
function Commands({ data, closeModal, isClosing }: InSheet<MenuData>) {
  const [isLoading, setLoading] = useState(false);
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = !isClosing;
  }, [isClosing]);

  async function run({ callback, withLoading }: MenuOption) {
    if (withLoading) {
      if (isLoading) return;
      setLoading(true);
      await settle(() => callback(() => isOpen.current));
      setLoading(false);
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
              isLoading={isLoading && option.withLoading}
              onPress={() => run(option)}
            />
          ),
      )}
      <SheetCloseButton onPress={closeModal} />
    </>
  );
}

export const MenuActionSheet = withAnimation(Commands, strings.spoken.menu);

/** A command that fails says so itself. */
async function settle(command: () => unknown) {
  try {
    await command();
  } catch {}
}
