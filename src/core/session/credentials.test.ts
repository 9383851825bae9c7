import { openDemoStore } from "../../../scripts/demoStore";
import { getUsers } from "../dictionaries";
import { type Account, acceptUserInvite, getAccounts, getAccountsThunk } from "./accountRequests";
import { accounts, selectCurrentUserAccounts } from "./accounts";
import { cleanUserCredential, credentials, selectCurrentUserUserAccounts, usersSelectors } from "./credentials";
import { confirmOneTimeCode, confirmTwoFactorCode } from "./signIn";

const open = () => openDemoStore({ accounts, credentials });

test("a user's stores are those they may enter, the newest first", async () => {
  const { dispatch, getState } = open();
  await dispatch(confirmOneTimeCode({ identifier: "anna@mail.example", code: "12345" }));
  const titles = () => selectCurrentUserAccounts(getState()).map(({ title }) => title);
  const { accounts: stores, user_invites } = await dispatch(getAccounts());
  expect(stores.denied).toHaveLength(1);
  expect(titles()).toEqual(["Mugs", "Lamps"]);

  await dispatch(acceptUserInvite({ id: user_invites[0]?.id ?? 0 }));
  expect(titles()).toEqual(["Candles & Co", "Mugs", "Lamps"]);

  dispatch(cleanUserCredential(getState().loginData.currentUserId ?? 0));
  expect(selectCurrentUserUserAccounts(getState())).toEqual([]);
  expect(getState().accounts.ids).toHaveLength(3);
});

test("a store that is missing or denied in the answer is removed, for that user alone", async () => {
  const { dispatch, getState } = open();
  const answer = (user_id: number, accepted: number[]) =>
    getAccountsThunk.fulfilled(
      {
        accounts: { accepted: accepted.map((id) => ({ id }) as Account), denied: [{ id: 3 } as Account] },
        user_accounts: [1, 2, 3].map((id) => ({ id: user_id * 10 + id, user_id, account_id: id, role: "admin" })),
        user_invites: [],
      },
      { userId: user_id },
    );
  const storesOf = (userId: number) => selectCurrentUserAccounts(getState(), userId).map(({ id }) => id);
  dispatch(answer(7, [1, 2]));
  dispatch(answer(8, [1, 2]));
  dispatch(answer(7, [2]));
  expect([storesOf(7), storesOf(8)]).toEqual([[2], [1, 2]]);
});

test("only a finished sign-in saves the user", async () => {
  const { dispatch, getState } = open();
  const before = getState().loginData;
  const { one_time_token = "" } = await dispatch(
    confirmOneTimeCode({ identifier: "two@factors.example", code: "12345" }),
  );
  expect(usersSelectors.selectAll(getState())).toEqual([]);
  expect(getState().loginData).toEqual(before);

  await dispatch(confirmTwoFactorCode({ one_time_token, code: "123456" }));
  const [user] = usersSelectors.selectAll(getState());
  expect(user?.email).toBe("two@factors.example");
  expect(getState().credentials.tokens).toEqual({ [user?.id ?? 0]: getState().loginData.token });
});

test("the staff list updates saved users and adds none", async () => {
  const { dispatch, getState } = open();
  await dispatch(confirmOneTimeCode({ identifier: "vera@staff.example", code: "12345" }));
  const [vera] = usersSelectors.selectAll(getState());
  const staff = await dispatch(getUsers());
  expect(staff.length).toBeGreaterThan(1);
  expect(usersSelectors.selectAll(getState())).toEqual([staff.find(({ id }) => id === vera?.id)]);
});
