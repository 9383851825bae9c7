import { openDemoStore } from "../../../scripts/demoStore";
import { updateVariant } from "../catalogue/variants";
import { filtersDefaults } from "../filters/filters";
import { deleteOrderThunk } from "../orders/orders";
import { deficitProducts, deficitProductsList, getDeficitProducts } from "./deficitProducts";

test("after a change of stock or orders the list is marked for a reload, first the page with the changed row", async () => {
  const { dispatch, getState } = openDemoStore({ deficitProducts });
  const { browsed } = deficitProductsList;
  for (const page of [1, 2]) await dispatch(getDeficitProducts({ ...filtersDefaults.deficitProducts, page }));
  expect(browsed.doubtedPage(getState())).toBeUndefined();
  dispatch(deleteOrderThunk.fulfilled(undefined, { id: 1 }));
  expect(browsed.doubtedPage(getState())).toBe(1);

  const { variant_id: variantId = 0, product_id: productId = 0 } = browsed.rows(getState())[25] ?? {};
  await dispatch(updateVariant({ productId, variantId, data: { quantity: 5000 } }));
  expect(browsed.doubtedPage(getState())).toBe(2);
  await dispatch(getDeficitProducts({ ...filtersDefaults.deficitProducts, page: 2 }));
  expect(browsed.rows(getState()).map((row) => row.variant_id)).not.toContain(variantId);
  expect(browsed.doubtedPage(getState())).toBeUndefined();
  // The rows below have moved up: page 3 would skip one.
  expect(browsed.nextPage(getState())).toBe(2);
});

test("products are sorted by how soon they run out; search results are a separate list", async () => {
  const { dispatch, getState } = openDemoStore({ deficitProducts });
  for (const page of [1, 2]) await dispatch(getDeficitProducts({ ...filtersDefaults.deficitProducts, page }));
  const rows = deficitProductsList.browsed.rows(getState());
  const forecasts = rows.map((row) => Number(row.products_deficit_forecast));
  expect(rows).toHaveLength(40);
  expect(forecasts).toEqual([...forecasts].sort((a, b) => a - b));

  const q = rows[30]?.title ?? "";
  await dispatch(getDeficitProducts({ page: 1, q }));
  expect(deficitProductsList.found.rows(getState())).toContainEqual(rows[30]);
});
