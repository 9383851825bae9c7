import type { Product, Variant } from "@/data/catalogue/product";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import type { EditParams } from "@/kit/header/EditButton";
import type { PickedPicture } from "@/kit/media/getPicture";
import type { PickerParams } from "@/screens/catalogue/pickerParams";
import { strings } from "@/texts/strings";
import { later } from "../later";
import {
  accept,
  acceptForEditors,
  acceptWhileSet,
  filtersHeader,
  header,
  idOfParams,
  ownHeader,
  titleOfParams,
  titleOr,
} from "../options";
import { BareHeader } from "../ScreenFrame";

interface ProductParams extends PickerParams, EditParams {
  id: Product["id"];
  /** Stand there until the product is loaded. */
  title: string;
  cachedProduct?: Product;
  backFunc?: () => void;
  /** Still to be uploaded, for a product that was just made. */
  newPictures?: PickedPicture[];
  /** Drops what was typed, for who leaves a product that was deleted. */
  forgetTyping?: () => void;
}

interface VariantParams extends AcceptParams {
  title?: string;
  cachedProduct?: Product;
}

declare module "@/core/navigation" {
  interface Routes {
    Product: ProductParams;
    ProductInOrder: ProductParams;
    Bundle: ProductParams;
    BundleInOrder: ProductParams;
    Variant: VariantParams & { productId: Product["id"]; variantId: Variant["id"] };
    CreateVariant: VariantParams & { id: Product["id"] };
  }
}

const browser = {
  component: later("ProductsScreen"),
  options: ownHeader(later("ProductsTopBar", BareHeader)),
};

const productCard = {
  component: later("ProductScreen"),
  options: ownHeader(later("ProductTitle", BareHeader)),
  getId: idOfParams,
};

const bundleCard = { ...productCard, component: later("BundleScreen") };

/** What a product's card opens, in the catalogue and in an order. */
const partsOfProduct = {
  ProductFilters: { component: later("ProductsFiltersScreen"), options: filtersHeader },
  Variant: { component: later("VariantScreen"), options: header(titleOfParams, { right: acceptWhileSet }) },
  CreateVariant: { component: later("CreateVariantScreen"), options: header(titleOfParams, { right: acceptWhileSet }) },
  Properties: {
    component: later("PropertiesScreen"),
    options: header(strings.productProperties, { right: acceptForEditors }),
  },
  Options: { component: later("OptionsScreen"), options: header(strings.productOptions, { right: acceptForEditors }) },
  EditPropertyOrOption: { component: later("EditPropertyOrOptionScreen"), options: header(titleOfParams) },
};

export const catalogueRoutes = {
  Products: browser,
  CreateProduct: { component: later("CreateProductScreen"), options: header(strings.newProduct, { right: accept }) },
  Product: productCard,
  Bundle: bundleCard,
  Collection: {
    component: later("CollectionScreen"),
    options: header(titleOr(strings.category), { right: acceptWhileSet }),
  },
  CollectionsPick: {
    component: later("CollectionsPickScreen"),
    options: header(strings.categories, { right: acceptForEditors }),
  },
  ...partsOfProduct,
};

/** The catalogue above an order: a product is chosen, or looked at, without leaving the orders tab. */
export const productsInOrderRoutes = {
  ProductsInOrder: browser,
  ProductInOrder: productCard,
  BundleInOrder: bundleCard,
  ...partsOfProduct,
};

/** Lies above the tabs. */
export const editorRoutes = {
  Wysiwyg: {
    component: later("WysiwygScreen"),
    options: header(titleOfParams, { right: accept }),
  },
};
