/*
 * Lays out videos as tiles of one width, with an optional tile for adding in front. While the list
 * is editable, a press asks a yes-or-no question and only then reaches `deleteVideo`; otherwise
 * the tile gets no handler and plays its video.
 */
import type { VideoLink } from "@/data/catalogue/product";
import { AddTile, HorizontalList } from "@/kit/lists/HorizontalList";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { askYesOrNo } from "../product/askYesOrNo";
import { DeleteVeil } from "../product/DeleteSign";
import { SvgComponent } from "./SvgComponent";
import { useVideoWidth, YoutubeAttachment } from "./YoutubeAttachment";

interface VideosListProps {
  videoUrls: readonly VideoLink[];
  /** A press deletes a video instead of playing it. */
  editable: boolean;
  /**
   * The first call only binds the id. The function it returns does the deleting, and is what the
   * question receives as its action.
   */
  deleteVideo: (id: VideoLink["id"]) => () => void;
  /**
   * Without it the list has no tile for adding.
   */
  addVideo?: () => void;
}

/** A record's videos as a horizontal list. */
export function VideosList({ videoUrls, editable, deleteVideo, addVideo }: VideosListProps) {
  const { buttons, videoLinks } = strings;
  const askToDelete = (id: VideoLink["id"]) => () =>
    askYesOrNo(videoLinks.deletingVideoTitle, videoLinks.deletingVideoAdditional, deleteVideo(id));

  // YoutubeAttachment takes its own width from `useVideoWidth` too, so the list and its tiles
  // agree. Spoken numbers start at 1: the tile with index 0 is read as video 1.
  return (
    <HorizontalList
      data={videoUrls}
      tileWidth={useVideoWidth()}
      header={
        addVideo && (
          <AddTile onPress={addVideo} label={spokenName(buttons.add, buttons.video)}>
            <SvgComponent />
          </AddTile>
        )
      }
      renderItem={({ item: { id, url }, index }) => (
        <YoutubeAttachment
          videoUrl={url}
          label={spokenName(editable ? buttons.delete : undefined, buttons.video, String(index + 1))}
          onPress={editable ? askToDelete(id) : undefined}
        >
          {editable && <DeleteVeil part={`videos/${id}`} />}
        </YoutubeAttachment>
      )}
    />
  );
}
