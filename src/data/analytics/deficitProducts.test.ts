import { openDemoStore } from "../../../scripts/demoStore";
import { filtersDefaults } from "../filters/filters";
import { deficitProducts, deficitProductsList, getDeficitProducts } from "./deficitProducts";

test("what runs out first comes first; a search stands beside it", async () => {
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
