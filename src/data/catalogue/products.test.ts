import { uploadsTo, work } from "@/core/work";
import { prepareAnswer } from "../../../demo/steering/preparedAnswers";
import { sentRequests } from "../../../demo/steering/requestLog";
import { openDemoStore } from "../../../scripts/demoStore";
import { createCollectionImage, getCollectionImage } from "./collections";
import { linkProductToCollections, unlinkProductToCollection } from "./collects";
import { deletePart } from "./deletePart";
import {
  createProductImage,
  createVideoUrl,
  createVideoUrlThunk,
  deleteProductImage,
  orderProductImages,
} from "./productImages";
import {
  copyProduct,
  createProduct,
  deleteProduct,
  getNamesakes,
  getProduct,
  getProductsByCollection,
  getProductsByCollectionThunk,
  orderProducts,
  productRecord,
  products,
  productsIn,
  updateBundleComponent,
  updateProduct,
} from "./products";
import { addPictures } from "./productUploads";
import { createSimilarsProduct, deleteSimilarsProduct, loadSimilarsProduct } from "./relatedProducts";
import { createVariant, deleteVariant, updateVariant } from "./variants";

jest.mock("expo-crypto", () => ({
  ...jest.requireActual("expo-crypto"),
  randomUUID: jest.requireActual("node:crypto").randomUUID,
}));

jest.mock("@/platform/files", () => ({
  files: {
    toForm: async (field: string, { uri, name, type }: { uri: string; name: string; type: string }) => {
      const form = new FormData();
      form.append(field, new File([uri], name, { type }) as unknown as Blob);
      return form;
    },
  },
}));

const MUGS = 3;
const PORCELAIN = 4;

function openCatalogue() {
  const store = openDemoStore({ products });
  const { dispatch, getState } = store;
  return {
    ...store,
    load: (collection_id: number, page = 1, filter = {}) =>
      dispatch(getProductsByCollection({ collection_id, page, ...filter })),
    search: (q: string, page = 1) => dispatch(getProductsByCollection({ collection_id: -1, q, page })),
    nextPage: (id: number) => productsIn(id).browsed.nextPage(getState()),
    shown: (id: number) => productsIn(id).browsed.rows(getState()),
  };
}

describe("a collection's products", () => {
  test("load page by page until an empty one, without repetitions", async () => {
    const { load, shown, nextPage } = openCatalogue();
    for (let page = nextPage(PORCELAIN); page; page = nextPage(PORCELAIN)) await load(PORCELAIN, page);
    expect(new Set(shown(PORCELAIN)).size).toBe(180);
  });

  test("are filtered and sorted by the server", async () => {
    const { load } = openCatalogue();
    const soldOut = await load(MUGS, 1, { a: ["f"], sort: "price", sort_order: "desc" });
    const prices = soldOut.map((product) => Math.min(...product.variants.map(({ price }) => Number(price))));
    expect(prices).toEqual([...prices].sort((a, b) => b - a));
    expect(soldOut.flatMap(({ variants }) => variants).every(({ quantity }) => quantity === 0)).toBe(true);
  });

  test("keep the latest order made by hand, even if they are loaded during the save", async () => {
    const { dispatch, load, shown } = openCatalogue();
    await load(PORCELAIN);
    const ids = () => shown(PORCELAIN).map(({ id }) => id);
    const put = (product_ids: number[]) => dispatch(orderProducts({ collection_id: PORCELAIN, product_ids }));
    const before = ids();
    const order = before.toReversed();
    prepareAnswer({ method: "POST", path: "*/order.json", delay: 100, times: 2 });
    const saved = [put([...before.slice(5), ...before.slice(0, 5)]), put(order)];
    expect(ids()).toEqual(order);
    const answers = getProductsByCollectionThunk.fulfilled;
    dispatch(answers(shown(PORCELAIN).toReversed(), { collection_id: PORCELAIN, page: 1 }));
    expect(ids()).toEqual(order);
    await saved[0];
    expect(ids()).toEqual(order);
    await saved[1];
    expect((await load(PORCELAIN)).map(({ id }) => id)).toEqual(order);
  });
});

