import { ScrollView, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import type { ScreenProps } from "@/core/navigation";
import { mayEndSession } from "@/core/navigation/askToLeave";
import { usersSelectors } from "@/core/session/credentials";
import { startLogout } from "@/core/session/signOut";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { BottomStickyButton } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { UserRow } from "./UserRow";

declare module "@/core/navigation" {
  interface Routes {
    Users: undefined;
  }
}

/** The users saved on this device, to change between them. */
export function UsersScreen({ navigation }: ScreenProps<"Users">) {
  const dispatch = useAppDispatch();
  const users = useTypeSelector(usersSelectors.selectAll);
  const { isAuthenticated, currentUserId } = useTypeSelector((state) => state.loginData);

  const [isLeaving, leaveOnce] = useRunOnce();
  const addUser = async () => {
    if (await dispatch(mayEndSession())) dispatch(startLogout());
  };

  return (
    <View style={{ flex: 1 }}>
      <ScrollView>
        {users.map((user) => (
          <UserRow
            key={user.id}
            user={user}
            onPress={() => navigation.navigate("Accounts", { userId: user.id })}
            isCurrentUser={user.id === currentUserId}
          />
        ))}
      </ScrollView>
      {isAuthenticated && (
        <BottomStickyButton
          buttonText={strings.authorization.addUser}
          onPress={() => leaveOnce(addUser)}
          disabled={isLeaving}
        />
      )}
    </View>
  );
}
