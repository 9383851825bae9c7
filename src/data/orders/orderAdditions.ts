import { addOnce, isSameText, takeLate } from "@/core/requests/addOnce";
import type { CompoundAction } from "@/core/state";
import type { Decimal, Discount, DiscountChange, LineChange, Order, OrderChanges, OrderLine } from "./order";
import { getOrder, updateOrder } from "./orders";

// Adds parts to a saved order. If an answer is lost, a retry doesn't add them again.

/** A saved part, which has an id. */
type Stored<Part> = Part & { id: number };

export const addLine = (order: Order, line: LineChange) =>
  add(
    order,
    "lines",
    linesOf,
    ({ variant_id, quantity, sale_price }) =>
      variant_id === line.variant_id && isSame(quantity, line.quantity) && isSame(sale_price, line.sale_price),
    { order_lines_attributes: [line] },
  );

export const addDiscount = (order: Order, discount: DiscountChange) =>
  add(
    order,
    "discounts",
    discountsOf,
    (one) =>
      one.type_id === discount.type_id &&
      isSame(one.discount, discount.discount) &&
      isSameText(one.description, discount.description),
    { discounts_attributes: [discount] },
  );

/** The server turns the coupon into a discount with a description of its own. */
export const addCoupon = (order: Order, coupon: string) =>
  add(order, `coupons/${coupon}`, discountsOf, () => true, { coupon });

/** Once the user has seen a discount, adding an equal one is intended, and no retry after a lost answer. */
export const noteSeenDiscounts = (order: Order) =>
  takeLate(placeIn(order, "discounts"), discountsOf(order) ?? [], () => true);

const add =
  <Part extends { id: number }>(
    order: Order,
    kind: string,
    partsOf: (order: Order) => readonly Part[] | undefined,
    isSamePart: (part: Part) => boolean,
    data: OrderChanges,
  ): CompoundAction<Promise<unknown>> =>
  (dispatch) => {
    const { id } = order;
    const newest = async () => partsOf(await dispatch(getOrder({ id }))) ?? [];
    const place = { to: placeIn(order, kind), known: partsOf(order), newest, isSame: isSamePart };
    return dispatch(addOnce(place, () => dispatch(updateOrder({ id, data }))));
  };

const placeIn = ({ id }: Order, kind: string) => `orders/${id}/${kind}`;

const linesOf = (order: Order): readonly OrderLine[] | undefined => order.order_lines;
const discountsOf = (order: Order) => order.discounts as Stored<Discount>[] | undefined;

/** Fields that were left empty are filled in by the server, so any value counts as the same. */
const isSame = (stored: Decimal, sent?: Decimal | null) =>
  sent === undefined || sent === null || sent === "" || Number(stored) === Number(String(sent).replace(",", "."));
