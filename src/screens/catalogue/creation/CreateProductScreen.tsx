import { useRef, useState } from "react";
import { useWatch } from "react-hook-form";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { whenInSight } from "@/core/navigation/whenInSight";
import { isSameText } from "@/core/requests/addOnce";
import type { RequestFailure } from "@/core/requests/requests";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import type { Collection } from "@/data/catalogue/collection";
import { rootCollectionSelector } from "@/data/catalogue/collections";
import { linkProductToCollections } from "@/data/catalogue/collects";
import type { Product, Variant } from "@/data/catalogue/product";
import { createProduct, getNamesakes } from "@/data/catalogue/products";
import { addPictures } from "@/data/catalogue/productUploads";
import { stockCurrenciesSelector } from "@/data/dictionarySelectors";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { getPicture, type PickedPicture } from "@/kit/media/getPicture";
import { RecordForm } from "@/kit/record/RecordForm";
import { useNewRecordForm } from "@/kit/record/useNewRecordForm";
import { Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { ImagesList } from "../product/ImagesList";
import { ProductSettings, ProductTexts } from "../product/ProductFields";
import { VariantCard } from "../variant/VariantCard";
import { getVariantErrors } from "../variant/variantForm";

declare module "@/core/navigation" {
  interface Routes {
    CreateProduct: AcceptParams & { collection?: Pick<Collection, "parent_id" | "title"> };
  }
}

/** The fields of a product and of its first variant. */
type NewProduct = Pick<
  Product,
  "title" | "is_hidden" | "currency_code" | "unit" | "short_description" | "description"
> &
  Partial<Omit<Variant, "id" | "product_id" | "title">>;

/** The form of a new product, which is added to the category that was open. */
export function CreateProductScreen({ navigation, route }: ScreenProps<"CreateProduct">) {
  const dispatch = useAppDispatch();
  const currencies = useTypeSelector(stockCurrenciesSelector);
  const areCurrenciesKnown = useTypeSelector((state) => state.stockCurrencies.isLoaded);
  const rootId = useTypeSelector(rootCollectionSelector)?.id;
  const [pictures, setPictures] = useState<PickedPicture[]>([]);
  const blank: NewProduct = {
    title: "",
    is_hidden: false,
    currency_code: (currencies.find(({ is_default }) => is_default) ?? currencies[0])?.code ?? "",
    unit: "pce",
    short_description: null,
    description: null,
  };
  const made = useRef<Product>(undefined);
  const isPlaced = useRef(false);
  const [placing, setPlacing] = useState<"running" | "failed">();

  const form = useNewRecordForm<NewProduct, Product>(blank, {
    to: "products",
    create: ({ title, is_hidden, currency_code, unit, short_description, description, ...variant }) => {
      const product = { title, is_hidden, currency_code, unit, short_description, description };
      return dispatch(createProduct({ product: { ...product, variants_attributes: [variant] } }));
    },
    check: (product) => {
      const lacks = {
        title: !product.title.trim(),
        price: product.price === undefined || product.price === null,
        // The store's default currency is filled in as soon as the currencies are loaded.
        currency_code: !product.currency_code && !areCurrenciesKnown,
      };
      const missing = Object.entries(lacks).filter(([, isMissing]) => isMissing);
      return Object.fromEntries(missing.map(([name]) => [name, strings.errors.requiredField]));
    },
    newest: (title) => dispatch(getNamesakes(title)),
    textOf: ({ title }) => title,
    isSame: (product, sent) =>
      isSameText(product.title, sent.title) && Number(product.variants[0]?.price) === Number(sent.price),
    onSaved: (product) => {
      trackEvent("product_create_new");
      made.current = product;
      if (pictures.length > 0) dispatch(addPictures(product.id, pictures));
    },
    hasChoices: () => !isPlaced.current && (made.current !== undefined || pictures.length > 0),
    formatErrors: getVariantErrors,
  });
  const { control } = form;
  const [currency_code, unit] = useWatch({ control, name: ["currency_code", "unit"] });

  /** If the product was created but not added to its category, the screen stays, and the next press retries only that. */
  const save = async () => {
    if (!made.current) await form.save();
    const product = made.current;
    if (!product) return;
    const collectionId = route.params.collection?.parent_id ?? rootId;
    let isRefused = false;
    if (collectionId) {
      setPlacing("running");
      await dispatch(linkProductToCollections({ product_id: product.id, collection_ids: [collectionId] })).catch(
        (failure: RequestFailure) => {
          // A category that refuses the product would refuse it again: it may have been deleted meanwhile.
          isRefused = !failure.isInDoubt;
          if (isRefused) return;
          setPlacing("failed");
          throw failure;
        },
      );
    }
    isPlaced.current = true;
    // The server's reason stays on the screen.
    if (!isRefused) Toast.showNormal(strings.productCreated);
    whenInSight(navigation, () => navigation.replace("Product", { id: product.id, title: product.title }));
  };
  useHeaderParams(navigation, { acceptFunction: save, withoutGoingBack: true });

  return (
    <RecordForm
      form={{ ...form, isSaving: form.isSaving || placing === "running", isLocked: form.isLocked || !!placing }}
      notice={placing === "failed" ? strings.notInCategory : undefined}
    >
      <ImagesList
        images={pictures}
        addImage={() => dispatch(getPicture((picked) => setPictures((now) => [...now, ...picked])))}
      />
      <ProductTexts form={form} navigation={navigation} required editMode />
      <VariantCard product={{ currency_code, unit }} />
      <ProductSettings editMode />
    </RecordForm>
  );
}
