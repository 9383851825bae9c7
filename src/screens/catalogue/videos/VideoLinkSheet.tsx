import { FormInput } from "@/kit/formControlsIndex";
import { SheetButtons } from "@/kit/sheets/SheetButtons";
import { useSheetForm } from "@/kit/sheets/useSheetForm";
import { type InSheet, withAnimation } from "@/kit/sheets/withAnimation";
import { strings } from "@/texts/strings";

interface LinkProps extends InSheet {
  onSubmit: (url: string) => Promise<unknown>;
}

/** Asks for the address of a video, and stays until the store has it. */
function Link({ closeModal, onSubmit }: LinkProps) {
  const form = useSheetForm({ url: "" }, { closeModal, report: ({ url }) => onSubmit(url) });
  return (
    <>
      <FormInput
        name="url"
        control={form.control}
        placeholder={strings.videoLinks.addVideoLabel}
        required
        autoFocus
        keyboardType="url"
        autoCapitalize="none"
        onSubmitEditing={form.accept}
        submitBehavior="submit"
      />
      <SheetButtons
        cancel={{ text: strings.buttons.cancel, onPress: closeModal }}
        accept={{ text: strings.buttons.add, onPress: form.accept, fetching: form.isSaving }}
      />
    </>
  );
}

export const VideoLinkSheet = withAnimation(Link, strings.buttons.video);
