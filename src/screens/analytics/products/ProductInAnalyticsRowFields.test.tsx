/*
 * Checks how the fields of a product are shown, by rendering them against a demo store with real
 * reducers. open prepares the store with permissions and renders; figure then finds a value by the
 * label before it. The cases cover formatting and dashes, the request for a cost price, and the
 * changes that follow from the filter and the table settings in the store.
 */
import { act, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { accounts } from "@/core/session/accounts";
import { type Permissions, setLoginData } from "@/core/session/session";
import { type ProductInAnalytics, productAnalytics } from "@/data/analytics/productAnalytics";
import { setTableSetting, tableSettings } from "@/data/analytics/tableSettings";
import { filters, setProductAnalyticsFilter } from "@/data/filters/filters";
import { strings } from "@/texts/strings";
import { openDemoStore } from "../../../../scripts/demoStore";
import { ProductInAnalyticsRowFields } from "./ProductInAnalyticsRowFields";

/**
 * Mixes the forms a figure can take: text, number, null and 0, with classes out of order and one
 * "-". The cast is needed because only some of the fields are given.
 */
const product = {
  variant_id: 1,
  fulfillment_strategies: ["fbo", "dbs"],
  abcd_profit: ["D", "A"],
  abc_sales_volumes: "B",
  xyz_analysis: "-",
  marginality: null,
  costs_total: "1500.5",
  costs_average: 3,
  cost_price_total: 0,
  delivered_orders_count: 1234,
} as unknown as ProductInAnalytics;

/**
 * Renders as an owner unless other permissions are given, and returns the store so that a test can
 * dispatch to it later.
 */
const open = (data: Partial<ProductInAnalytics>, permissions: Permissions = { owner: true }) => {
  const store = openDemoStore({ accounts, filters, productAnalytics, tableSettings });
  // Set before the render, so that the first output already follows the permissions.
  store.dispatch(setLoginData({ currentUserPermissions: permissions }));
  render(
    <Provider store={store}>
      <ProductInAnalyticsRowFields data={data as ProductInAnalytics} />
    </Provider>,
  );
  return store;
};

/** The text that follows a column's label. */
const figure = (label: string) => {
  // The pattern matches any text that is not empty, which gives the texts in the order they are
  // rendered.
  const texts = screen.getAllByText(/./).map(({ props }) => props.children);
  // The label is used as a regular expression, so a dot in it must be escaped by the caller, as in
  // "Sales pcs\\.".
  return texts[texts.findIndex((text) => new RegExp(`^${label}:$`).test(text)) + 1];
};

test("a product shows its figures, a dash for null, and asks for a missing cost price", () => {
  open(product);
  expect(figure("Marginality")).toBe("-");
  // With no filter set the sum is shown, not the average of 3. \s also matches the non-breaking
  // spaces that number formats may use between thousands.
  expect(figure("Amount of expenses")).toMatch(/^1\s500,50\s/);
  expect(figure("Sales pcs\\.")).toMatch(/^1\s234$/);
  expect(figure("Margin")).toMatch(/^0\s/);
  expect(figure("Scheme")).toBe("FBO, DBS");
  screen.getByText(strings.productAnalytics.specifyCost);
  // The profit classes D and A come out sorted, A as "₽₽₽" and D as "-₽", then B for sales. The
  // "-" of xyz_analysis gives no label.
  expect(screen.getAllByText(/^(-?₽+|[A-Z])$/).map(({ props }) => props.children)).toEqual(["₽₽₽", "-₽", "B"]);
});

test("only users who may set cost prices are asked for one", () => {
  // These permissions replace the default owner. The cost price of 0 then appears as a dash,
  // without the request to fill it in.
  open(product, { products_prices_and_variants_editing: true });
  expect(screen.queryByText(strings.productAnalytics.specifyCost)).toBeNull();
  expect(figure("Cost Price")).toBe("-");
});

test("totals have no tags; the choice of averages and of columns applies at once", () => {
  const { costs_total, costs_average } = product;
  // An object with costs alone stands for the totals, which have neither classes nor schemes.
  const { dispatch } = open({ costs_total, costs_average });
  expect(screen.queryByText(/^Tags/)).toBeNull();
  expect(screen.queryByText(/^Scheme/)).toBeNull();

  // act lets React finish the render that the dispatch sets off, so the next line sees the new
  // text: costs_average 3 as "3,00" in place of the sum.
  act(() => dispatch(setProductAnalyticsFilter({ is_average: 1 })));
  expect(figure("Amount of expenses")).toMatch(/^3,00/);
  // Names margin as the one visible column, so the expenses checked a moment ago have to
  // disappear.
  const tableSettingObject = { visibleFields: { margin: true } };
  act(() => dispatch(setTableSetting({ tableSettingsName: "productAnalytics", tableSettingObject })));
  expect(screen.queryByText(/^Amount/)).toBeNull();
});
