import { useEffect, useRef, useState } from "react";
import { getFields } from "@/core/dictionaries";
import { type ListFailure, reasonOf } from "@/core/requests/listFailure";
import type { RequestFailure } from "@/core/requests/requests";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { fieldsSelector, paymentGatewaysSelector } from "@/data/dictionarySelectors";
import type { LineChange, Order, OrderChanges, UnsavedOrder } from "@/data/orders/order";
import { buildOrder } from "@/data/orders/orders";
import { getOrderValues, type OrderValues } from "../card/orderForm";
import { type OrderDraft, repeatOrder, toBuild, typedIn, withoutLine, withoutTyped } from "./orderDraft";

type Choice = (draft: OrderDraft) => OrderChanges;

const withChoice = (draft: OrderDraft, choice: Choice): OrderDraft => ({
  ...draft,
  choices: { ...draft.choices, ...choice(draft) },
});

/**
 * The draft of a new order, which the server calculates after each choice. The requests run one after another, so that no
 * answer overwrites a newer one. A refused choice is undone.
 */
export function useOrderDraft(repeated?: UnsavedOrder) {
  const dispatch = useAppDispatch();
  const payments = useTypeSelector(paymentGatewaysSelector);
  const [draft, setDraft] = useState<OrderDraft>(() => (repeated ? repeatOrder(repeated) : { choices: {} }));
  /** The choices that are to be calculated after the running one. They are shown already. */
  const [waiting, setWaiting] = useState<readonly Choice[]>([]);
  const [running, setRunning] = useState(0);
  const [failure, setFailure] = useState<ListFailure>();
  /** The state without the delay of a render, for the next request. */
  const latest = useRef(draft);
  const queue = useRef<Promise<unknown>>(Promise.resolve());
  /** The last choices aren't calculated yet. */
  const isDue = useRef(true);
  const hasChoices = useRef(false);
  /** The error of the last refused choice. */
  const refusal = useRef<unknown>(undefined);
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
    // Not the form's own values: it may not have rendered with the last answer yet.
    const values = { ...getOrderValues({ ...latest.current.order } as Order, fields), ...typed } as OrderValues;
    const answer = await dispatch(buildOrder({ data: toBuild(latest.current, payments, typedIn(values, fields)) }));
    isDue.current = false;
    setFailure(undefined);
    update({ order: withoutTyped(answer, latest.current.order, typed) });
    // The delivery method may change which custom fields an order has.
    dispatch(getFields()).catch(() => undefined);
  };

  /**
   * Applies a choice. If the server refuses the order with it, the choice is taken back, and this rejects. With `isKept` it
   * stays after a lost answer.
   */
  const choose = (choice: Choice, isKept: boolean) => {
    setWaiting((now) => [...now, choice]);
    return inTurn(async () => {
      const { choices } = latest.current;
      setWaiting((now) => now.filter((other) => other !== choice));
      update(withChoice(latest.current, choice));
      try {
        await build();
      } catch (error) {
        if (!isKept || !(error as RequestFailure).isInDoubt) {
          update({ choices });
          refusal.current = error;
          throw error;
        }
        isDue.current = true;
        setFailure(reasonOf(error as RequestFailure));
      }
      hasChoices.current = true;
    });
  };

  /** Removes a line even if the server refuses the order without it: another line may be wrong, too. */
  const removeLine = (line: LineChange) =>
    inTurn(async () => {
      update(withoutLine(latest.current, line));
      isDue.current = true;
      hasChoices.current = true;
      await build().catch((error: RequestFailure) => setFailure(reasonOf(error)));
    });

  /** Waits for the calculation, and repeats a failed one. Rejects if a choice that was shown at the call is refused. */
  const settle = () => {
    const before = refusal.current;
    return inTurn(async () => {
      if (refusal.current !== before) throw refusal.current;
      if (isDue.current) {
        await build().catch((error: RequestFailure) => {
          setFailure(reasonOf(error));
          throw error;
        });
      }
      return latest.current;
    });
  };
  useEffect(() => {
    settle().catch(() => undefined);
  }, []);

  // Without a payment method, since the list wasn't loaded when the form opened.
  const [isBegunWithout] = useState(!repeated && payments.length === 0);
  const firstPayment = payments[0]?.id;
  useEffect(() => {
    if (!isBegunWithout || !firstPayment) return;
    const take = ({ choices }: OrderDraft) => ({ payment_gateway_id: choices.payment_gateway_id ?? firstPayment });
    choose(take, true).catch(() => undefined);
  }, [firstPayment]);

  return {
    ...waiting.reduce(withChoice, draft),
    isPending: running > 0,
    failure,
    settle,
    removeLine,
    /** The draft with the latest choices, also those that aren't rendered yet. */
    latest: () => latest.current,
    hasChoices: () => hasChoices.current,
    /** Sets the function that returns the changed values of the form: the calculation takes them into account. */
    follow: (typed: typeof typing.current) => {
      typing.current = typed;
    },
    /** After the order is created the screen can be left without a question. */
    end: () => {
      hasChoices.current = false;
    },
    /** For a sheet or form that stays open until the server has accepted the choice. */
    tryChoice: (choice: Choice) => choose(choice, false),
    /** The choice stays after a lost answer. Resolves to false if the server has refused it. */
    choose: (choice: Choice) =>
      choose(choice, true).then(
        () => true,
        () => false,
      ),
  };
}
