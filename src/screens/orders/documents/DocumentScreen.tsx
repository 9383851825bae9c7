import type { ScreenProps } from "@/core/navigation";
import type { PrintParams } from "@/kit/header/PrintButton";
import { PdfDocument } from "@/kit/media/PdfDocument";
import { canOpenUrl, openUrl } from "@/platform/links";

declare module "@/core/navigation" {
  interface Routes {
    Document: PrintParams & {
      title: string;
      /** The URL of the PDF. */
      source: string;
    };
  }
}

/** Shows a PDF. The button in the header prints it. */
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
