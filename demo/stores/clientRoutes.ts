/*
 * Answers the admin app's requests to list, show, create and change a store's clients, and to name
 * those who take part in chats. A change passes `refuseWrong` before `apply` touches the client,
 * so a refused request leaves nothing behind. Full clients go out through `withOrders`, which adds
 * what is not stored with them: tags in full and the totals of their orders.
 */
import { fieldErrors } from "../base/failures";
import { found, pageOf } from "../base/paging";
import { refusals } from "../base/refusals";
import type { Store } from "../base/store";
import { type Client, clients } from "./clients";
import { tagsOf } from "./clientTags";
import { fields } from "./fields";
import { changeValues } from "./fieldValues";
import type { FieldValue } from "./order";
import { orders } from "./orders";
import { adminRoutes, needs } from "./session";
import { type AddressChanges, blankAddress, changeAddress } from "./shippingAddress";

export const clientRoutes = adminRoutes();

clientRoutes.get("/mobile/clients.json", needs("clients_reading"), (context) => {
  const { store } = context.var;
  // Reversed to put the newest first. Search comes before paging, and order totals are computed
  // just for the page that is sent.
  const matching = found(clients.all(store).reverse(), context.req.query("q"), textsOf);
  return context.json(withOrders(store, pageOf(context, matching)));
});

clientRoutes.get("/clients/:id{\\d+}", needs("clients_reading"), ({ var: { store }, req, json }) =>
  json(withOrders(store, [clients.get(store, req.param("id"))])[0]),
);

clientRoutes.post("/clients.json", needs("clients_editing"), async ({ var: { store }, req, json }) => {
  const changes: ClientChanges = await req.json();
  // The defaults make a missing type, name or phone count as sent, so an obligatory name can't be
  // left out of a new client. Values from the request override them.
  refuseWrong(store, { type: individual, name: "", phone: "", ...changes });
  const client = clients.add(store, blankClient());
  apply(client, changes);
  return json(withOrders(store, [client])[0]);
});

clientRoutes.put("/clients/:id{\\d+}", needs("clients_editing"), async ({ var: { store }, req, json }) => {
  const client = clients.get(store, req.param("id"));
  const changes: ClientChanges = await req.json();
  // Which rules apply depends on the type and on being registered, so the stored values stand in
  // when the request lacks them. The id lets the client keep its own email.
  refuseWrong(store, { type: client.type, registered: client.registered, ...changes }, client.id);
  apply(client, changes);
  return json(withOrders(store, [client])[0]);
});

/** The clients of chats. */
clientRoutes.get("/mobile_chats/clients_by_ids.json", ({ var: { store }, req, json }) => {
  const ids = (req.query("client_ids") ?? "").split(",");
  // Ids without a client are left out, so the answer may be shorter than the request.
  return json(
    ids
      .flatMap((id) => clients.find(store, id) ?? [])
      .map((client) => {
        const tag = tagsOf(store, client).find(({ attached }) => attached);
        return {
          id: client.id,
          name: [client.name, client.surname].filter(Boolean).join(" "),
          client_tag: tag ? { color: tag.color, text: tag.text } : null,
        };
      }),
  );
});

/** A client as the app sends it: the store's own fields, the address and so on come under names of their own. */
type ClientChanges = Partial<Client> & {
  fields_values_attributes?: Partial<FieldValue>[];
  default_address_attributes?: AddressChanges;
  [systemField: string]: unknown;
};

const individual = "Client::Individual";

const textsOf = ({ surname, name, middlename, contact_name, phone, email }: Client) => [
  surname,
  name,
  middlename,
  contact_name,
  phone,
  email,
];

/** Clients as the app gets them: with their tags, and the number and sum of their orders. */
function withOrders(store: Store, list: Client[]) {
  // Each client starts at zero, so one without orders still gets both numbers. Archived orders and
  // those of clients outside the list are skipped: orders of 500 and 700 and an archived one of
  // 300 give a count of 2 and a turnover of 1200.
  const sums = new Map(list.map(({ id }) => [id as number | null, { orders_count: 0, turnover: 0 }]));
  for (const { client_id, archived, total_price } of orders.all(store)) {
    const sum = archived ? undefined : sums.get(client_id);
    if (!sum) continue;
    sum.orders_count += 1;
    sum.turnover += total_price;
  }
  // The tag ids are replaced by whole tags. The client is looked up again because `client` has
  // just lost the ids that `tagsOf` needs.
  return list.map(({ tag_ids: _, attached_tag_id: __, ...client }) => ({
    ...client,
    ...sums.get(client.id),
    client_tags: tagsOf(store, clients.get(store, client.id)),
  }));
}

/** Checks only the fields that were sent. */
function refuseWrong(store: Store, changes: ClientChanges, ownId?: number) {
  const { empty, notPhone, notEmail, taken } = refusals[store.language];
  const { type, registered, phone, email, fields_values_attributes: values = [] } = changes;
  const errors: Record<string, string[]> = {};
  // A field counts if it is meant for all clients (6), for individuals (2) or for the other type
  // (5). A system field is sent under its own name, a store's own field in the list of values,
  // with errors under a key like `field_12`.
  for (const { id, system_name, obligatory, active, destiny } of fields.all(store)) {
    if (!obligatory || !active || ![destinyOfAll, type === individual ? 2 : 5].includes(destiny)) continue;
    if (system_name && changes[system_name] !== undefined && isBlank(changes[system_name]))
      errors[system_name] = [empty];
    if (values.some((one) => one.field_id === id && isBlank(one.value))) errors[`field_${id}`] = [empty];
  }
  // The length includes spaces and punctuation but not the leading plus: "+7 (900) 123-45-67" has
  // 17 characters and passes, "12345" does not. An empty phone is left to the loop above.
  if (phone && !/^\+?[\d\s()-]{10,20}$/.test(phone)) errors.phone = [notPhone];
  if (email && !/^\S+@\S+\.\S+$/.test(email)) errors.email = [notEmail];
  else if (email && clients.all(store).some((one) => one.id !== ownId && one.email === email)) errors.email = [taken];
  else if (registered && email !== undefined && !email) errors.email = [empty];
  // Thrown after all checks, so the app gets every wrong field at once.
  if (Object.keys(errors).length) throw fieldErrors(errors);
}

const destinyOfAll = 6;
/**
 * Null, undefined and mere spaces are blank; 0 and false are not.
 */
const isBlank = (value: unknown) => !String(value ?? "").trim();

function apply(client: Client, changes: ClientChanges) {
  const {
    fields_values_attributes = [],
    default_address_attributes: address,
    // These are computed, or have requests of their own.
    id: _id,
    fields_values: _values,
    default_address: _address,
    client_tags: _tags,
    orders_count: _count,
    turnover: _turnover,
    ...plain
  } = changes;
  // Keys that were not sent keep their values, while a null that was sent overwrites.
  Object.assign(client, plain);
  changeValues(client.fields_values, fields_values_attributes);
  if (address) {
    client.default_address ??= blankAddress();
    changeAddress(client.default_address, address);
  }
}

/**
 * A function, so that each client gets arrays of its own; `apply` and the tag routes change them
 * in place.
 */
const blankClient = (): Omit<Client, "id"> => ({
  type: individual,
  name: "",
  surname: "",
  middlename: "",
  contact_name: "",
  phone: null,
  email: null,
  registered: false,
  consent_to_personal_data: false,
  bonus_points: 0,
  default_address: null,
  fields_values: [],
  tag_ids: [],
  attached_tag_id: null,
});
