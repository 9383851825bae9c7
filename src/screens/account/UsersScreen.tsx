import { useState } from "react";
import { ScrollView, View } from "react-native";
import { usersSelectors } from "@/core/credentials";
import type { ScreenProps } from "@/core/navigation";
import { setCurrentUser, startLogout } from "@/core/signOut";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { BottomStickyButton } from "@/kit/BottomStickyButton";
import { strings } from "@/texts/strings";
import { UserRow } from "./UserRow";

/** Who works now: the people who signed in on this device. */
export function UsersScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const users = useTypeSelector(usersSelectors.selectAll);
  const { isAuthenticated, currentUserId } = useTypeSelector((state) => state.loginData);
  // Choosing one makes it current at once; going back from the stores returns to the one who was here first.
  const [previousUserId] = useState(currentUserId);

  const choose = (userId: number) => {
    dispatch(setCurrentUser(userId));
    navigation.navigate("Accounts", { previousUserId, nextScreen: "CheckCodeScreen" });
  };

  return (
    <View style={{ flex: 1 }}>
      <ScrollView>
        {users.map((user) => (
          <UserRow
            key={user.id}
            user={user}
            onPress={() => choose(user.id)}
            isCurrentUser={user.id === currentUserId}
          />
        ))}
      </ScrollView>
      {isAuthenticated && (
        <BottomStickyButton buttonText={strings.authorization.addUser} onPress={() => dispatch(startLogout())} />
      )}
    </View>
  );
}
