import { StyleSheet, View } from "react-native";
import type { SavedUser } from "@/core/signIn";
import { SimpleNameAvatar } from "@/kit/sharedComponentsIndex";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { choiceRow } from "./choiceRow";

interface Props {
  user: SavedUser;
  onPress: (user: SavedUser) => void;
  isCurrentUser: boolean;
}

export function UserRow({ user, onPress, isCurrentUser }: Props) {
  return (
    <NativeTouchable onPress={() => onPress(user)} style={choiceRow.row}>
      <SimpleNameAvatar name={user.name} />
      <View style={choiceRow.texts}>
        <View style={styles.name}>
          <CustomText type="body-medium" numberOfLines={1} style={choiceRow.shrinks}>
            {user.name}
          </CustomText>
          {isCurrentUser && (
            <CustomText type="caption1" color="primary">
              {strings.current}
            </CustomText>
          )}
        </View>
        <CustomText type="caption1" color="secondaryText" numberOfLines={1}>
          {user.phone || user.email}
        </CustomText>
      </View>
      <TarveloIcon name="menu-right" size={24} color={colors.chevron} />
    </NativeTouchable>
  );
}

const styles = StyleSheet.create({ name: { flexDirection: "row", alignItems: "baseline", gap: 8 } });
