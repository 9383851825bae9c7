/*
 * Puts a product's card together and decides what its form sends. `valuesOf` turns the product
 * into form values, `useRecordForm` passes the changed ones to `send`, and `send` splits them into
 * the order of the pictures and the rest. Dragging a picture only writes `image_ids` into the
 * form; the watched ids then reorder the list, and the server hears of it on saving. Uploads and
 * deletions go through `useProductImages` instead. Bundles and the choosing of a variant use the
 * same card with some sections moved or left out.
 */
import { useWatch } from "react-hook-form";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { createRightSelector } from "@/core/session/rights";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { Product } from "@/data/catalogue/product";
import { inOrder, orderProductImages } from "@/data/catalogue/productImages";
import { updateProduct } from "@/data/catalogue/products";
import { FurtherDown } from "@/kit/basics/FurtherDown";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { RefreshControl } from "@/kit/lists/RefreshControl";
import { getPicture } from "@/kit/media/getPicture";
import { RecordForm } from "@/kit/record/RecordForm";
import type { useRecord } from "@/kit/record/useRecord";
import { useRecordForm } from "@/kit/record/useRecordForm";
import { ProductVideos } from "../videos/ProductVideos";
import { BundleComponents } from "./BundleComponents";
import { ImagesList } from "./ImagesList";
import { HiddenCheckBox, ProductSettings, ProductTexts } from "./ProductFields";
import { CategoriesLink, ProductLinks } from "./ProductLinks";
import { RelatedProducts } from "./RelatedProducts";
import { useProductImages } from "./useProductImages";
import { VariantsCard } from "./VariantsCard";

interface ProductFormProps extends ScreenProps<"Product"> {
  /**
   * May be the version that a list has loaded, so it can be here before `load.isWhole` is true.
   */
  product: Product;
  load: ReturnType<typeof useRecord<Product, Product["id"]>>;
  isBundle: boolean;
}

/** A product's card. The check saves its texts and settings; changes of pictures, variants and so on are saved at once. */
export function ProductForm({ navigation, route, product, load, isBundle }: ProductFormProps) {
  const dispatch = useAppDispatch();
  const mayEdit = useTypeSelector(createRightSelector("products_info_editing"));
  const { id } = product;
  // While a variant is being chosen, the variants move to the top and the related products are
  // left out.
  const { choiseMode = false } = route.params;
  // The list's version of the product may lack texts, which the user would overwrite without seeing them.
  const editMode = !!route.params.editMode && mayEdit && load.isWhole;

  const form = useRecordForm(valuesOf(product), {
    // `image_ids` is taken out of the changes because the order has a request of its own. If the
    // title and the order changed, `changes` holds just the title.
    send: async ({ image_ids, ...changes }, values) => {
      if (image_ids) {
        // Sorts the pictures of the record that `load.current` resolves to, not those of
        // `product`, which this function captured when it was rendered.
        const { images } = await load.current();
        const ids = inOrder(images, values.image_ids).map((image) => image.id);
        await dispatch(orderProductImages({ productId: id, ids }));
      }
      // After a mere reordering nothing is left in `changes`, and no update is sent. As the order
      // is awaited first, a rejection there also keeps this update from being sent.
      if (Object.keys(changes).length > 0) await dispatch(updateProduct({ id, data: changes }));
    },
  });
  const { control, setValue } = form;
  // The header is a component of its own and reaches the form through the route's params:
  // `ProductTitle` calls `forgetTyping` before it leaves the card of a deleted product.
  useHeaderParams(navigation, { saveFunction: form.save, resetFunc: form.reset, forgetTyping: form.drop });
  // Makes a dragged order visible before it is saved: `setValue` changes the ids, and the list is
  // sorted by them again.
  const imageIds = useWatch({ control, name: "image_ids" });
  // What remains after the two functions describes the unfinished uploads, and `ImagesList` shows
  // it.
  const { uploadImage, deleteImage, ...onTheirWay } = useProductImages(id);

  // Built here because it has two possible places: above the pictures in `choiseMode`, otherwise
  // below the texts. A bundle shows it in neither, as its components take that place.
  const variants = <VariantsCard product={product} navigation={navigation} route={route} editMode={editMode} />;

  return (
    <RecordForm form={form} refreshControl={<RefreshControl refreshing={load.refreshing} onRefresh={load.refresh} />}>
      {load.failure && <LoadFailure failure={load.failure} repeat={load.refresh} />}
      {choiseMode && !isBundle && variants}
      <ImagesList
        images={inOrder(product.images, imageIds)}
        editable={editMode}
        addImage={mayEdit ? () => dispatch(getPicture(uploadImage)) : undefined}
        deleteImage={(image) => deleteImage(image.id)}
        changePositions={(images) =>
          setValue(
            "image_ids",
            images.map((image) => image.id),
          )
        }
        onTheirWay={onTheirWay}
      />
      <ProductVideos product={product} editMode={editMode} />
      <ProductLinks product={product} navigation={navigation} isBundle={isBundle} />
      <ProductTexts form={form} navigation={navigation} editMode={editMode}>
        {isBundle && <HiddenCheckBox editMode={editMode} />}
      </ProductTexts>
      {isBundle ? (
        <BundleComponents product={product} navigation={navigation} route={route} load={load} editMode={editMode} />
      ) : (
        !choiseMode && variants
      )}
      <FurtherDown>
        {!isBundle && (
          <>
            <ProductSettings editMode={editMode} />
            <CategoriesLink product={product} />
          </>
        )}
        {!choiseMode && (
          <>
            <RelatedProducts kind="supplementaries" {...{ product, navigation, route, load, editMode }} />
            <RelatedProducts kind="similars" {...{ product, navigation, route, load, editMode }} />
          </>
        )}
      </FurtherDown>
    </RecordForm>
  );
}

/** Includes the order of the pictures, which is saved with the texts. */
const valuesOf = ({ title, is_hidden, currency_code, unit, short_description, description, images }: Product) => ({
  title,
  is_hidden,
  currency_code,
  unit,
  short_description,
  description,
  image_ids: images.map(({ id }) => id),
});
