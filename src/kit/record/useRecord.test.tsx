import { act, renderHook, waitFor } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { noteOutdated } from "@/core/requests/outdated";
import { clientRecord, clients, getClients, updateClient } from "@/data/clients/clients";
import { getClientOrders, orders } from "@/data/orders/orders";
import { forgetPreparedAnswers, prepareAnswer, releaseAnswers } from "../../../demo/steering/preparedAnswers";
import { openDemoStore } from "../../../scripts/demoStore";
import { useBeside, useRecord } from "./useRecord";

async function openCard(id: number) {
  const store = openDemoStore({ clients, orders });
  const [first] = await store.dispatch(getClients({ page: 1 }));
  const { result, rerender } = renderHook(
    (clientId: number) => {
      const card = useRecord(clientRecord, clientId);
      return { card, orders: useBeside(card, () => getClientOrders(clientId), clientId) };
    },
    {
      initialProps: id || (first?.id ?? 0),
      wrapper: ({ children }) => <Provider store={store as never}>{children}</Provider>,
    },
  );
  return {
    ...store,
    first,
    rerender,
    card: () => result.current.card,
    orders: () => result.current.orders,
    loaded: () => waitFor(() => expect([result.current.card, result.current.orders]).toMatchObject([idle, idle])),
  };
}

const idle = { refreshing: false };

afterEach(forgetPreparedAnswers);

test("a card shows the list's data at once, then the whole record, and never another one", async () => {
  const { first, card, loaded, rerender } = await openCard(0);
  expect(card()).toMatchObject({ record: first, isWhole: false, refreshing: true });
  await loaded();
  expect(card()).toMatchObject({ record: first, isWhole: true });

  rerender(5);
  expect(card()).toMatchObject({ isWhole: false, refreshing: true });
  expect(card().record?.id).not.toBe(first?.id);
  await loaded();
  expect(card()).toMatchObject({ record: { id: 5 }, isWhole: true });
});

test("a failed load keeps its data and doesn't affect others, and `noteOutdated` repeats all of them", async () => {
  const { card, orders, loaded } = await openCard(7);
  await loaded();
  const { answer } = orders();
  prepareAnswer({ path: "*/clients/7.json", status: 500, times: 2 });
  act(() => card().refresh());
  expect(card().refreshing).toBe(true);
  await loaded();
  expect(card()).toMatchObject({ failure: "failed", record: { id: 7 }, isWhole: true });
  expect(orders().failure).toBeUndefined();

  prepareAnswer({ path: "*/orders.json", status: 403 });
  act(noteOutdated);
  await waitFor(() => expect([card().failure, orders().failure]).toEqual([undefined, "noAccess"]));
  expect(orders().answer).toEqual(answer);
});

test("`current` always loads the record anew, even while an older load is running", async () => {
  const { card, loaded } = await openCard(7);
  await loaded();
  expect(card().isFresh).toBe(true);
  const path = "*/clients/7.json";
  prepareAnswer({ path, held: true, body: { id: 7, surname: "Oldman" } });
  act(noteOutdated);
  expect(card()).toMatchObject({ isFresh: false, isWhole: true });

  for (const surname of ["Newman", "Nextman"]) {
    prepareAnswer({ path, body: { id: 7, surname } });
    await act(async () => expect(await card().current()).toMatchObject({ surname }));
  }
  prepareAnswer({ path, body: { id: 7, surname: "Lastman" } });
  releaseAnswers();
  await waitFor(() => expect(card()).toMatchObject({ isFresh: true, record: { surname: "Lastman" } }));
});

test("a card tells that its record is gone, even if only another request has found that out, or that access is missing", async () => {
  const { card, loaded, rerender } = await openCard(999_999);
  await loaded();
  expect(card()).toMatchObject({ record: undefined, failure: "gone" });

  rerender(7);
  await loaded();
  expect(card().failure).toBeUndefined();
  prepareAnswer({ path: "*/clients/7.json", status: 404, times: 0 });
  await act(() =>
    card()
      .current()
      .catch(() => undefined),
  );
  expect(card()).toMatchObject({ record: undefined, failure: "gone" });

  forgetPreparedAnswers();
  prepareAnswer({ path: "*/clients/7.json", status: 403 });
  act(() => card().refresh());
  await loaded();
  expect(card()).toMatchObject({ record: undefined, failure: "noAccess" });
});

test("after a change that may have been made the card loads again", async () => {
  const { card, loaded, dispatch } = await openCard(7);
  await loaded();
  prepareAnswer({ path: "*/clients/7.json", method: "PUT", status: 500 });
  prepareAnswer({ path: "*/clients/7.json", method: "GET", body: { id: 7, surname: "Newman" } });
  await act(() => dispatch(updateClient({ id: 7, data: { surname: "Newman" } })).catch(() => undefined));
  await waitFor(() => expect(card().record?.surname).toBe("Newman"));
});

test("the answer of a load that began before a save doesn't overwrite the saved values", async () => {
  const { card, loaded, dispatch } = await openCard(7);
  await loaded();
  const before = card().record;
  prepareAnswer({ path: "*/clients/7.json", method: "GET", delay: 50, body: before });
  act(() => card().refresh());
  await act(async () => {
    await dispatch(updateClient({ id: 7, data: { surname: "Newman" } }));
  });
  await loaded();
  expect(card().record?.surname).toBe("Newman");
});
