/** A record of any kind that can be chosen from a list. */
export interface Choice {
  id?: string | number | null;
  title?: string | null;
  name?: string | null;
  description?: string | null;
}

export const choiceTitle = ({ title, name }: Choice) => title || name || "";
