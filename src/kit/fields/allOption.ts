import { strings } from "@/texts/strings";

/** Stands first among the choices of a filter, so that each can be taken back. */
export const allOption = { id: null, title: strings.allFilters };
