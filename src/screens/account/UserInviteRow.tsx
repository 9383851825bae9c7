import { StyleSheet, View } from "react-native";
import type { UserInvite } from "@/core/accountRequests";
import { choiceRow } from "@/kit/rows/choiceRowStyles";
import { CustomText, FilledButton } from "@/kit/uiKitIndex";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

export enum InviteActions {
  Accept,
  Reject,
}

interface Props {
  invite: UserInvite;
  callback: (action: InviteActions, invite: UserInvite) => void;
  disabled: boolean;
}

export function UserInviteRow({ invite, callback, disabled }: Props) {
  const answer = (action: InviteActions) => () => callback(action, invite);
  return (
    <View style={[choiceRow.row, styles.invite]}>
      <View style={styles.texts}>
        <CustomText type="body-medium" numberOfLines={1}>
          {invite.account.title}
        </CustomText>
        <CustomText type="caption1" color="secondaryText" numberOfLines={1}>
          {invite.account.main_host}
        </CustomText>
      </View>
      <View style={styles.buttons}>
        <FilledButton
          text={strings.buttons.accept}
          spokenText={spokenName(strings.buttons.accept, invite.account.title)}
          onPress={answer(InviteActions.Accept)}
          disabled={disabled}
          containerStyle={styles.button}
          buttonStyle={styles.fills}
        />
        <FilledButton
          text={strings.buttons.reject}
          spokenText={spokenName(strings.buttons.reject, invite.account.title)}
          onPress={answer(InviteActions.Reject)}
          disabled={disabled}
          containerStyle={styles.button}
          buttonStyle={[styles.fills, { backgroundColor: colors.filledButtonDisabled }]}
          textStyle={{ color: colors.text }}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  invite: { flexDirection: "column", alignItems: "stretch" },
  texts: { gap: 4 },
  buttons: { flexDirection: "row", gap: 12 },
  button: { flex: 1 },
  fills: { width: "100%" },
});
