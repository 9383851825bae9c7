/*
 * Draws the options of a shared action sheet as rows, with a close button below them. The data
 * given to `show` arrives as `data`; a pressed row hands its index and text to the callback and
 * then closes the sheet. The close button skips the callback.
 */
import { strings } from "@/texts/strings";
import type { ActionSheetData } from "./ActionSheet";
import { SheetCloseButton } from "./SheetCloseButton";
import { SheetRow } from "./SheetRow";
import { type InSheet, withAnimation } from "./withAnimation";

/** The sheet's content: a row for each text. */
function Choices({ data, closeModal }: InSheet<ActionSheetData>) {
  const { options = [], chosen, callback } = data;
  // The callback runs first and isn't awaited, so it may itself show another sheet before this one
  // closes.
  const choose = (index: number, text: string) => {
    callback?.(index, text);
    closeModal();
  };
  // `chosen` is compared with undefined, not tested for truth: 0 marks the first row, while no
  // value at all makes the rows plain buttons.
  return (
    <>
      {options.map((text, index) => (
        <SheetRow
          // biome-ignore lint/suspicious/noArrayIndexKey: two choices may read alike
          key={index}
          text={text}
          isChosen={chosen === undefined ? undefined : chosen === index}
          onPress={() => choose(index, text)}
        />
      ))}
      <SheetCloseButton onPress={closeModal} />
    </>
  );
}

export const ActionSheetComponent = withAnimation(Choices, ({ data }) => data.name ?? strings.spoken.menu, {
  isShared: true,
});
