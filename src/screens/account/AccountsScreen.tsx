/*
 * Lists the stores and invites of one user, who needn't be the current one, and enters the store
 * that is tapped. `useStores` supplies the server's answer and the actions on it, while accepted
 * stores and their memberships are read from the app's state. `useSwitch` makes the handler for a
 * tap on an accepted store. `useEndOfVisit` closes the screen when it has lost its purpose, and
 * undoes a login that ended without a store.
 */
import { useEffect, useState } from "react";
import { ScrollView, View } from "react-native";
import type { ScreenNavigation, ScreenProps } from "@/core/navigation";
import { FORBIDDEN } from "@/core/requests/httpStatus";
import type { RequestFailure } from "@/core/requests/requests";
import type { Account } from "@/core/session/accountRequests";
import { selectCurrentUserAccounts } from "@/core/session/accounts";
import { selectCurrentUserUserAccounts } from "@/core/session/credentials";
import { enterStore } from "@/core/session/enterStore";
import { setLoginData } from "@/core/session/session";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { NoRows } from "@/kit/lists/PagedList";
import { RefreshControl } from "@/kit/lists/RefreshControl";
import { BottomStickyButton, CustomText, SegmentButton, Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { AccountRow } from "./AccountRow";
import { UserInviteRow } from "./UserInviteRow";
import { useStores } from "./useStores";

interface Params {
  /** The user whose stores are shown, by default the current one. The session doesn't change until a store is chosen. */
  userId?: number;
  /** Always shows the tab of unavailable stores, even if there are none. */
  withSegments?: boolean;
}

/**
 * `Accepted` is 0 and therefore falsy, so compare a segment with `===` and don't test it for
 * truth.
 */
enum AccountsSegments {
  Accepted,
  Denied,
}

declare module "@/core/navigation" {
  interface Routes {
    Accounts: Params;
  }
}

/** A user's stores and invites, with a button that creates a store. */
export function AccountsScreen({ navigation, route }: ScreenProps<"Accounts">) {
  // Can be undefined if the route names no user and nobody is signed in; the hooks below accept
  // that.
  const userId = useTypeSelector(({ loginData }) => route.params.userId ?? loginData.currentUserId);
  const [segment, setSegment] = useState(AccountsSegments.Accepted);
  const { answer, isBusy, mayChange, failure, reload, answerInvite, create } = useStores(userId);
  const accepted = useTypeSelector((state) => selectCurrentUserAccounts(state, userId));
  const userAccounts = useTypeSelector((state) => selectCurrentUserUserAccounts(state, userId));
  const { currentAccountId, isAuthenticated } = useTypeSelector((state) => state.loginData);
  const enter = useSwitch(navigation, userId, reload);
  useEndOfVisit(navigation, userId);

  const hasSegments = route.params.withSegments || answer.accounts.denied.length > 0;
  // Depends on `hasSegments` too: if a reload removes the last denied store and the tabs
  // disappear, `segment` may still be `Denied`, and the user would otherwise be stuck on an empty
  // list with no way back.
  const isDenied = hasSegments && segment === AccountsSegments.Denied;
  // Stores and memberships have to come from the same side, the answer for denied ones and the
  // state for accepted ones. Otherwise a row would look for its role in the wrong list.
  const stores = isDenied ? answer.accounts.denied : accepted;
  const invites = isDenied ? [] : answer.user_invites;
  const memberships = isDenied ? answer.user_accounts : userAccounts;

  return (
    <View style={{ flex: 1 }}>
      {hasSegments && (
        <View style={{ padding: 16 }}>
          <SegmentButton
            name={strings.authorization.shops}
            fullWidth
            segments={[
              { key: AccountsSegments.Accepted, title: strings.authorization.acceptedAccounts, onPress: setSegment },
              { key: AccountsSegments.Denied, title: strings.authorization.deniedAccounts, onPress: setSegment },
            ]}
          />
        </View>
      )}
      <ScrollView refreshControl={<RefreshControl refreshing={isBusy} onRefresh={reload} />}>
        {invites.map((invite) => (
          <UserInviteRow key={invite.id} invite={invite} callback={answerInvite} disabled={!mayChange} />
        ))}
        {stores.map((account) => (
          <AccountRow
            key={account.id}
            account={account}
            userAccount={memberships.find(({ account_id }) => account_id === account.id)}
            isCurrentAccount={account.id === currentAccountId}
            onPress={isDenied ? refuse : enter}
          />
        ))}
        {!isBusy && !stores.length && !invites.length && (
          <NoRows list={{ failure, refreshing: isBusy, refresh: reload }} empty={noStores} />
        )}
        {failure && stores.length + invites.length > 0 && <LoadFailure failure={failure} repeat={reload} />}
      </ScrollView>
      <BottomStickyButton
        buttonText={strings.authorization.createAccount}
        onPress={create}
        disabled={!mayChange}
        withSafeArea={!isAuthenticated}
      />
    </View>
  );
}

const noStores = (
  <CustomText color="secondaryText" style={{ padding: 32, textAlign: "center" }}>
    {strings.noResults}
  </CustomText>
);

/**
 * Takes the place of `enter` on the tab of denied stores, so a tap there shows a message and
 * leaves the session as it is.
 */
const refuse = () => Toast.showError(strings.authorization.deniedAccountError);

/** Changes to the chosen store. If that is the current one, it only closes the screen. */
function useSwitch(navigation: ScreenNavigation<Params>, userId: number | undefined, reload: () => void) {
  const dispatch = useAppDispatch();
  const { isAuthenticated, currentUserId, currentAccountId } = useTypeSelector((state) => state.loginData);

  return ({ id }: Account) => {
    // All three conditions are needed, because two users can share a store. If user 7 is in store
    // 3 and taps store 3 in the list of user 8, the ids of the users differ and the code goes on
    // to `enterStore(3, 8)`.
    if (isAuthenticated && userId === currentUserId && id === currentAccountId) return navigation.popToTop();
    if (userId === undefined) return;
    trackEvent("change_account");
    // Only a forbidden answer reloads the list. A failure without a response has no status, so it
    // changes nothing here.
    dispatch(enterStore(id, userId)).catch(({ response }: RequestFailure) => {
      // The user has lost access to the store, so the list is outdated.
      if (response?.status === FORBIDDEN) reload();
    });
  };
}

function useEndOfVisit(navigation: ScreenNavigation<Params>, userId?: number) {
  const dispatch = useAppDispatch();
  const isAuthenticated = useTypeSelector((state) => state.loginData.isAuthenticated);
  // The `in` operator turns the number into a key, so user 7 is looked up as "7". A missing user
  // counts as not saved, which closes the screen.
  const isSaved = useTypeSelector(({ credentials }) => userId !== undefined && userId in credentials.tokens);

  // Closes the screen when another tab or a notification is opened.
  useEffect(() => {
    // `addListener` returns the function that unsubscribes, and React runs it as the effect's
    // clean-up. Before the login is complete there is no listener, so losing focus doesn't close
    // the screen.
    if (isAuthenticated) return navigation.addListener("blur", () => navigation.goBack());
  }, [navigation, isAuthenticated]);

  // The user's token was refused, and the saved user removed.
  useEffect(() => {
    if (!isSaved) navigation.goBack();
  }, [navigation, isSaved]);

  // A user who signs in and goes back without choosing a store is signed out again.
  useEffect(
    () => () =>
      dispatch((act, getState) => {
        // Read from the state when the screen is unmounted. A value taken from the render would
        // date from the time the effect was set up, so a store entered since then would look like
        // none, and the new login would be cleared.
        const { currentAccountId } = getState().loginData;
        if (currentAccountId === undefined) act(setLoginData({ currentUserId: undefined, token: undefined }));
      }),
    [dispatch],
  );
}
