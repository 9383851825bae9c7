import { strings } from "@/texts/strings";
import { Toast } from "../notices/toast";
import type { CompoundAction, RootState } from "../state";
import { SERVER_ERROR } from "./httpStatus";
import { noteOutdated } from "./outdated";
import type { RequestFailure } from "./requests";

interface Item {
  /** Newer ones are higher. */
  id: number;
}

interface Addition<Added extends Item> {
  /** Where it is added. */
  to: string;
  /** What stands there already, as far as it is loaded. */
  known?: readonly Item[];
  /** Loads what stands there now. */
  newest: () => Promise<readonly Added[]>;
  /** Whether an item holds what is added. */
  isSame: (item: Added) => boolean;
  /** Shows one that was found where it belongs. By itself all that is in sight loads again. */
  onFound?: (item: Added) => void;
}

interface Try {
  /** The last item from before. Without it, nothing has been added. */
  before?: Item["id"];
  ended?: Promise<unknown>;
  /** Once this is over, nobody hears how it ended. */
  session: number;
}

/** By user, store and place, the last that is on its way or was sent without a clear answer. */
const tries = new Map<string, Try>();

/**
 * Adds what must not stand there twice, and gives it. It may have been added although no answer came: what is new there
 * since and holds the same is the answer, and before that has been looked for nothing is sent again. Nor is what is still on
 * its way. A failure that is still `isInDoubt` leaves that open.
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

    const load = () =>
      newest().catch((failure: RequestFailure) => {
        // A form that looks when it opens says nothing of a failure. Whoever waits for what they add has to know.
        if (failure.skipToast && failure.response) Toast.showError(strings.serverError);
        throw failure;
      });

    /** Gives what is new there since. */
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
      own.before ??= lastOf(known ?? (await load()));
      try {
        return await send();
      } catch (error) {
        const { isInDoubt, response } = error as RequestFailure;
        const late = isInDoubt && (await look(own.before));
        if (late) {
          // The user has been told of a failure that was none.
          Toast.clear();
          return late;
        }
        // A server that failed is through with it; one that didn't answer may still be at work.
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

/** Gives what was sent without a clear answer if it is among the known items now, and counts it as added. */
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

const placeOf = ({ loginData: { currentUserId, currentAccountId } }: RootState, to: string) =>
  `${currentUserId}/${currentAccountId}/${to}`;

const lastOf = (items: readonly Item[]) => Math.max(0, ...items.map(({ id }) => id));
