import type { ScreenProps } from "@/core/navigation";
import { ProductScreen } from "./ProductScreen";

/** The card of a bundle. It shows the components where a product's card shows the variants. */
export const BundleScreen = (props: ScreenProps<"Bundle">) => <ProductScreen {...props} isBundle />;
