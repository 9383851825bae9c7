import type { ScreenProps } from "@/core/navigation";
import { ProductScreen } from "./ProductScreen";

/** The card of a bundle: that of a product, with what it consists of in the place of variants. */
export const BundleScreen = (props: ScreenProps<"Bundle">) => <ProductScreen {...props} isBundle />;
