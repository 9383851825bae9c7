import { state } from "../../../demo/base/state";
import { openDemoStore } from "../../../scripts/demoStore";
import { getClientOrders, orders } from "../orders/orders";
import { clientRecord, clients, clientsList, createClient, getClient, getClients, updateClient } from "./clients";
import { addTagToClient, clientTags } from "./clientTags";

function open() {
  const store = openDemoStore({ clients, clientTags, orders });
  return {
    ...store,
    listed: () => clientsList.browsed.rows(store.getState()),
    found: () => clientsList.found.rows(store.getState()),
  };
}

test("a client is created, found and changed, and is up to date in both lists", async () => {
  const { dispatch, getState, listed, found } = open();
  const made = await dispatch(
    createClient({
      type: "Client::Individual",
      name: "Zinaida",
      surname: "Quux",
      phone: "+79991234567",
      default_address_attributes: { full_locality_name: "Tula", address: "Lenina 5" },
    }),
  );
  expect(made.default_address?.address_for_gis).toBe("Tula, Lenina 5");
  await dispatch(getClients({ page: 1 }));
  expect(listed()[0]).toMatchObject({
    surname: "Quux",
    orders_count: 0,
    client_tags: [],
  });

  await dispatch(getClients({ page: 1, q: "quux zin" }));
  expect(found()).toHaveLength(1);
  await dispatch(updateClient({ id: made.id, data: { surname: "Quuz", phone: null } })).catch(() => undefined);
  await dispatch(updateClient({ id: made.id, data: { surname: "Quuz" } }));
  for (const client of [listed()[0], found()[0], clientRecord.select(getState(), made.id)]) {
    expect(client).toMatchObject({ surname: "Quuz", phone: "+79991234567" });
  }
  await dispatch(addTagToClient({ id: 1, client_id: made.id }));
  await dispatch(getClient(made.id));
  expect(found()[0]?.client_tags).toHaveLength(1);
});

test("a refused client gives errors by field", async () => {
  const { dispatch } = open();
  const { email } = await dispatch(getClient(1));
  const wrong = { type: "Client::Individual", name: " ", phone: "12", email };
  await expect(dispatch(createClient(wrong))).rejects.toMatchObject({
    response: {
      status: 422,
      data: { name: ["can't be empty"], phone: ["is not a phone number"], email: ["is already there"] },
    },
  });
});

test("a client's order count and turnover match their orders", async () => {
  const { dispatch } = open();
  const client = await dispatch(getClient(7));
  const ordered = await dispatch(getClientOrders(7));
  const sum = ordered.reduce((total, order) => total + Number(order.total_price), 0);
  expect(ordered.length).toBeGreaterThan(0);
  expect(client).toMatchObject({ orders_count: ordered.length });
  expect(client.turnover).toBeCloseTo(sum);
});

test("a refused list sets `noAccess`, until it loads again", async () => {
  const { dispatch, getState } = open();
  const permissions = state.stores.mugs?.permissions ?? {};
  Object.assign(permissions, { owner: false, shop_admin: false, clients_reading: false });
  await expect(dispatch(getClients({ page: 1, q: "a" }))).rejects.toMatchObject({ response: { status: 403 } });
  expect(getState().clients.noAccess).toBe(true);
  permissions.clients_reading = true;
  await dispatch(getClients({ page: 1 }));
  expect(getState().clients.noAccess).toBe(false);
});
