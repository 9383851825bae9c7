/** Searching, filtering and sorting a list. */
export const lists = {
  search: "Search",
  noResults: "No results",
  documentation: "Documentation",
  refresh: "Refresh",
  errorInternet: "No internet connection",
  errorInternetDescription: "Check your connection and try again",
  selected: "Selected",

  refine: "Refine",
  statusFilters: "Statuses",
  viewsFilter: "Views",
  removeFilters: "Clear filters",
  all: "All",
  allFilters: "All",

  sortFilters: "Sort",
  sortOrder: "Sort order",
  increasing: "Increasing",
  decreasing: "Decreasing",
  // These two follow the name of an order: "Alphabetically - Ascending".
  ascSort: "Ascending",
  descSort: "Descending",
};
