import { strings } from "@/texts/strings";

/** The first option of each filter, which takes a choice back. */
export const allOption = { id: null, title: strings.allFilters };
