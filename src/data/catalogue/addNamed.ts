import { addOnce, isSameText } from "@/core/requests/addOnce";
import type { CompoundAction } from "@/core/state";

interface Named {
  id: number;
  title: string;
}

interface Addition<One> {
  to: string;
  title: string;
  /** The records loaded so far, if any. */
  known?: readonly Pick<Named, "id">[];
  load: () => CompoundAction<Promise<One[]>>;
  create: CompoundAction<Promise<One>>;
}

/**
 * Adds a record that is recognised by its title, such as an option or a copy of a product, without ever adding it
 * twice.
 */
export const addNamed =
  <One extends Named>({ to, title, known, load, create }: Addition<One>): CompoundAction<Promise<One>> =>
  (dispatch) => {
    const isSame = (one: One) => isSameText(one.title, title);
    return dispatch(addOnce({ to, known, newest: () => dispatch(load()), isSame }, () => dispatch(create)));
  };
