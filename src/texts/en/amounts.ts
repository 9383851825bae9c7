/** Money, counts and their units. */
export const amounts = {
  price: "Price",
  total: "Total",
  sum: "Sum",
  quantity: "Quantity",
  unit: "pce",
  weight: "Weight",
  weightUnit: "kg",
  shortDay: "d.",
};
