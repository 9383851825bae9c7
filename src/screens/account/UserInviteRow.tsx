import { View } from "react-native";
import type { UserInvite } from "@/core/session/accountRequests";
import { ButtonPair } from "@/kit/basics/ButtonPair";
import { choiceRow } from "@/kit/rows/choiceRowStyles";
import { CustomText } from "@/kit/uiKitIndex";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";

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
  const { title, main_host } = invite.account;
  const answer = (text: string, action: InviteActions) => ({
    text,
    spokenText: spokenName(text, title),
    onPress: () => callback(action, invite),
    disabled,
  });

  return (
    <View style={[choiceRow.row, { flexDirection: "column", alignItems: "stretch" }]}>
      <View style={{ gap: 4 }}>
        <CustomText type="body-medium" numberOfLines={2}>
          {title}
        </CustomText>
        <CustomText type="caption1" color="secondaryText" numberOfLines={2}>
          {main_host}
        </CustomText>
      </View>
      <ButtonPair
        cancel={answer(strings.buttons.reject, InviteActions.Reject)}
        accept={answer(strings.buttons.accept, InviteActions.Accept)}
      />
    </View>
  );
}
