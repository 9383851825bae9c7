/*
 * Seeds each store with 140 tasks for its staff and serves them over HTTP. The list is searched,
 * filtered, sorted and then paged, and reading it needs another right than changing it. Bodies of
 * new and changed tasks pass through `fieldsOf`, which lets only the known fields into the store.
 * Tasks leave through `withOrder`, which replaces nothing but adds a short form of the linked
 * order.
 */
import { many, records } from "../base/collection";
import { fieldErrors } from "../base/failures";
import { found, pageOf } from "../base/paging";
import { daysAgo } from "../base/random";
import { refusals } from "../base/refusals";
import type { Store } from "../base/store";
import { staffOf } from "./dictionaries";
import { orders } from "./orders";
import { adminRoutes, needs } from "./session";

interface Task {
  id: number;
  title: string;
  description: string;
  deadline_at: string;
  complete: boolean;
  assignee_id: number | null;
  order_id: number | null;
  created_at: string;
}

export const tasks = records<Task>("tasks", ({ store, random, text }) => {
  const titles = [
    text("Call the buyer back", "Перезвонить покупателю"),
    text("Order more boxes", "Заказать ещё коробок"),
    text("Take pictures of the new goods", "Сфотографировать новинки"),
    text("Ask where the parcel is", "Узнать, где посылка"),
    text("Count what is left in the warehouse", "Пересчитать остатки на складе"),
    text(
      "Agree with the engraver on the letters for the wedding set, and send the buyer a picture before it is too late",
      "Согласовать с гравировщиком шрифт для свадебного набора и отправить покупателю фотографию до начала работы",
    ),
  ] as const;
  const staff = staffOf(store);
  // Tasks refer to the last 200 orders of the list at most. An index that hits no order gives null
  // below.
  const recent = orders.all(store).slice(-200);
  return many(140, (id) => {
    // Four tasks are made per day, and higher ids are newer: id 140 has age 0, id 100 is 10 days
    // old.
    const age = (140 - id) / 4;
    // The deadline falls up to 7 days after the creation: age 2 and a draw of 70 give
    // `daysAgo(-5)`, which is 5 days ahead. So tasks older than 7 days are all past their
    // deadline, and those are mostly complete.
    return {
      id,
      title: random.pick(titles),
      description: random.chance(0.4) ? text("The number is in the order", "Номер есть в заказе") : "",
      deadline_at: daysAgo(age - random.integer(0, 70) / 10),
      complete: random.chance(age > 7 ? 0.8 : 0.2),
      assignee_id: random.chance(0.7) ? (staff[random.integer(0, staff.length - 1)]?.id ?? null) : null,
      order_id: random.chance(0.6) ? (recent[random.integer(0, recent.length - 1)]?.id ?? null) : null,
      created_at: daysAgo(age),
    };
  });
});

export const taskRoutes = adminRoutes();

const mayEdit = needs("orders_info_editing");

// Empty parameters filter nothing. Any `completed` other than "true" asks for open tasks, and an
// `assignee` other than "me" is ignored. The sort works on the array that `filter` made, so the
// stored order stays as it is. "desc" also turns round the order of ties.
taskRoutes.get("/user_tasks.json", needs("orders_reading"), (context) => {
  const { store, user } = context.var;
  const { q, order_id, completed, assignee, sort = "status", sort_order } = context.req.query();
  const matching = found(tasks.all(store), q, ({ title, description }) => [title, description])
    .filter((task) => !order_id || task.order_id === Number(order_id))
    .filter((task) => !completed || task.complete === (completed === "true"))
    .filter((task) => assignee !== "me" || task.assignee_id === user.id)
    .sort((a, b) => orderOf(a, b, sort) * (sort_order === "desc" ? -1 : 1));
  // An order's tasks aren't paged.
  const page = order_id ? matching : pageOf(context, matching);
  return context.json(page.map((task) => withOrder(store, task)));
});

taskRoutes.post("/user_tasks.json", mayEdit, async ({ var: { store }, req, json }) => {
  const fields = fieldsOf(store, await req.json());
  // The sent fields come last to override the blanks. They can't replace `created_at`, because
  // `fieldsOf` drops it.
  return json(withOrder(store, tasks.add(store, { ...blank, created_at: new Date().toISOString(), ...fields })));
});

taskRoutes.put("/user_tasks/:id{\\d+}", mayEdit, async ({ var: { store }, req, json }) => {
  const fields = fieldsOf(store, await req.json());
  return json(withOrder(store, tasks.update(store, req.param("id"), fields)));
});

taskRoutes.delete("/user_tasks/:id{\\d+}", mayEdit, ({ var: { store }, req, json }) => {
  tasks.remove(store, req.param("id"));
  return json({});
});

/**
 * These keys are also the list of fields that a client may set, see `fieldsOf`.
 */
const blank: Omit<Task, "id" | "created_at"> = {
  title: "",
  description: "",
  deadline_at: daysAgo(-1),
  complete: false,
  assignee_id: null,
  order_id: null,
};

function fieldsOf(store: Store, sent: Partial<Task>): Partial<Task> {
  // A change may leave the title out, but can't blank it: "  " is refused.
  if (sent.title !== undefined && !sent.title.trim()) throw fieldErrors({ title: [refusals[store.language].empty] });
  const keys = Object.keys(blank) as (keyof typeof blank)[];
  // Only undefined counts as not sent. A null is kept, so `assignee_id: null` takes the task from
  // its assignee.
  return Object.fromEntries(keys.filter((key) => sent[key] !== undefined).map((key) => [key, sent[key]]));
}

/** Sorting by status puts open tasks first. */
function orderOf(a: Task, b: Task, sort: string) {
  if (sort === "created_at") return a.created_at.localeCompare(b.created_at);
  const byDeadline = a.deadline_at.localeCompare(b.deadline_at);
  // Open minus complete is 0 - 1 = -1, so the open task goes first; equal states give 0 and fall
  // through to the deadline. Unknown sort names end up here too.
  return sort === "deadline_at" ? byDeadline : Number(a.complete) - Number(b.complete) || byDeadline;
}

function withOrder(store: Store, task: Task) {
  const order = orders.find(store, task.order_id);
  return { ...task, order: order && { id: order.id, number: order.number } };
}
