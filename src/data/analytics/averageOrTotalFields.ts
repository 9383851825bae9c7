const stems = [
  "costs",
  "cost_price",
  "margin",
  "delivery",
  "reverse_delivery",
  "fulfillment",
  "acquiring",
  "promotion",
  "commission",
  "penalties",
] as const;

type Stem = (typeof stems)[number];
type AverageOrTotalField = `${Stem}_${"total" | "average"}`;

/** The product figures that exist both as a total and as an average per piece. */
export const averageOrTotalFields = stems.flatMap((stem): AverageOrTotalField[] => [
  `${stem}_total`,
  `${stem}_average`,
]);

export function isAverageOrTotalField(field: string): field is AverageOrTotalField {
  return (averageOrTotalFields as string[]).includes(field);
}

export function removeAverageOrTotalPrefix(field: AverageOrTotalField): Stem {
  return field.slice(0, field.lastIndexOf("_")) as Stem;
}

export function replaceTotalOrAveragePrefix(field: AverageOrTotalField, isAverage: IsAverage): AverageOrTotalField {
  return `${removeAverageOrTotalPrefix(field)}_${isAverage ? "average" : "total"}`;
}

/** The columns for some fields: a total and its average share one, named without the suffix. */
export function toVisibleFields<Field extends string>(fields: readonly Field[]): VisibleField<Field>[] {
  const visible = fields.map((field) => (isAverageOrTotalField(field) ? removeAverageOrTotalPrefix(field) : field));
  return [...new Set(visible as VisibleField<Field>[])];
}

/** The field that a column shows. */
export function toProductInAnalyticsField<Field extends string>(field: Field, isAverage: IsAverage) {
  const isStem = (stems as readonly string[]).includes(field);
  return (isStem ? `${field}_${isAverage ? "average" : "total"}` : field) as ProductField<Field>;
}

type IsAverage = boolean | 0 | 1;
type VisibleField<Field> = Field extends `${infer Name extends Stem}_${"total" | "average"}` ? Name : Field;
type ProductField<Field extends string> = Field extends Stem ? `${Field}_${"total" | "average"}` : Field;
