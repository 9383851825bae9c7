import type { ShippingAddress } from "@/data/orders/order";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { AutocompleteScreen } from "@/kit/screens/AutocompleteScreen";
import { ChooseScreen } from "@/kit/screens/ChooseScreen";
import { SelectScreen } from "@/kit/screens/SelectScreen";
import { WebViewBoScreen } from "@/kit/screens/WebViewBoScreen";
import { accept, header, titleOfParams } from "../options";
import { PlainScreen } from "../PlainScreen";

declare module "@/core/navigation" {
  interface Routes {
    ChooseLocation: ChooseLocationParams;
  }
}

interface ChooseLocationParams extends Omit<AcceptParams, "acceptFunction"> {
  title?: string;
  /** `SEPARATED_ADDRESS` or `INLINE_ADDRESS` */
  addressType?: number;
  shippingAddress?: ShippingAddress;
  acceptFunction(address: ShippingAddress): void;
}

/** Pickers and back-office pages, in the stack of whoever opens them. */
export const sharedRoutes = {
  Choose: { getComponent: () => ChooseScreen, options: header(titleOfParams, { right: accept }) },
  Select: { getComponent: () => SelectScreen, options: header(titleOfParams) },
  Autocomplete: { getComponent: () => AutocompleteScreen, options: header(({ screenTitle }) => screenTitle) },
  ChooseLocation: { getComponent: () => PlainScreen, options: header(titleOfParams, { right: accept }) },
  WebViewBo: { getComponent: () => WebViewBoScreen, options: header(titleOfParams) },
};
