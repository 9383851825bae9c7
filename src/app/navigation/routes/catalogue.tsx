import type { Product, Variant } from "@/data/catalogue/product";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import type { EditParams } from "@/kit/header/EditButton";
import { ProductsFiltersScreen } from "@/screens/catalogue/browser/ProductsFiltersScreen";
import { ProductsScreen } from "@/screens/catalogue/browser/ProductsScreen";
import { ProductsTopBar } from "@/screens/catalogue/browser/ProductsTopBar";
import { CollectionScreen } from "@/screens/catalogue/collections/CollectionScreen";
import { CollectionsPickScreen } from "@/screens/catalogue/collections/CollectionsPickScreen";
import { CreateProductScreen } from "@/screens/catalogue/creation/CreateProductScreen";
import { WysiwygScreen } from "@/screens/catalogue/editor/WysiwygScreen";
import { EditPropertyOrOptionScreen } from "@/screens/catalogue/options/EditPropertyOrOptionScreen";
import { OptionsScreen } from "@/screens/catalogue/options/OptionsScreen";
import { PropertiesScreen } from "@/screens/catalogue/options/PropertiesScreen";
import type { PickerParams } from "@/screens/catalogue/pickerParams";
import { BundleScreen } from "@/screens/catalogue/product/BundleScreen";
import { ProductScreen } from "@/screens/catalogue/product/ProductScreen";
import { ProductTitle } from "@/screens/catalogue/product/ProductTitle";
import { CreateVariantScreen } from "@/screens/catalogue/variant/CreateVariantScreen";
import { VariantScreen } from "@/screens/catalogue/variant/VariantScreen";
import { strings } from "@/texts/strings";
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

interface ProductParams extends PickerParams, EditParams {
  id: Product["id"];
  /** Shown until the product has been loaded. */
  title: string;
  cachedProduct?: Product;
  backFunc?: () => void;
  /** Drops unsaved typing, for leaving a deleted product. */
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
  getComponent: () => ProductsScreen,
  options: ownHeader(() => ProductsTopBar),
};

const productCard = {
  getComponent: () => ProductScreen,
  options: ownHeader(() => ProductTitle),
  getId: idOfParams,
};

const bundleCard = { ...productCard, getComponent: () => BundleScreen };

/** The screens that a product opens, both in the catalogue and in an order. */
const partsOfProduct = {
  ProductFilters: { getComponent: () => ProductsFiltersScreen, options: filtersHeader },
  Variant: {
    getComponent: () => VariantScreen,
    options: header(titleOfParams, { right: acceptWhileSet }),
    getId: idOfParams,
  },
  CreateVariant: { getComponent: () => CreateVariantScreen, options: header(titleOfParams, { right: acceptWhileSet }) },
  Properties: {
    getComponent: () => PropertiesScreen,
    options: header(strings.productProperties, { right: acceptForEditors }),
  },
  Options: { getComponent: () => OptionsScreen, options: header(strings.productOptions, { right: acceptForEditors }) },
  EditPropertyOrOption: { getComponent: () => EditPropertyOrOptionScreen, options: header(titleOfParams) },
};

export const catalogueRoutes = {
  Products: browser,
  CreateProduct: { getComponent: () => CreateProductScreen, options: header(strings.newProduct, { right: accept }) },
  Product: productCard,
  Bundle: bundleCard,
  Collection: {
    getComponent: () => CollectionScreen,
    options: header(titleOr(strings.category), { right: acceptWhileSet }),
    getId: idOfParams,
  },
  CollectionsPick: {
    getComponent: () => CollectionsPickScreen,
    options: header(strings.categories, { right: acceptForEditors }),
    getId: idOfParams,
  },
  ...partsOfProduct,
};

/** The catalogue inside the orders tab, for choosing an order's products or looking at them. */
export const productsInOrderRoutes = {
  ProductsInOrder: browser,
  ProductInOrder: productCard,
  BundleInOrder: bundleCard,
  ...partsOfProduct,
};

/** Opens above the tabs. */
export const editorRoutes = {
  Wysiwyg: {
    getComponent: () => WysiwygScreen,
    options: header(titleOfParams, { right: accept }),
  },
};
