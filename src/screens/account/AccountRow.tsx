import { StyleSheet, View } from "react-native";
import type { Account, UserAccount } from "@/core/accountRequests";
import { Status } from "@/kit/sharedComponentsIndex";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { choiceRow } from "./choiceRow";

interface Props {
  account: Account;
  onPress: (account: Account) => void;
  isCurrentAccount: boolean;
  userAccount?: UserAccount;
}

export function AccountRow({ account, onPress, isCurrentAccount, userAccount }: Props) {
  const role = userAccount && roleNames[userAccount.role];
  return (
    <NativeTouchable onPress={() => onPress(account)} style={choiceRow.row}>
      <View style={choiceRow.texts}>
        <View style={styles.title}>
          <CustomText type="body-medium" numberOfLines={1} style={choiceRow.shrinks}>
            {account.title}
          </CustomText>
          {isCurrentAccount && (
            <CustomText type="caption1" color="primary">
              {strings.current}
            </CustomText>
          )}
        </View>
        <CustomText type="caption1" color="secondaryText" numberOfLines={1}>
          {account.shop_host}
        </CustomText>
        {role && (
          <Status text={role} textColor={colors.text} backgroundColor={colors.gray_7} containerStyle={styles.role} />
        )}
      </View>
      <TarveloIcon name="menu-right" size={24} color={colors.chevron} />
    </NativeTouchable>
  );
}

const roleNames: Record<string, string | undefined> = strings.authorization.roles;

const styles = StyleSheet.create({
  title: { flexDirection: "row", alignItems: "baseline", gap: 8 },
  role: { alignSelf: "flex-start" },
});
