import type { HeaderProps } from "@/core/navigation";
import { strings } from "@/texts/strings";
import { HeaderIconButton } from "./HeaderIconButton";

export interface AcceptParams {
  acceptFunction?: ((meta: never) => void) | null;
  /** Handed to `acceptFunction`. */
  meta?: object;
  /** The screen decides itself when it is left. */
  withoutGoingBack?: boolean;
  /** What the check does, for screen readers, where it doesn't save. */
  acceptLabel?: string;
}

/** The check of forms and pickers. */
export function AcceptButton({ navigation, route }: HeaderProps<AcceptParams>) {
  const onPress = () => {
    const { acceptFunction, meta = {}, withoutGoingBack } = route.params;
    if (!acceptFunction) return;
    acceptFunction(meta as never);
    if (!withoutGoingBack) navigation.goBack();
  };

  return (
    <HeaderIconButton
      name="check"
      size={28}
      label={route.params.acceptLabel ?? strings.buttons.save}
      onPress={onPress}
      style={{ marginHorizontal: 16 }}
    />
  );
}
