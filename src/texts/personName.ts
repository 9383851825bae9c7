interface Person {
  surname?: string | null;
  name?: string | null;
  middlename?: string | null;
}

/** A person's full name, without those parts that are not known. */
export const personName = ({ surname, name, middlename }: Person) =>
  [surname, name, middlename].filter(Boolean).join(" ");
