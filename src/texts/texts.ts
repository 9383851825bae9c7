/** The same tree of texts in another language: a missing or superfluous key does not compile. */
export type Texts<T> = T extends string
  ? string
  : T extends (value: infer Value) => string
    ? (value: Value) => string
    : { [Key in keyof T]: Texts<T[Key]> };
