/** Texts of empty lists. */
export const emptyList = {
  emptySearch: "Nothing found",
  changeSearch: "Try to change your search or clear it",
  noAccess: "No access",
  getAccess: "Contact the store administrator to access this section",
  gone: "Not there any more",
  goneText: "Perhaps somebody has deleted it",
  changeFilters: "Change filter options or clear them",
};
