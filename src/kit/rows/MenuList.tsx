/*
 * Turns a list of entries into menu buttons and leaves out the hidden ones.
 */
import type { TarveloIconName } from "../basics/TarveloIcon";
import { ListMenuButton } from "./ListMenuButton";

interface Entry {
  /**
   * Also the React key, so titles must differ within one menu.
   */
  title: string;
  icon: TarveloIconName;
  onPress: () => void;
  isHidden?: boolean;
}

/** A menu that fills a screen. */
export const MenuList = ({ entries }: { entries: Entry[] }) =>
  entries.map(
    ({ title, icon, onPress, isHidden }, index) =>
      !isHidden && (
        <ListMenuButton
          key={title}
          title={title}
          onPress={onPress}
          iconName={icon}
          iconSize={24}
          withBottomBorder={index < entries.length - 1}
        />
      ),
  );
