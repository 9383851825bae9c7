import { AutocompleteScreen } from "@/kit/screens/AutocompleteScreen";
import { ChooseScreen } from "@/kit/screens/ChooseScreen";
import { LocationScreen } from "@/kit/screens/LocationScreen";
import { SelectScreen } from "@/kit/screens/SelectScreen";
import { WebViewBoScreen } from "@/kit/screens/WebViewBoScreen";
import { accept, header, titleOfParams } from "../options";

/** Pickers and back-office pages, which every stack can open. */
export const sharedRoutes = {
  Choose: { getComponent: () => ChooseScreen, options: header(titleOfParams, { right: accept }) },
  Select: { getComponent: () => SelectScreen, options: header(titleOfParams) },
  Autocomplete: { getComponent: () => AutocompleteScreen, options: header(({ screenTitle }) => screenTitle) },
  ChooseLocation: { getComponent: () => LocationScreen, options: header(titleOfParams, { right: accept }) },
  WebViewBo: { getComponent: () => WebViewBoScreen, options: header(titleOfParams) },
};
