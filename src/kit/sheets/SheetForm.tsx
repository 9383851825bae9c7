import type { ReactNode } from "react";
import { strings } from "@/texts/strings";
import { Lockable } from "../basics/Lockable";
import { SheetButtons } from "./SheetButtons";
import type { useSheetForm } from "./useSheetForm";

interface SheetFormProps {
  form: Pick<ReturnType<typeof useSheetForm>, "accept" | "isSaving">;
  acceptText?: string;
  closeModal: () => void;
  children: ReactNode;
}

/** The fields of a sheet that saves, with its buttons. They are locked during a save: the sheet closes after it. */
export const SheetForm = ({ form, acceptText = strings.buttons.save, closeModal, children }: SheetFormProps) => (
  <>
    <Lockable isLocked={form.isSaving}>{children}</Lockable>
    <SheetButtons
      cancel={{ text: strings.buttons.cancel, onPress: closeModal }}
      accept={{ text: acceptText, onPress: form.accept, fetching: form.isSaving }}
    />
  </>
);
