import type { SavedUser } from "@/core/session/signIn";
import { ChoiceRow } from "@/kit/rows/ChoiceRow";
import { SimpleNameAvatar } from "@/kit/sharedComponentsIndex";

interface Props {
  user: SavedUser;
  onPress: (user: SavedUser) => void;
  isCurrentUser: boolean;
}

export const UserRow = ({ user, onPress, isCurrentUser }: Props) => (
  <ChoiceRow
    title={user.name}
    description={user.phone || user.email}
    isCurrent={isCurrentUser}
    picture={<SimpleNameAvatar name={user.name} />}
    onPress={() => onPress(user)}
  />
);
