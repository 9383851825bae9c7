import { useEffect, useState } from "react";
import { ScrollView, View } from "react-native";
import {
  type Account,
  type AccountsAnswer,
  acceptUserInvite,
  createAccountWithReferrer,
  getAccounts,
  rejectUserInvite,
  type UserInvite,
} from "@/core/accountRequests";
import { selectCurrentUserAccounts } from "@/core/accounts";
import { selectCurrentUserUserAccounts } from "@/core/credentials";
import type { ScreenNavigation, ScreenProps } from "@/core/navigation";
import { setLoginData } from "@/core/session";
import { startLogout } from "@/core/signOut";
import { type CompoundAction, useAppDispatch, useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { NoRows } from "@/kit/lists/PagedList";
import { RefreshControl } from "@/kit/lists/RefreshControl";
import { type ListFailure, reasonOf } from "@/kit/lists/usePagedList";
import { BottomStickyButton, CustomText, SegmentButton, Toast } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";
import { AccountRow } from "./AccountRow";
import { InviteActions, UserInviteRow } from "./UserInviteRow";

interface Params {
  /** Whose stores; without it, the current user's. The session stays as it is until one of them is chosen. */
  userId?: number;
  /** Shows the stores that the user may not enter beside the others. */
  withSegments?: boolean;
  /** Where a choice made while signed out leads. */
  nextScreen?: "Auth" | "CheckCodeScreen";
}

enum AccountsSegments {
  Accepted,
  Denied,
}

declare module "@/core/navigation" {
  interface Routes {
    Accounts: Params;
  }
}

/** The stores of a user, with invites to others and the creation of a new one. */
export function AccountsScreen({ navigation, route }: ScreenProps<"Accounts">) {
  const { withSegments, nextScreen } = route.params;
  const userId = useTypeSelector(({ loginData }) => route.params.userId ?? loginData.currentUserId);
  const [segment, setSegment] = useState(AccountsSegments.Accepted);
  const { answer, isBusy, failure, reload, answerInvite, create } = useStores(userId);
  const accepted = useTypeSelector((state) => selectCurrentUserAccounts(state, userId));
  const userAccounts = useTypeSelector((state) => selectCurrentUserUserAccounts(state, userId));
  const { currentAccountId, isAuthenticated } = useTypeSelector((state) => state.loginData);
  const enter = useSwitch(navigation, userId, nextScreen);
  useEndOfVisit(navigation, userId);

  const isDenied = segment === AccountsSegments.Denied;
  const stores = isDenied ? answer.accounts.denied : accepted;
  const invites = isDenied ? [] : answer.user_invites;
  const memberships = isDenied ? answer.user_accounts : userAccounts;

  return (
    <View style={{ flex: 1 }}>
      {withSegments && (
        <View style={{ padding: 16 }}>
          <SegmentButton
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
          <UserInviteRow key={invite.id} invite={invite} callback={answerInvite} disabled={isBusy} />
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
      </ScrollView>
      <BottomStickyButton
        buttonText={strings.authorization.createAccount}
        onPress={create}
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

const refuse = () => Toast.showError(strings.authorization.deniedAccountError);

const noAnswer: AccountsAnswer = { accounts: { accepted: [], denied: [] }, user_accounts: [], user_invites: [] };

function useStores(userId?: number) {
  const dispatch = useAppDispatch();
  const [answer, setAnswer] = useState(noAnswer);
  const [isBusy, setBusy] = useState(true);
  const [failure, setFailure] = useState<ListFailure>();

  // Whatever fails, the lists stay as they were.
  const run = (request: CompoundAction<Promise<void>>) => {
    setBusy(true);
    setFailure(undefined);
    dispatch(request)
      .catch((error) => setFailure(reasonOf(error)))
      .then(() => setBusy(false));
  };

  const reload = () => run(async (ask) => setAnswer(await ask(getAccounts({ userId }))));

  const answerInvite = (action: InviteActions, { id }: UserInvite) =>
    run(async (ask) => {
      await ask(action === InviteActions.Accept ? acceptUserInvite({ id, userId }) : rejectUserInvite({ id, userId }));
      setAnswer((now) => ({ ...now, user_invites: now.user_invites.filter((invite) => invite.id !== id) }));
    });

  const create = () => {
    trackEvent("create_account_click");
    alert(strings.authorization.createAccount, strings.authorization.createAccountDescription, [
      { text: strings.buttons.cancel, style: "cancel" },
      {
        text: strings.buttons.create,
        onPress: () => {
          trackEvent("create_account_accept");
          run(async (ask) => {
            await ask(createAccountWithReferrer({ userId }));
          });
        },
      },
    ]);
  };

  useEffect(reload, []);

  return { answer, isBusy, failure, reload, answerInvite, create };
}

/** Ends the session, so that the next one begins in the chosen store. */
function useSwitch(navigation: ScreenNavigation<Params>, userId?: number, nextScreen?: Params["nextScreen"]) {
  const dispatch = useAppDispatch();
  const { isAuthenticated, currentUserId, currentAccountId } = useTypeSelector((state) => state.loginData);

  return ({ id }: Account) => {
    if (isAuthenticated && userId === currentUserId && id === currentAccountId) {
      navigation.navigate("Home", undefined, { pop: true });
      return;
    }
    trackEvent("change_account");
    dispatch(startLogout(id, userId));
    // Signed in, the end of the session itself brings up the sign-in screens.
    if (!isAuthenticated && nextScreen) navigation.reset({ index: 0, routes: [{ name: nextScreen }] });
  };
}

function useEndOfVisit(navigation: ScreenNavigation<Params>, userId?: number) {
  const dispatch = useAppDispatch();
  const isAuthenticated = useTypeSelector((state) => state.loginData.isAuthenticated);
  const isSaved = useTypeSelector(({ credentials }) => userId !== undefined && userId in credentials.tokens);

  // Another tab or a notice has been opened: the choice is off.
  useEffect(() => {
    if (isAuthenticated) return navigation.addListener("blur", () => navigation.goBack());
  }, [navigation, isAuthenticated]);

  // The service no longer accepts the user.
  useEffect(() => {
    if (!isSaved) navigation.goBack();
  }, [navigation, isSaved]);

  // Whoever has signed in and goes back without choosing a store is not signed in.
  useEffect(
    () => () =>
      dispatch((act, getState) => {
        const { currentAccountId } = getState().loginData;
        if (currentAccountId === undefined) act(setLoginData({ currentUserId: undefined, token: undefined }));
      }),
    [dispatch],
  );
}
