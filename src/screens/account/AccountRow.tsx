/*
 * Shows one store as a row that can be chosen, with its host and, if known, the user's role in it.
 */
import type { Account, UserAccount } from "@/core/session/accountRequests";
import { ChoiceRow } from "@/kit/rows/ChoiceRow";
import { Status } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

interface Props {
  account: Account;
  onPress: (account: Account) => void;
  isCurrentAccount: boolean;
  userAccount?: UserAccount;
}

export function AccountRow({ account, onPress, isCurrentAccount, userAccount }: Props) {
  // Stays undefined without a membership or for a role that has no text, and the label is left out
  // then.
  const role = userAccount && roleNames[userAccount.role];
  return (
    <ChoiceRow
      title={account.title}
      description={account.shop_host}
      isCurrent={isCurrentAccount}
      onPress={() => onPress(account)}
    >
      {role && <Status text={role} backgroundColor={colors.gray_7} containerStyle={{ alignSelf: "flex-start" }} />}
    </ChoiceRow>
  );
}

/**
 * The type admits missing texts, which forces the check before a label is drawn.
 */
const roleNames: Record<string, string | undefined> = strings.authorization.roles;
