import type { Hono } from "hono";
import type { dictionary } from "../base/collection";
import { fieldErrors } from "../base/failures";
import { refusals } from "../base/refusals";
import type { Store } from "../base/store";
import { needs, type StoreEnv } from "./session";

interface Titled {
  id: number;
  title: string;
}

interface Settings<T> {
  /** The field with the id of the record that a title belongs to, which is `:owner` in the path. */
  ownerKey?: keyof T;
  /** The key of the fields in the body. */
  bodyKey?: string;
  /** Deletes the records that belong to a deleted title. */
  onDelete?: (store: Store, id: number) => void;
}

/** Routes to read, add, rename and delete the titles that the store's staff keep. */
export function serveTitles<T extends Titled>(
  routes: Hono<StoreEnv>,
  path: string,
  titles: ReturnType<typeof dictionary<T>>,
  { ownerKey, bodyKey, onDelete }: Settings<T> = {},
) {
  const mayEdit = needs("products_info_editing");
  const ownerOf = (params: Record<string, string>) => (ownerKey ? { [ownerKey]: Number(params.owner) } : {});
  const titlesOf = (store: Store, params: Record<string, string>) =>
    titles.all(store).filter((one) => !ownerKey || one[ownerKey] === Number(params.owner));

  function titleIn(body: Record<string, unknown>, store: Store, others: T[]) {
    const { title } = (bodyKey ? body[bodyKey] : body) as Titled;
    const { empty, taken } = refusals[store.language];
    if (!title?.trim()) throw fieldErrors({ title: [empty] });
    if (others.some((other) => other.title === title)) throw fieldErrors({ title: [taken] });
    return title;
  }

  routes.get(`${path}.json`, ({ var: { store }, req, json }) => json(titlesOf(store, req.param())));

  routes.post(`${path}.json`, mayEdit, async ({ var: { store }, req, json }) => {
    const title = titleIn(await req.json(), store, titlesOf(store, req.param()));
    return json(titles.add(store, { ...ownerOf(req.param()), title } as unknown as Omit<T, "id">));
  });

  routes.put(`${path}/:id{\\d+}`, mayEdit, async ({ var: { store }, req, json }) => {
    const params = req.param() as { id: string };
    const others = titlesOf(store, params).filter(({ id }) => id !== Number(params.id));
    const title = titleIn(await req.json(), store, others);
    return json(titles.update(store, params.id, { title } as Partial<T>));
  });

  routes.delete(`${path}/:id{\\d+}`, mayEdit, ({ var: { store }, req, json }) => {
    const { id } = req.param() as { id: string };
    titles.remove(store, id);
    onDelete?.(store, Number(id));
    return json({});
  });
}
