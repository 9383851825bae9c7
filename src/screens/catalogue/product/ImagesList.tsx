/*
 * Lists pictures in a row, where a press opens the gallery or, if `editable`, asks whether to
 * delete the picture. The component changes no data itself: deleting, adding and reordering go to
 * the caller's callbacks, and the new state comes back through `images` and `onTheirWay`. For both
 * tiles and gallery, `useLocalFiles` is asked first, so a picture uploaded from this phone is
 * shown from its local file before any address in the record is tried. The tile for adding and the
 * unfinished uploads form the header and can't be dragged as items.
 */
import { useRef } from "react";
import { StyleSheet } from "react-native";
import { useTypeSelector } from "@/core/state";
import type { ProductImage } from "@/data/catalogue/product";
import { AddTile, HorizontalList, useTileSize } from "@/kit/lists/HorizontalList";
import { GAP } from "@/kit/lists/Strip";
import type { GalleryHandle } from "@/kit/media/GalleryModal";
import type { PickedPicture } from "@/kit/media/getPicture";
import { GalleryModal, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { Image } from "@/platform/image";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { askYesOrNo } from "./askYesOrNo";
import { DeleteVeil } from "./DeleteSign";
import { type Uploads, UploadTiles } from "./UploadTiles";

/** A picture on the server, or one on the phone that isn't uploaded yet. */
type ShownImage = Partial<ProductImage> & Partial<PickedPicture>;

interface ImagesListProps<Item extends ShownImage> {
  /**
   * Generic, so that the callbacks hand back the caller's own type of picture, with or without an
   * id.
   */
  images: readonly Item[];
  /** A press deletes a picture, a long press drags it. */
  editable?: boolean;
  /** See `getPicture`. */
  addImage?: () => void;
  deleteImage?: (image: Item) => void;
  /**
   * Gets the whole list in its new order, not just the picture that was moved. Without this
   * callback a long press does nothing.
   */
  changePositions?: (images: Item[]) => void;
  /** Unfinished uploads. They are shown first, where the user sees them without scrolling. */
  onTheirWay?: Uploads;
}

/** A record's pictures as a horizontal list. */
export function ImagesList<Item extends ShownImage>({
  images,
  editable = false,
  addImage,
  deleteImage,
  changePositions,
  onTheirWay,
}: ImagesListProps<Item>) {
  const size = useTileSize();
  const tile = [styles.tile, { width: size, height: size }];
  const gallery = useRef<GalleryHandle>(null);
  const fileOf = useLocalFiles();

  // The deletion is handed over as a callback of the question, so a press alone removes nothing.
  const askToDelete = (image: Item) =>
    askYesOrNo(strings.deletingPhotoTitle, strings.deletingPhotoTitleAdditional, () => deleteImage?.(image));
  // The gallery gets one entry for each picture, in the list's order, so the index of the pressed
  // tile fits both. The fallback at the end keeps that true for a picture without any source. Here
  // the original is preferred, while a tile uses the medium size.
  const open = (initialIndex: number) =>
    gallery.current?.show({
      imageUris: images.map((image) => fileOf(image) ?? image.original_url ?? image.path ?? ""),
      initialIndex,
    });

  return (
    <>
      <HorizontalList
        data={images}
        keyExtractor={({ id, path }, index) => String(id ?? path ?? index)}
        header={
          addImage && (
            <>
              <AddTile onPress={addImage} label={spokenName(strings.buttons.add, strings.buttons.photo)}>
                <TarveloIcon name="camera" size={30} color={colors.primary} />
              </AddTile>
              {onTheirWay && <UploadTiles {...onTheirWay} style={[tile, styles.upload]} />}
            </>
          )
        }
        headerTiles={1 + (onTheirWay?.uploads.length ?? 0)}
        onDragEnd={({ data }) => changePositions?.(data)}
        renderItem={({ item, index, drag, isActive, movable }) => (
          <NativeTouchable
            onPress={() => (editable ? askToDelete(item) : open(index))}
            onLongPress={editable && changePositions ? drag : undefined}
            accessibilityLabel={spokenName(
              editable ? strings.buttons.delete : undefined,
              strings.buttons.photo,
              String(index + 1),
            )}
            {...(editable && changePositions && movable)}
            style={[tile, isActive && styles.dragged]}
          >
            <Image source={fileOf(item) ?? item.medium_url ?? item.path} style={styles.picture} contentFit="cover" />
            {editable && <DeleteVeil part={`images/${item.id}`} />}
          </NativeTouchable>
        )}
      />
      <GalleryModal ref={gallery} />
    </>
  );
}

/** Finds the local file of a picture that was uploaded from this phone: the server's smaller copy comes later. */
export function useLocalFiles() {
  // The component subscribes to the uploaded files once and gets a function to look up each
  // picture with. It gives undefined for a picture that has no local file, and the callers then
  // fall back with `??` to the server's address.
  const files = useTypeSelector(({ products }) => products.images);
  return ({ id }: ShownImage) => files.find((file) => file.id === id)?.medium_url;
}

const styles = StyleSheet.create({
  tile: { borderRadius: 8, overflow: "hidden", backgroundColor: colors.gray_7 },
  picture: { width: "100%", height: "100%" },
  dragged: { opacity: 0.8 },
  upload: { marginRight: GAP },
});
