import type { ScreenProps } from "@/core/navigation";
import type { PrintParams } from "@/kit/header/PrintButton";
import { PdfDocument } from "@/kit/media/PdfDocument";
import { canOpenUrl, openUrl } from "@/platform/links";

declare module "@/core/navigation" {
  interface Routes {
    Document: PrintParams & {
      title: string;
      /** The PDF's address. */
      source: string;
    };
  }
}

/** A PDF, which the header's button prints. */
export function DocumentScreen({ navigation, route }: ScreenProps<"Document">) {
  const { title = "", source = "" } = route.params;

  const openOutside = async () => {
    if (await canOpenUrl(source)) await openUrl(source);
    if (navigation.isFocused()) navigation.goBack();
  };

  return (
    <PdfDocument
      source={source}
      name={title}
      onLoad={(docPath) => navigation.setParams({ docPath })}
      onUnreadable={() => openOutside().catch(() => undefined)}
    />
  );
}