test("a new product comes first in its collections, and a deleted one is removed from all lists", async () => {
  const { dispatch, load, shown, search } = openCatalogue();
  await load(PORCELAIN);
  const variants_attributes = [{ price: 100, quantity: null }];
  const refused = dispatch(createProduct({ product: { title: " ", variants_attributes: [{ price: null as never }] } }));
  await expect(refused).rejects.toMatchObject({
    response: { status: 422, data: { title: ["can't be empty"], "variants.price": ["can't be empty"] } },
  });

  const { id } = await dispatch(createProduct({ product: { title: "Zebra mug", variants_attributes } }));
  await dispatch(linkProductToCollections({ product_id: id, collection_ids: [PORCELAIN] }));
  await dispatch(linkProductToCollections({ product_id: id, collection_ids: [PORCELAIN] }));
  const copy = await dispatch(copyProduct({ product_id: id, title: "Zebra mug 2", sku: "z2", copy_images: false }));
  const ids = shown(PORCELAIN).map((product) => product.id);
  expect(ids.slice(0, 2)).toEqual([copy.id, id]);
  expect(new Set(ids).size).toBe(ids.length);
  expect(copy.variants).toMatchObject([{ sku: "z2", price: "100.0", quantity: null }]);

  await dispatch(unlinkProductToCollection({ product_id: copy.id, collection_id: PORCELAIN }));
  expect((await dispatch(getProduct(copy.id))).collections_ids).toEqual([]);
  expect(shown(PORCELAIN)[0]?.id).toBe(id);

  await dispatch(deleteProduct(id));
  expect(shown(PORCELAIN).map((product) => product.id)).not.toContain(id);
  expect((await search("zebra")).map((product) => product.id)).toEqual([copy.id]);
});

test("the components of a bundle can be changed in number and removed", async () => {
  const { dispatch, search } = openCatalogue();
  const [bundle] = await search("tea for two");
  const [first, ...others] = bundle?.product_bundle_components ?? [];
  if (!bundle || !first) throw new Error("No bundle was found");
  const ask = { bundleId: bundle.id, componentId: first.id };
  const changed = await dispatch(updateBundleComponent({ ...ask, quantity: 5 }));
  expect(changed.product_bundle_components).toEqual([{ ...first, quantity: 5 }, ...others]);
  const left = await dispatch(updateBundleComponent({ ...ask, destroyMode: true }));
  expect(left.product_bundle_components).toEqual(others);
});

describe("a product's variants", () => {
  test("get the new options of the product", async () => {
    const { dispatch } = openCatalogue();
    const options = { new_2: { title: "Size", value: "Large" }, new_1: { title: "Colour", value: "Lilac" } } as const;
    const product = await dispatch(updateProduct({ id: 1, data: { options } }));
    expect(product.option_names.map(({ title }) => title)).toEqual(["Size", "Colour"]);
    expect(
      product.variants
        .at(-1)
        ?.option_values.map(({ title }) => title)
        .sort(),
    ).toEqual(["Large", "Lilac"]);
  });

  test("are saved without the fields that the server computes, and keep an unlimited stock", async () => {
    const { dispatch } = openCatalogue();
    const variant = (await dispatch(getProduct(1))).variants[0];
    if (!variant) throw new Error("The product has no variants");
    const data = { ...variant, quantity: null, quantity_at_warehouse12: 4, quantity_at_warehouses: 1 };
    const saved = await dispatch(updateVariant({ productId: 1, variantId: variant.id, data }));
    expect(saved.quantity).toBeNull();
    const sent = Object(sentRequests().at(-1)?.body);
    expect(Object.keys(data).filter((key) => !(key in sent))).toEqual([
      "prices",
      "quantity_at_warehouse1",
      "quantity_at_warehouse12",
    ]);
  });

  test("need a price", async () => {
    const { dispatch } = openCatalogue();
    await expect(dispatch(createVariant({ productId: 1, data: {} }))).rejects.toMatchObject({
      response: { status: 422, data: { errors: { price: ["can't be empty"] } } },
    });
  });
});

