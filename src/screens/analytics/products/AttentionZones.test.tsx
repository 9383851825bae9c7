/*
 * Puts a count for one zone into a demo store, then renders the card with different loading
 * states. The store stays the same throughout, so each difference between the steps comes from
 * `counts`.
 */
import { render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { presets } from "@/data/analytics/presets";
import { getProductAttentionZoneCountThunk, productAnalytics } from "@/data/analytics/productAnalytics";
import { filtersDefaults } from "@/data/filters/filters";
import type { LoadedFigures } from "@/kit/figures/useFigures";
import { colors } from "@/theme/palettes";
import { openDemoStore } from "../../../../scripts/demoStore";
import { AttentionZones } from "./AttentionZones";

test("counts of an earlier filter are grey, and a zone without a count shows 0 only after the current answer", () => {
  const store = openDemoStore({ presets, productAnalytics });
  const question = { ...filtersDefaults.productAnalytics, attention_zones: [] };
  // The actions of the thunk are dispatched by hand, in the order of a real request and with the
  // same question, so no network is needed. Only zone "1" gets a count.
  store.dispatch(getProductAttentionZoneCountThunk.pending(question));
  store.dispatch(getProductAttentionZoneCountThunk.fulfilled([{ id: "1", count: 7 }], question));
  const card = (isCurrent: boolean, failure?: LoadedFigures["failure"]) => (
    <Provider store={store}>
      <AttentionZones counts={{ isCurrent, failure } as LoadedFigures} />
    </Provider>
  );
  // The pattern takes only texts made of digits, which leaves out titles. `queryAllByText` gives
  // an empty array where `getAllByText` would throw, and the last step expects exactly that.
  const counts = () => screen.queryAllByText(/^\d+$/).map(({ props }) => props.children);

  // The old answer shows just the grey 7. Once it is current, the 7 turns to the normal colour and
  // four zones show 0. After a failure even the known 7 is gone.
  const { rerender } = render(card(false));
  expect(counts()).toEqual(["7"]);
  expect(screen.getByText("7")).toHaveStyle({ color: colors.gray_3 });
  rerender(card(true));
  expect(counts()).toEqual(["7", "0", "0", "0", "0"]);
  expect(screen.getByText("7")).toHaveStyle({ color: colors.text });
  rerender(card(false, "offline"));
  expect(counts()).toEqual([]);
});
