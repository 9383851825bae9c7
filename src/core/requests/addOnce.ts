import { strings } from "@/texts/strings";
import { Toast } from "../notices/toast";
import type { CompoundAction, RootState } from "../state";
import { SERVER_ERROR } from "./httpStatus";
import { noteOutdated } from "./outdated";
import type { RequestFailure } from "./requests";

interface Item {
  /** Newer items have higher ids. */
  id: number;
}

interface Addition<Added extends Item> {
  /** Names the list that gets the item, such as "orders/12/lines". */
  to: string;
  /** The present items, if they are loaded. */
  known?: readonly Item[];
  /** Loads the present items. With a `count` it needs to load only that many of the newest. */
  newest: (count?: number) => Promise<readonly Added[]>;
  /** Whether an item has the same content as the added one. */
  isSame: (item: Added) => boolean;
  /** Shows an added item that was found after a lost answer. By default all visible data is loaded again. */
  onFound?: (item: Added) => void;
}

interface Try {
  /** The highest id before the request. Undefined if it is certain that nothing was added. */
  before?: Item["id"];
  ended?: Promise<unknown>;
  /** If this session has ended, `ended` never settles. */
  session: number;
}

/** By user, store and list: the latest request that is running, or whose outcome is unknown. */
const tries = new Map<string, Try>();

/**
 * Adds an item that must not be added twice, and returns it. After a lost answer it may have been added all the same: a
 * new item with the same content is the answer then, and nothing is sent again before the present items were checked. A
 * second call waits for a running one. If the failure is `isInDoubt`, it is still unknown whether the item was added.
 */
export const addOnce =
  <Added extends Item, Answer>(
    { to, known, newest, isSame, onFound = noteOutdated }: Addition<Added>,
    send: () => Promise<Answer>,
  ): CompoundAction<Promise<Added | Answer>> =>
  async (_, getState) => {
    const place = placeOf(getState(), to);
    const { sessionNumber: session } = getState().loginData;
    const earlier = tries.get(place);
    const own: Try = { session };

    const load = (count?: number) =>
      newest(count).catch((failure: RequestFailure) => {
        // The requests for the newest items show no toast, but here the user waits for the result.
        if (failure.skipToast && failure.response) Toast.showError(strings.serverError);
        throw failure;
      });

    /** Returns the added item if it is among the new ones. */
    const look = async (before: Item["id"]) => {
      const items = await load();
      const made = items.find((item) => item.id > before && isSame(item));
      if (made) onFound(made);
      else own.before = lastOf(items);
      return made;
    };

    const add = async () => {
      if (earlier?.session === session) await earlier.ended;
      own.before = earlier?.before;
      const made = own.before !== undefined && (await look(own.before));
      if (made) return made;
      own.before ??= lastOf(known ?? (await load(1)));
      try {
        return await send();
      } catch (error) {
        const { isInDoubt, response } = error as RequestFailure;
        const late = isInDoubt && (await look(own.before));
        if (late) {
          // The failed request has shown an error, which turned out wrong.
          Toast.clear();
          return late;
        }
        // A 500 ends the request. After a gateway's error or without an answer the server may still be processing it.
        if (!isInDoubt || response?.status === SERVER_ERROR) own.before = undefined;
        throw error;
      }
    };

    const added = add();
    own.ended = added.catch(() => undefined);
    tries.set(place, own);
    const forget = () => {
      if (tries.get(place) === own) tries.delete(place);
    };
    try {
      const item = await added;
      forget();
      return item;
    } catch (error) {
      const isInDoubt = own.before !== undefined;
      if (isInDoubt) noteOutdated();
      else forget();
      throw error instanceof Error ? error : { ...(error as RequestFailure), isInDoubt };
    }
  };

/** Returns an item whose answer was lost if it is among the known ones now. After that it counts as added. */
export const takeLate =
  <Added extends Item>(
    to: string,
    known: readonly Added[],
    isSame: (item: Added) => boolean,
  ): CompoundAction<Added | undefined> =>
  (_, getState) => {
    const place = placeOf(getState(), to);
    const before = tries.get(place)?.before;
    const made = before === undefined ? undefined : known.find((item) => item.id > before && isSame(item));
    if (made) tries.delete(place);
    return made;
  };

/** Whether a stored text is the one that was sent. Servers trim texts, and may store an empty one as null. */
export const isSameText = (stored?: string | null, sent?: string | null) =>
  (stored ?? "").trim() === (sent ?? "").trim();

const placeOf = ({ loginData: { currentUserId, currentAccountId } }: RootState, to: string) =>
  `${currentUserId}/${currentAccountId}/${to}`;

const lastOf = (items: readonly Item[]) => Math.max(0, ...items.map(({ id }) => id));
