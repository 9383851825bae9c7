import type { HeaderProps } from "@/core/navigation";
import { whenInSight } from "@/core/navigation/whenInSight";
import { strings } from "@/texts/strings";
import type { LostParams } from "./CardHeader";
import { HeaderIconButton } from "./HeaderIconButton";
import { useSavePress } from "./useSavePress";

export interface AcceptParams extends LostParams {
  /** The screen closes afterwards, unless this returns false or fails. */
  acceptFunction?: ((meta: never) => unknown) | null;
  /** Passed to `acceptFunction`. */
  meta?: object;
  /** The screen itself goes back when it is time. */
  withoutGoingBack?: boolean;
  /** The check's label for screen readers, if it does something else than save. */
  acceptLabel?: string;
}

/** The check in the header of forms and pickers. */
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
