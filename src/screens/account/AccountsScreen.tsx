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
import { setCurrentUser, startLogout } from "@/core/signOut";
import { type CompoundAction, useAppDispatch, useTypeSelector } from "@/core/state";
import { Toast } from "@/core/toast";
import { trackEvent } from "@/core/tracking";
import { BottomStickyButton } from "@/kit/BottomStickyButton";
import { CustomText } from "@/kit/CustomText";
import { RefreshControl } from "@/kit/RefreshControl";
import { SegmentButton } from "@/kit/SegmentButton";
import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";
import { AccountRow } from "./AccountRow";
import { InviteActions, UserInviteRow } from "./UserInviteRow";

interface Params {
  /** Shows the stores that the user may not enter beside the others. */
  withSegments: boolean;
  /** Where a choice made while signed out leads. */
  nextScreen: string;
  /** Who works again when the screen is left without a choice. */
  previousUserId: number;
}

enum AccountsSegments {
  Accepted,
  Denied,
}

/** The stores of the chosen user, with invites to others and the creation of a new one. */
export function AccountsScreen({ navigation, route }: ScreenProps<Params>) {
  const { withSegments, nextScreen, previousUserId } = route.params ?? {};
  const [segment, setSegment] = useState(AccountsSegments.Accepted);
  const { answer, isBusy, reload, answerInvite, create } = useStores();
  const accepted = useTypeSelector(selectCurrentUserAccounts);
  const userAccounts = useTypeSelector(selectCurrentUserUserAccounts);
  const { currentAccountId, isAuthenticated } = useTypeSelector((state) => state.loginData);
  const enter = useSwitch(navigation, previousUserId, nextScreen);
  useFormerUserWhenLeft(navigation, previousUserId);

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
          <CustomText color="secondaryText" style={{ padding: 32, textAlign: "center" }}>
            {strings.noResults}
          </CustomText>
        )}
      </ScrollView>
      <BottomStickyButton
        buttonText={strings.authorization.createAccount}
        onPress={create}
        disabled={isBusy}
        withSafeArea={!isAuthenticated}
      />
    </View>
  );
}

const refuse = () => Toast.showError(strings.authorization.deniedAccountError);

const noAnswer: AccountsAnswer = { accounts: { accepted: [], denied: [] }, user_accounts: [], user_invites: [] };

function useStores() {
  const dispatch = useAppDispatch();
  const [answer, setAnswer] = useState(noAnswer);
  const [isBusy, setBusy] = useState(false);

  // Whatever fails has been told to the user; the lists stay as they were.
  const run = (request: CompoundAction<Promise<void>>) => {
    setBusy(true);
    dispatch(request)
      .catch(() => undefined)
      .then(() => setBusy(false));
  };

  const reload = () => run(async (ask) => setAnswer(await ask(getAccounts())));

  const answerInvite = (action: InviteActions, { id }: UserInvite) =>
    run(async (ask) => {
      await ask(action === InviteActions.Accept ? acceptUserInvite(id) : rejectUserInvite(id));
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
            await ask(createAccountWithReferrer());
          });
        },
      },
    ]);
  };

  useEffect(reload, []);

  return { answer, isBusy, reload, answerInvite, create };
}

/** Ends the session, so that the next one begins in the chosen store. */
function useSwitch(navigation: ScreenNavigation<Params>, previousUserId?: number, nextScreen?: string) {
  const dispatch = useAppDispatch();
  const { isAuthenticated, currentUserId, currentAccountId } = useTypeSelector((state) => state.loginData);

  return ({ id }: Account) => {
    if (isAuthenticated && previousUserId === currentUserId && id === currentAccountId) {
      navigation.navigate("Home", undefined, { pop: true });
      return;
    }
    trackEvent("change_account");
    dispatch(startLogout(id, currentUserId));
    // Signed in, the end of the session itself brings up the sign-in screens.
    if (!isAuthenticated && nextScreen) navigation.reset({ index: 0, routes: [{ name: nextScreen }] });
  };
}

/** A user whose stores are only looked at must not go on to work in the former user's store. */
function useFormerUserWhenLeft(navigation: ScreenNavigation<Params>, previousUserId?: number) {
  const dispatch = useAppDispatch();
  const session = useTypeSelector((state) => state.loginData.sessionNumber);
  const [sessionAtStart] = useState(session);

  useEffect(() => {
    const stopListening = navigation.addListener("blur", () => navigation.goBack());
    return () => {
      stopListening();
      dispatch((act, getState) => {
        if (getState().loginData.sessionNumber === sessionAtStart) act(setCurrentUser(previousUserId));
      });
    };
  }, [dispatch, navigation, previousUserId, sessionAtStart]);
}
