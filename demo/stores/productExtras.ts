/*
 * Changes what hangs on a product without touching its own fields or variants. Pictures and video
 * links are records of their own that carry the product's id, while related products and
 * collections are lists of ids on the product itself. Those lists are replaced by new arrays at
 * each change, and additions drop repeats.
 */
import { putFirst } from "./productList";
import { pictures, products, videoLinks } from "./products";
import { adminRoutes, needs } from "./session";
import { uploadedPicture } from "./uploadedPicture";

/** Whatever is attached to a product: pictures, video links, related products, its collections. */
export const productExtrasRoutes = adminRoutes();

const mayEdit = needs("products_info_editing");

productExtrasRoutes.post("/products/:id{\\d+}/images.json", mayEdit, async (context) => {
  const { store } = context.var;
  const product = products.get(store, context.req.param("id"));
  const picture = await uploadedPicture(context);
  // Counts the pictures of the whole store, not just this product's: with 40 already there, the
  // new one gets position 40.
  const position = pictures.all(store).length;
  const { id } = pictures.add(store, { product_id: product.id, position, ...picture });
  return context.json({ id, ...picture });
});

productExtrasRoutes.get("/products/:product{\\d+}/images/:id{\\d+}", ({ var: { store }, req, json }) =>
  json(pictures.get(store, req.param("id"))),
);

productExtrasRoutes.delete("/products/:product{\\d+}/images/:id{\\d+}", mayEdit, ({ var: { store }, req, json }) => {
  pictures.remove(store, req.param("id"));
  return json({});
});

productExtrasRoutes.post("/images/order.json", mayEdit, async ({ var: { store }, req, json }) => {
  const { images_positions } = await req.json();
  // A picture's place in the list sent becomes its position, so [9, 4] puts picture 9 at 0 and
  // picture 4 at 1.
  for (const [position, id] of images_positions.entries()) pictures.update(store, id, { position });
  return json({});
});

productExtrasRoutes.post("/mobile/video_links.json", mayEdit, async ({ var: { store }, req, json }) => {
  const { product_id, url } = await req.json();
  return json(videoLinks.add(store, { product_id, url }));
});

productExtrasRoutes.delete("/mobile/video_links/:id{\\d+}", mayEdit, ({ var: { store }, req, json }) => {
  videoLinks.remove(store, req.param("id"));
  return json({});
});

// Registers the same three routes for both kinds of related products. The second name is both the
// product's field and the key in the request's body.
for (const [kind, key] of [
  ["supplementaries", "supplementary_ids"],
  ["similars", "similar_ids"],
] as const) {
  const path = `/products/:id{\\d+}/${kind}` as const;

  productExtrasRoutes.get(`${path}.json`, ({ var: { store }, req, json }) =>
    json(products.get(store, req.param("id"))[key].map((id) => ({ id }))),
  );

  productExtrasRoutes.post(`${path}.json`, mayEdit, async ({ var: { store }, req, json }) => {
    const product = products.get(store, req.param("id"));
    // A Set keeps the first occurrence, so adding [5, 8] to [3, 5] gives [3, 5, 8]. The relation
    // goes one way: the products named aren't changed.
    product[key] = [...new Set([...product[key], ...(await req.json())[key]])];
    return json({});
  });

  productExtrasRoutes.delete(`${path}/:related{\\d+}`, mayEdit, ({ var: { store }, req, json }) => {
    const product = products.get(store, req.param("id"));
    // The path gives text, which would never strictly equal a numeric id without the conversion.
    product[key] = product[key].filter((id) => id !== Number(req.param("related")));
    return json({});
  });
}

productExtrasRoutes.post("/collects/group_create.json", mayEdit, async ({ var: { store }, req, json }) => {
  const { product_ids, collection_ids } = await req.json();
  // Membership is recorded on the products below; this call deals with their place within each
  // collection.
  for (const id of collection_ids) putFirst(store, id, product_ids);
  for (const id of product_ids) {
    const product = products.get(store, id);
    product.collections_ids = [...new Set([...product.collections_ids, ...collection_ids])];
  }
  return json({});
});

productExtrasRoutes.delete("/collects/group_destroy.json", mayEdit, async ({ var: { store }, req, json }) => {
  const { product_ids, collection_id } = await req.json();
  for (const id of product_ids) {
    const product = products.get(store, id);
    // Products that aren't in the collection keep the same ids, so naming them does no harm.
    product.collections_ids = product.collections_ids.filter((one) => one !== collection_id);
  }
  return json({});
});
