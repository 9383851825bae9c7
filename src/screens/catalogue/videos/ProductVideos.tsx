/*
 * Connects a product's video list and the sheet for a new link to the store. A confirmed deletion
 * in the list dispatches `deletePart`, and a URL from the sheet dispatches `addVideo` and then
 * shows a toast.
 */
import { useRef } from "react";
import { createRightSelector } from "@/core/session/rights";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { deletePart } from "@/data/catalogue/deletePart";
import type { Product, VideoLink } from "@/data/catalogue/product";
import { deleteVideoUrl } from "@/data/catalogue/productImages";
import { addVideo } from "@/data/catalogue/products";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { VideoLinkSheet } from "./VideoLinkSheet";
import { VideosList } from "./VideosList";

/** The videos of a product. Adding and deleting is saved at once, apart from the card's form. */
export function ProductVideos({ product, editMode }: { product: Product; editMode: boolean }) {
  const dispatch = useAppDispatch();
  // This right decides only whether the list offers adding. Deleting depends on `editMode`.
  const mayEdit = useTypeSelector(createRightSelector("products_info_editing"));
  const sheet = useRef<SheetHandle<undefined>>(null);
  const { id: product_id, video_links = [] } = product;
  // Runs only after `addVideo` is fulfilled, so a failed request shows no success message.
  const tell = () => Toast.showNormal(strings.successResponse);

  // VideosList gives DeleteVeil the same `videos/<id>` text as its `part`, so the two must be
  // changed together.
  const deleteVideo = (id: VideoLink["id"]) => () =>
    dispatch(deletePart(`videos/${id}`, deleteVideoUrl({ product_id, id })));

  return (
    <>
      <VideosList
        videoUrls={video_links}
        editable={editMode}
        deleteVideo={deleteVideo}
        addVideo={mayEdit ? () => sheet.current?.show() : undefined}
      />
      <VideoLinkSheet ref={sheet} onSubmit={(url) => dispatch(addVideo(product, url)).then(tell)} />
    </>
  );
}
