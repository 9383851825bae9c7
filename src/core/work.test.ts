import { openDemoStore } from "../../scripts/demoStore";
import type { RequestFailure } from "./requests/requests";
import { logout } from "./session/session";
import { dispatchInSession } from "./state";
import { dropUpload, hasUploads, isInStep, takeStep, type Upload, upload, uploadsTo, work } from "./work";

const record = "products/1";

/** Uploads that succeed or fail when the test says so. */
function openStore() {
  const store = openDemoStore({ work });
  const sent: { path: string; end: (failure?: RequestFailure) => void }[] = [];
  const send =
    ({ path }: Upload) =>
    () =>
      new Promise<string>((resolve, reject) => {
        sent.push({ path, end: (failure) => (failure ? reject(failure) : resolve(path)) });
      });
  const add = (...paths: string[]) =>
    dispatchInSession(store)(
      upload(
        record,
        paths.map((path) => ({ path })),
        send,
      ),
    );
  const end = async (failure?: RequestFailure) => {
    sent.at(-1)?.end(failure);
    await new Promise(setImmediate);
  };
  const left = () => uploadsTo(store.getState(), record).map(({ path, hasFailed }) => (hasFailed ? `${path}!` : path));
  return { ...store, sent, send, add, end, left };
}

test("files are uploaded one after another, also those chosen later; a failed one waits to be retried or removed", async () => {
  const { dispatch, getState, sent, send, add, end, left } = openStore();
  const first = add("a", "b");
  const second = add("c");
  await end({});
  expect(left()).toEqual(["a!", "b", "c"]);
  await end();
  await end();
  await expect(Promise.all([first, second])).resolves.toEqual([["b"], ["c"]]);
  expect(left()).toEqual(["a!"]);

  const [failed] = uploadsTo(getState(), record);
  if (!failed) throw new Error("Nothing failed");
  dispatch(upload(record, [failed], send));
  await new Promise(setImmediate);
  expect(left()).toEqual(["a"]);
  await end({});
  expect(sent.map(({ path }) => path)).toEqual(["a", "b", "c", "a"]);
  add("d");
  await new Promise(setImmediate);
  await end({ response: { status: 422 } });
  expect(left()).toEqual(["a!"]);
  expect(hasUploads(getState())).toBe(true);
  dispatch(dropUpload({ record, id: failed.id }));
  expect(hasUploads(getState())).toBe(false);
});

test("the end of a session ends its uploads, and delays none in the next one", async () => {
  const { dispatch, sent, add, end, left } = openStore();
  add("a", "b");
  await end();
  dispatch(logout());
  await end();
  add("c");
  await new Promise(setImmediate);
  expect(sent.map(({ path }) => path)).toEqual(["a", "b", "c"]);
  expect(left()).toEqual(["c"]);
});

test("each record takes one step at a time", async () => {
  const { dispatch, getState } = openStore();
  let finish = () => {};
  const step = dispatch(
    takeStep(["orders/1", "orders/2"], () => new Promise<string>((go) => (finish = () => go("x")))),
  );
  await expect(dispatch(takeStep(["orders/2"], async () => "y"))).resolves.toBeUndefined();
  await expect(dispatch(takeStep(["orders/3"], async () => "z"))).resolves.toBe("z");
  expect([1, 2, 3].map((id) => isInStep(getState(), `orders/${id}`))).toEqual([true, true, false]);
  finish();
  await expect(step).resolves.toBe("x");
  expect(isInStep(getState(), "orders/1")).toBe(false);
});
