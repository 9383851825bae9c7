/*
 * Loads a user's stores and invites and runs the changes made to them. Loading and changing both
 * go through one runner, which keeps the busy flag and the failure. Changes are offered only while
 * nothing runs and the list is known to be current. The first load starts on mount.
 */
import { useEffect, useState } from "react";
import { useReconnection } from "@/core/hooks/useReconnection";
import { type ListFailure, reasonOf } from "@/core/requests/listFailure";
import type { RequestFailure } from "@/core/requests/requests";
import {
  type AccountsAnswer,
  acceptUserInvite,
  createAccountWithReferrer,
  getAccounts,
  rejectUserInvite,
  type UserInvite,
} from "@/core/session/accountRequests";
import { useAppDispatch } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";
import { InviteActions } from "./UserInviteRow";

/**
 * Has the full shape of an answer, so the lists can be read before the first load ends.
 */
const noAnswer: AccountsAnswer = { accounts: { accepted: [], denied: [] }, user_accounts: [], user_invites: [] };

/** A user's stores and invites, with the actions on that list. */
export function useStores(userId?: number) {
  const dispatch = useAppDispatch();
  const [answer, setAnswer] = useState(noAnswer);
  // Starts as true because the first load begins right after the first render.
  const [isBusy, setBusy] = useState(true);
  const [isUpToDate, setUpToDate] = useState(false);
  const [failure, setFailure] = useState<ListFailure>();

  const load = async () => {
    setAnswer(await dispatch(getAccounts({ userId })));
    setUpToDate(true);
  };

  // After a failure the lists stay as they are.
  const run = (task: () => Promise<void>) => {
    setBusy(true);
    setFailure(undefined);
    // The catch comes before the final step, so the busy flag is cleared after success and failure
    // alike.
    task()
      .catch((error: RequestFailure) => setFailure(reasonOf(error)))
      .then(() => setBusy(false));
  };

  /** A failed change may still have been made, so the list is loaded again before another try. */
  const change = (request: () => Promise<unknown>) =>
    run(async () => {
      try {
        await request();
      } catch {
        // Set before loading, so if that fails too, changes stay blocked until a reload succeeds.
        // Only the failure of the load reaches the runner; the error of the change itself isn't
        // reported here.
        setUpToDate(false);
        await load();
      }
    });

  const answerInvite = (action: InviteActions, { id }: UserInvite) =>
    change(async () => {
      const send = action === InviteActions.Accept ? acceptUserInvite : rejectUserInvite;
      await dispatch(send({ id, userId }));
      // Reached only after the request succeeds. The invite is taken out locally, without loading
      // the list again.
      setAnswer((now) => ({ ...now, user_invites: now.user_invites.filter((invite) => invite.id !== id) }));
    });

  const create = () => {
    trackEvent("create_account_click");
    alert(strings.authorization.createAccount, strings.authorization.createAccountDescription, [
      { text: strings.buttons.cancel, style: "cancel" },
      {
        text: strings.buttons.create,
        // The request starts only from this button; the click and the confirmation are tracked as
        // separate events.
        onPress: () => {
          trackEvent("create_account_accept");
          change(() => dispatch(createAccountWithReferrer({ userId })));
        },
      },
    ]);
  };

  const reload = () => run(load);
  useEffect(reload, []);
  useReconnection(failure === "offline", reload, isBusy);

  return { answer, isBusy, mayChange: isUpToDate && !isBusy, failure, reload, answerInvite, create };
}
