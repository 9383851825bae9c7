import type { HeaderProps } from "@/core/navigation";
import { whenInSight } from "@/core/navigation/whenInSight";
import { strings } from "@/texts/strings";
import type { LostParams } from "./CardHeader";
import { HeaderIconButton } from "./HeaderIconButton";
import { useSavePress } from "./useSavePress";

export interface AcceptParams extends LostParams {
  /** The screen closes afterwards, unless this gives false or fails. */
  acceptFunction?: ((meta: never) => unknown) | null;
  /** Handed to `acceptFunction`. */
  meta?: object;
  /** The screen decides itself when it is left. */
  withoutGoingBack?: boolean;
  /** What the check does, for screen readers, where it doesn't save. */
  acceptLabel?: string;
}

/** The check of forms and pickers. */
export function AcceptButton({ navigation, route }: HeaderProps<AcceptParams>) {
  const press = useSavePress(async () => {
    const { acceptFunction, meta = {}, withoutGoingBack } = route.params;
    const isAccepted = acceptFunction && (await acceptFunction(meta as never)) !== false;
    if (isAccepted && !withoutGoingBack) whenInSight(navigation, navigation.goBack);
    return !!isAccepted;
  });

  if (route.params.isLost) return null;
  return (
    <HeaderIconButton
      name="check"
      size={28}
      label={route.params.acceptLabel ?? strings.buttons.save}
      onPress={press}
      style={{ marginHorizontal: 16 }}
    />
  );
}
