import type { HeaderProps } from "@/core/navigation";
import { files } from "@/platform/files";
import { strings } from "@/texts/strings";
import { HeaderIconButton } from "./HeaderIconButton";

export interface PrintParams {
  /** The path of the shown document on the phone. */
  docPath?: string;
}

/** Opens the shown PDF in the phone's own viewer, which can print it. */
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
