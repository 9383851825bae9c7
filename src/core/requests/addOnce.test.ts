/*
 * Checks that `addOnce` doesn't add an item twice when answers get lost or calls overlap, and that
 * `takeLate` finds an item that turns up later. `openOrder` plays the server: an array holds the
 * discounts, and the switches in `line` decide which step fails. A test flips them between calls,
 * then compares what was sent with what was added.
 */
import { strings } from "@/texts/strings";
import { Toast } from "../notices/toast";
import type { AppDispatch, RootState } from "../state";
import { addOnce, takeLate } from "./addOnce";
import type { RequestFailure } from "./requests";

interface Discount {
  id: number;
  sum: number;
}

const lost: RequestFailure = { isInDoubt: true };
let orders = 0;

/** A simulated order. `line` sets whether requests arrive, answers come back, and the order can be loaded. */
function openOrder() {
  const discounts: Discount[] = [{ id: 1, sum: 5 }];
  const line = { answers: true, arrives: true, loads: true, status: undefined as number | undefined };
  const state = { loginData: { currentUserId: 1, currentAccountId: 1, sessionNumber: 1 } };
  const dispatch = ((thunk: (dispatch: AppDispatch, getState: () => RootState) => unknown) =>
    thunk(dispatch, () => state as RootState)) as AppDispatch;
  // Unfinished tries stay in a map under user, store and list, so a new list name keeps one test's
  // tries out of the next.
  const to = `orders/${++orders}`;
  const sent = jest.fn();

  // `null` stands for items that aren't loaded yet; `undefined` would bring in the default copy.
  const add = (sum: number, known: readonly Discount[] | null = [...discounts]) =>
    dispatch(
      addOnce(
        {
          to,
          known: known ?? undefined,
          // `addOnce` shows its own error only for a failure that has both `skipToast` and a
          // `response`.
          newest: async () =>
            line.loads ? [...discounts] : Promise.reject({ skipToast: true, response: { status: 500 } }),
          isSame: (one: Discount) => one.sum === sum,
        },
        async () => {
          sent(sum);
          // The item is stored before the answer is chosen, so an answer can be lost although the
          // item was added.
          if (line.arrives) discounts.push({ id: discounts.length + 1, sum });
          await null;
          const response = line.status ? { status: line.status } : undefined;
          return line.answers ? discounts.at(-1) : Promise.reject({ ...lost, response });
        },
      ),
    );
  const turnedUp = (sum: number) => dispatch(takeLate(to, discounts, (one) => one.sum === sum));
  return { discounts, line, state, sent, add, turnedUp };
}

test("if the present items can't be loaded, nothing is sent and an error is shown", async () => {
  const { line, sent, add } = openOrder();
  const tell = jest.spyOn(Toast, "showError");
  line.loads = false;
  await expect(add(7, null)).rejects.toBeDefined();
  expect(tell).toHaveBeenCalledWith(strings.serverError);
  expect(sent).not.toHaveBeenCalled();
});

test("after a lost answer the added item is found and the error is taken back; another equal one can be added", async () => {
  const { discounts, line, add } = openOrder();
  const clear = jest.spyOn(Toast, "clear");
  line.answers = false;
  // The highest id before sending is 1, so the new item 2 is taken for the lost one and the equal
  // discount 1 isn't. The next call starts from 2 and finds 3.
  await expect(add(5)).resolves.toEqual({ id: 2, sum: 5 });
  expect(clear).toHaveBeenCalledTimes(1);
  await expect(add(5)).resolves.toEqual({ id: 3, sum: 5 });
  expect(discounts).toHaveLength(3);
});

test("nothing is sent again while it is unknown whether the item was added", async () => {
  const { line, sent, add } = openOrder();
  Object.assign(line, { answers: false, loads: false });
  await expect(add(7)).rejects.toMatchObject({ isInDoubt: true });
  // The first failure left the mark at id 1, so this call loads the list before sending and fails
  // there.
  await expect(add(7)).rejects.toMatchObject({ isInDoubt: true });
  Object.assign(line, { answers: true, loads: true });
  // The list loads now, and item 2 is above the mark: it is returned without a second request.
  // That settles the try, so the last call sends again.
  await expect(add(7)).resolves.toEqual({ id: 2, sum: 7 });
  expect(sent).toHaveBeenCalledTimes(1);
  await add(7);
  expect(sent).toHaveBeenCalledTimes(2);
});

test("an item that is being sent isn't sent again, and a different one is", async () => {
  const { discounts, add } = openOrder();
  // Each call waits for the one before. The second finds 7 as item 2 and sends nothing. The third
  // finds no 8 above id 1, moves the mark to 2 and sends. The fourth finds item 3.
  await Promise.all([add(7), add(7), add(8), add(8)]);
  expect(discounts.map(({ sum }) => sum)).toEqual([5, 7, 8]);
});

test.each([
  ["no answer", undefined, true],
  ["a gateway's timeout", 504, true],
  ["a server error", 500, false],
])("whether an item that isn't found may still be added after %s", async (_, status, isInDoubt) => {
  const { line, add } = openOrder();
  Object.assign(line, { answers: false, arrives: false, status });
  // Discount 1 has the same sum but isn't above the mark, so it isn't mistaken for the lost item.
  // Only the 500 clears the mark, which ends the doubt.
  await expect(add(5)).rejects.toMatchObject({ isInDoubt });
});

test("`takeLate` finds an item after a lost answer, once, and in the same store only", async () => {
  const { line, state, add, turnedUp } = openOrder();
  Object.assign(line, { answers: false, loads: false });
  await expect(add(7)).rejects.toBeDefined();
  state.loginData.currentAccountId = 2;
  expect(turnedUp(7)).toBeUndefined();
  state.loginData.currentAccountId = 1;
  expect(turnedUp(7)).toEqual({ id: 2, sum: 7 });
  // The first find deleted the try, so there is no mark left to search from.
  expect(turnedUp(7)).toBeUndefined();
});
