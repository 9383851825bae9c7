import type { HeaderProps } from "@/core/navigation";
import { files } from "@/platform/files";
import { strings } from "@/texts/strings";
import { HeaderIconButton } from "./HeaderIconButton";

export interface PrintParams {
  /** Where the shown document lies on the device. */
  docPath?: string;
}

/** Hands the shown PDF to the phone's own viewer, which can print it. */
export function PrintButton({ route }: Pick<HeaderProps<PrintParams>, "route">) {
  const { docPath } = route.params;
  return (
    <HeaderIconButton
      name="printer"
      size={26}
      label={strings.spoken.print}
      onPress={() => docPath && files.open(docPath, "application/pdf")}
      style={{ marginRight: 16 }}
    />
  );
}
