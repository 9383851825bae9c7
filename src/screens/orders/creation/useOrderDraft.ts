import { useEffect, useRef, useState } from "react";
import { getFields } from "@/core/dictionaries";
import { type ListFailure, reasonOf } from "@/core/requests/listFailure";
import type { RequestFailure } from "@/core/requests/requests";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { fieldsSelector, paymentGatewaysSelector } from "@/data/dictionarySelectors";
import type { LineChange, Order, OrderChanges, UnsavedOrder } from "@/data/orders/order";
import { buildOrder } from "@/data/orders/orders";
import { getOrderValues, type OrderValues } from "../card/orderForm";
import { changeLines, type OrderDraft, repeatOrder, toBuild, typedIn, withoutLine, withoutTyped } from "./orderDraft";

/**
 * An order that the store works out anew after each choice. The choices go one after another, so that no answer is older
 * than what is shown, and one that the store refuses is taken back.
 */
export function useOrderDraft(repeated?: UnsavedOrder) {
  const dispatch = useAppDispatch();
  const payments = useTypeSelector(paymentGatewaysSelector);
  const [draft, setDraft] = useState<OrderDraft>(() => (repeated ? repeatOrder(repeated) : { choices: {} }));
  const [running, setRunning] = useState(0);
  const [failure, setFailure] = useState<ListFailure>();
  /** The next request can't wait for the screen to be drawn. */
  const latest = useRef(draft);
  const queue = useRef<Promise<unknown>>(Promise.resolve());
  /** What is shown isn't worked out from the choices. */
  const isDue = useRef(true);
  const hasChoices = useRef(false);
  const typing = useRef<() => Partial<OrderValues> | undefined>(undefined);

  const update = (changes: Partial<OrderDraft>) => {
    latest.current = { ...latest.current, ...changes };
    setDraft(latest.current);
  };

  const inTurn = <Result>(task: () => Promise<Result>) => {
    setRunning((count) => count + 1);
    const result = queue.current.then(task);
    const end = () => setRunning((count) => count - 1);
    queue.current = result.then(end, end);
    return result;
  };

  const build = async () => {
    const typed = typing.current?.();
    const fields = dispatch((_, getState) => fieldsSelector(getState()));
    // The form may not show the last answer yet.
    const values = { ...getOrderValues({ ...latest.current.order } as Order, fields), ...typed } as OrderValues;
    const answer = await dispatch(buildOrder({ data: toBuild(latest.current, payments, typedIn(values, fields)) }));
    isDue.current = false;
    setFailure(undefined);
    update({ order: withoutTyped(answer, latest.current.order, typed) });
    // Which fields an order has may follow from its delivery.
    dispatch(getFields()).catch(() => undefined);
  };

  /** Makes a choice. Where nothing keeps it open for another try, it outlives a lost answer. */
  const choose = (change: (draft: OrderDraft) => OrderChanges, isKept: boolean) =>
    inTurn(async () => {
      const { choices } = latest.current;
      update({ choices: { ...choices, ...change(latest.current) } });
      try {
        await build();
        hasChoices.current = true;
      } catch (error) {
        if (isKept && (error as RequestFailure).isInDoubt) {
          isDue.current = true;
          hasChoices.current = true;
          setFailure(reasonOf(error as RequestFailure));
        } else {
          update({ choices });
        }
        throw error;
      }
    });

  /** Takes a line away, also from an order that the store refuses: another line may be what is wrong with it. */
  const removeLine = (line: LineChange) =>
    inTurn(async () => {
      const { order, choices } = latest.current;
      update({
        choices: { ...choices, ...changeLines(latest.current, line, true) },
        order: order && withoutLine(order, line),
      });
      isDue.current = true;
      hasChoices.current = true;
      await build().catch((error: RequestFailure) => setFailure(reasonOf(error)));
    });

  /** Waits until the order is worked out, and tries again where that failed. */
  const settle = () =>
    inTurn(async () => {
      if (isDue.current) {
        await build().catch((error: RequestFailure) => {
          setFailure(reasonOf(error));
          throw error;
        });
      }
      return latest.current;
    });
  useEffect(() => {
    settle().catch(() => undefined);
  }, []);

  // An order that was begun before the payments were known has none.
  const [isBegunWithout] = useState(!repeated && payments.length === 0);
  const firstPayment = payments[0]?.id;
  useEffect(() => {
    if (!isBegunWithout || !firstPayment) return;
    const take = ({ choices }: OrderDraft) => ({ payment_gateway_id: choices.payment_gateway_id ?? firstPayment });
    choose(take, true).catch(() => undefined);
  }, [firstPayment]);

  return {
    ...draft,
    isPending: running > 0,
    failure,
    settle,
    removeLine,
    /** As the next request would send it, with what was chosen a moment ago. */
    latest: () => latest.current,
    hasChoices: () => hasChoices.current,
    /** Takes the form's function that gives what is typed: the store works it in, too. */
    follow: (typed: typeof typing.current) => {
      typing.current = typed;
    },
    /** The order is created: there is nothing left to lose. */
    end: () => {
      hasChoices.current = false;
    },
    /** For a sheet, which stays open until the choice is kept. */
    tryChoice: (change: (draft: OrderDraft) => OrderChanges) => choose(change, false),
    choose: (change: (draft: OrderDraft) => OrderChanges) => choose(change, true).catch(() => undefined),
  };
}
