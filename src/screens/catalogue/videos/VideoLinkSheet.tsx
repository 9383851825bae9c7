/*
 * Builds the sheet that takes one video URL. `withAnimation` wraps the plain form, and SheetEntry
 * holds the typed value and hands it to `onSubmit`.
 */
import { FormInput } from "@/kit/formControlsIndex";
import { SheetEntry } from "@/kit/sheets/SheetEntry";
import { type InSheet, withAnimation } from "@/kit/sheets/withAnimation";
import { strings } from "@/texts/strings";

interface LinkProps extends InSheet {
  /**
   * Must return the promise of the saving, since the sheet has nothing else to wait for.
   */
  onSubmit: (url: string) => Promise<unknown>;
}

/** Asks for the URL of a video. The sheet stays open until that is saved. */
const Link = ({ closeModal, onSubmit }: LinkProps) => (
  <SheetEntry value="" onSave={onSubmit} acceptText={strings.buttons.add} closeModal={closeModal}>
    {(field) => (
      <FormInput
        {...field}
        placeholder={strings.videoLinks.addVideoLabel}
        required
        keyboardType="url"
        autoCapitalize="none"
      />
    )}
  </SheetEntry>
);

export const VideoLinkSheet = withAnimation(Link, strings.buttons.video);
