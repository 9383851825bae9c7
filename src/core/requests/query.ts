type QueryValue = string | number | boolean | null | undefined | readonly (string | number | boolean)[];

export type Query = { readonly [key: string]: QueryValue };

/** Lists are sent as one `key[]=value` per element. Null, undefined and empty lists are left out, empty texts not. */
export function writeQuery(query: Query): string {
  return Object.entries(query)
    .flatMap(([key, value]) => {
      if (value === null || value === undefined) return [];
      return Array.isArray(value) ? value.map((item) => pair(`${key}[]`, item)) : [pair(key, value)];
    })
    .join("&");
}

const pair = (key: string, value: unknown) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`;
