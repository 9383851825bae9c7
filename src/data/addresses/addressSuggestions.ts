import { ADDRESS_SUGGESTIONS_DOMAIN } from "@/core/requests/addresses";
import { asList, createThunk } from "@/core/requests/requests";

/**
 * A place or address found by the platform's address service. It has more fields, which have to be sent back with it.
 */
export interface AddressSuggestion {
  /** The full address. */
  result: string;
  zip?: string | null;
  region_zip?: string | null;
  country?: string | null;
}

export const [getSuggestionFromKladr] = createThunk<{ q?: string; country?: string }, AddressSuggestion[]>(
  "show/location",
  ({ q = "", country = "RU" }) => ({
    url: `${ADDRESS_SUGGESTIONS_DOMAIN}/fulltext_search.json`,
    params: { country, q },
  }),
  asList,
);
