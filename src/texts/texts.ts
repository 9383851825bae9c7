/** The type of the same texts in another language: a missing or an extra key doesn't compile. */
export type Texts<T> = T extends string
  ? string
  : T extends (value: infer Value) => string
    ? (value: Value) => string
    : { [Key in keyof T]: Texts<T[Key]> };
