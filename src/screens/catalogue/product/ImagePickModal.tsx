/*
 * Shows a product's pictures as a grid of checkboxes and reports the ids that are ticked. The
 * choice lives in local state: it starts as `data`, a press toggles an id, and a finished upload
 * adds its new ids, so fresh pictures are chosen at once. The caller learns of the choice through
 * `onSubmit` when the user saves. Cancelling drops the choice, but not the pictures uploaded
 * meanwhile, since `uploadImage` has run by then.
 */
import { useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { useToastsAtTop } from "@/core/notices/useToastsAtTop";
import { useAppDispatch } from "@/core/state";
import type { ProductImage } from "@/data/catalogue/product";
import { getPicture, type PickedPicture } from "@/kit/media/getPicture";
import { SheetButtons } from "@/kit/sheets/SheetButtons";
import { type InSheet, withAnimation } from "@/kit/sheets/withAnimation";
import { CheckBox, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { Image } from "@/platform/image";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { useLocalFiles } from "./ImagesList";
import { type Uploads, UploadTiles } from "./UploadTiles";

interface ImagePickProps extends InSheet<ProductImage["id"][]>, Uploads {
  /** All pictures of the product. */
  images: readonly ProductImage[];
  /** Returns the images whose upload succeeded. */
  uploadImage: (pictures: PickedPicture[]) => Promise<readonly ProductImage[]>;
  onSubmit: (choice: { image_ids: ProductImage["id"][] }) => void;
}

/** Lets the user choose the pictures of a variant among those of its product. `data` are the ids chosen so far. */
function ImagePick({ data, closeModal, images, uploadImage, onSubmit, ...onTheirWay }: ImagePickProps) {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  // Kept in the order of choosing. With [4, 7], a press on 4 leaves [7], and a second press gives
  // [7, 4].
  const [image_ids, setIds] = useState(data);
  // A count and not a flag, because a second upload may start before the first ends: it then goes
  // 1, 2, 1, 0, and "Save" stays disabled until 0.
  const [isAwaiting, setAwaiting] = useState(0);
  const fileOf = useLocalFiles();
  // At the bottom, the toast about an upload would cover "Save".
  useToastsAtTop();
  // Fits three tiles in a row and leaves 32 over. At a width of 400 a tile is 120 and its margin
  // (40 - 32) / 6 = 1.33, so three take 3 * 122.67 = 368. At 320 the margin is 0.
  const place = { width: width * 0.3, height: width * 0.3, margin: (width * 0.1 - 32) / 6 };

  const toggle = (id: ProductImage["id"]) =>
    setIds((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]));

  const add = async (pictures: PickedPicture[]) => {
    setAwaiting((now) => now + 1);
    const created = await uploadImage(pictures);
    setAwaiting((now) => now - 1);
    // Works on the newest ids, so that what the user ticked during the upload isn't lost. A
    // picture that failed isn't in `created` and adds nothing.
    setIds((ids) => [...ids, ...created.map(({ id }) => id)]);
  };

  return (
    <>
      <View style={styles.grid}>
        <NativeTouchable
          onPress={() => dispatch(getPicture(add))}
          accessibilityLabel={spokenName(strings.buttons.add, strings.buttons.photo)}
          style={[styles.tile, styles.add, place]}
        >
          <TarveloIcon name="camera" size={30} color={colors.primary} />
        </NativeTouchable>
        <UploadTiles {...onTheirWay} style={[styles.tile, place]} />
        {[...images].reverse().map((image, index) => {
          // The grid is reversed, but the spoken number follows the product's own order: of 5
          // pictures the first tile is 5 and the last is 1.
          const label = spokenName(strings.buttons.photo, String(images.length - index));
          const isChosen = image_ids.includes(image.id);
          return (
            <NativeTouchable
              key={image.id}
              onPress={() => toggle(image.id)}
              accessibilityRole="checkbox"
              accessibilityLabel={label}
              accessibilityState={{ checked: isChosen }}
              style={[styles.tile, place]}
            >
              <Image source={fileOf(image) ?? image.medium_url} style={styles.picture} contentFit="cover" />
              <CheckBox value={isChosen} style={styles.box} />
            </NativeTouchable>
          );
        })}
      </View>
      <SheetButtons
        cancel={{ text: strings.buttons.cancel, onPress: closeModal }}
        accept={{
          text: strings.buttons.save,
          disabled: isAwaiting > 0,
          // The sheet closes without waiting for whatever `onSubmit` starts.
          onPress: () => {
            onSubmit({ image_ids });
            closeModal();
          },
        }}
      />
    </>
  );
}

export const ImagePickModal = withAnimation(ImagePick, strings.buttons.photo);

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap" },
  tile: { borderRadius: 8, overflow: "hidden", backgroundColor: colors.gray_7 },
  add: {
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: colors.blue_1,
    backgroundColor: colors.screenBackground,
  },
  picture: { width: "100%", height: "100%" },
  box: { position: "absolute", top: 4, left: 4 },
});
