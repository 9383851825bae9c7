import { later } from "../later";
import { accept, header, titleOfParams } from "../options";

/** Pickers and back-office pages, in the stack of whoever opens them. */
export const sharedRoutes = {
  Choose: { component: later("ChooseScreen"), options: header(titleOfParams, { right: accept }) },
  Select: { component: later("SelectScreen"), options: header(titleOfParams) },
  Autocomplete: { component: later("AutocompleteScreen"), options: header(({ screenTitle }) => screenTitle) },
  ChooseLocation: { component: later("LocationScreen"), options: header(titleOfParams, { right: accept }) },
  WebViewBo: { component: later("WebViewBoScreen"), options: header(titleOfParams) },
};