test("changes of a product's variants, videos, collections and so on show in its record", async () => {
  const { dispatch, getState } = openCatalogue();
  const { variants } = await dispatch(getProduct(1));
  const variant = await dispatch(createVariant({ productId: 1, data: { price: 9 } }));
  await dispatch(updateVariant({ productId: 1, variantId: variant.id, data: { price: 8 } }));
  await dispatch(deleteVariant({ productId: 1, variantId: variants[0]?.id ?? 0 }));
  const link = await dispatch(createVideoUrl({ product_id: 1, url: "https://video.example/1" }));
  await dispatch(linkProductToCollections({ product_id: 1, collection_ids: [PORCELAIN] }));
  const shown = productRecord.select(getState(), 1);
  expect(shown?.video_links.at(-1)).toEqual(link);
  expect(shown?.collections_ids).toContain(PORCELAIN);
  expect(shown?.variants.map(({ id, price }) => [id, Number(price)]).at(-1)).toEqual([variant.id, 8]);
  expect(shown).toMatchObject(await dispatch(getProduct(1)));
});

test("a video is shown once, even if its product was loaded before the video's own answer arrived", async () => {
  const { dispatch, getState } = openCatalogue();
  const sent = { product_id: 1, url: "https://video.example/1" };
  const link = await dispatch(createVideoUrl(sent));
  const { video_links } = await dispatch(getProduct(1));
  dispatch(createVideoUrlThunk.fulfilled(link, sent));
  expect(productRecord.select(getState(), 1)?.video_links).toHaveLength(video_links.length);
});

test("pictures are uploaded, shown from the device at once, and sorted", async () => {
  const { dispatch, getState } = openCatalogue();
  const picture = { path: "file:///mug.png", filename: "mug.png", type: "image/png" };
  const first = await dispatch(createProductImage({ productId: 1, ...picture }));
  const second = await dispatch(createProductImage({ productId: 1, ...picture, filename: "" }));
  expect(second.filename).toMatch(/^[\da-f-]{36}\.jpeg$/);
  expect(getState().products.images[0]).toEqual({ id: first.id, filename: "mug.png", medium_url: "file:///mug.png" });

  const { images } = await dispatch(getProduct(1));
  const order = images.map(({ id }) => id).reverse();
  await dispatch(orderProductImages({ productId: 1, ids: order }));
  expect((await dispatch(getProduct(1))).images.map(({ id }) => id)).toEqual(order);

  await dispatch(
    createCollectionImage({ collection_id: 1, path: "file:///tea.png", fileName: "tea.png", type: "image/png" }),
  );
  expect(await dispatch(getCollectionImage(1))).toMatchObject({ filename: "tea.png" });
});

test("a failed picture is uploaded again, although a later one has the same name", async () => {
  const { dispatch, getState } = openDemoStore({ products, work });
  const { images } = await dispatch(getProduct(1));
  const picture = { path: "file:///mug.png", filename: "image.png", type: "image/png" };
  prepareAnswer({ method: "POST", path: "*/images.json", status: 502 });
  await dispatch(addPictures(1, [picture, picture]));
  await dispatch(addPictures(1, uploadsTo(getState(), "products/1")));
  expect((await dispatch(getProduct(1))).images).toHaveLength(images.length + 2);
});

test("of many products with the same title the newest is found", async () => {
  const { dispatch } = openCatalogue();
  const make = () => dispatch(createProduct({ product: { title: "Salad bowl", variants_attributes: [{ price: 1 }] } }));
  for (let count = 0; count < 21; count++) await make();
  const { id } = await make();
  expect((await dispatch(getNamesakes("Salad bowl"))).map((product) => product.id)).toContain(id);
});

test("a picture that is being deleted isn't deleted twice, which would report an error", async () => {
  const { dispatch } = openDemoStore({ products, work });
  const [picture] = (await dispatch(getProduct(1))).images;
  const remove = deletePart("images/1", deleteProductImage({ productId: 1, imageId: picture?.id ?? 0 }));
  await Promise.all([dispatch(remove), dispatch(remove)]);
  expect(sentRequests().filter(({ method, path }) => method === "DELETE" && path.includes("/images/"))).toHaveLength(1);
});

test("related products are identified by their product ids", async () => {
  const { dispatch } = openCatalogue();
  const before = await dispatch(loadSimilarsProduct(5));
  await dispatch(createSimilarsProduct({ productId: 5, similar_ids: [70] }));
  expect(await dispatch(loadSimilarsProduct(5))).toEqual([...before, { id: 70 }]);
  await dispatch(deleteSimilarsProduct({ productId: 5, similarId: 70 }));
  expect(await dispatch(loadSimilarsProduct(5))).toEqual(before);
});
