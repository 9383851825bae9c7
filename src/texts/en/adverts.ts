/*
 * Holds the English texts of the advertising section: its summary with charts and explained
 * indicators, and the list of campaigns. The explanations are built by the help functions while
 * the module loads, so what is exported is ready data, apart from one label that is a function.
 * Some explanations contain markup and need a display that understands it.
 */
import { card, lines, meaning, paragraphs } from "../help";

/**
 * The orders and views entries spread a card and then add plain labels beside it, so a label named
 * like one of the card's own fields would replace that field. The labels repeat the terms
 * explained in the card, so a renamed term has to be changed in both places. The formulas work
 * like this: 500 spent against orders worth 10,000 is a DRR of 5%, and 20 clicks out of 1,000
 * impressions is a CTR of 2%.
 */
export const adverts = {
  tabName: "Advertisement",
  charts: {
    orders: {
      text: "Dynamics of orders",
      without_adverts: "No ads",
      with_adverts: "With advertising",
      adverts_costs: "Advertising expenses",
    },
    views: {
      text: "Dynamics of impressions",
      views_product: "Product views",
      clicks_product: "Clicks on the product",
      ctr: "CTR",
    },
  },
  notification: {
    stats: {
      title: "Connect the marketplace",
      text: "Set up Ozon or Wildberries integration to get detailed analytics and increase business efficiency",
      action_text: "Plug",
    },
    adverts: {
      title: "Connect the advertising key",
      text: "This will allow you to get up-to-date information about advertising campaigns in real time",
      action_text: "To sales channels",
    },
    noData: {
      title: "There is no data yet",
      text: "As soon as you launch an advertising campaign on the marketplace, the analytics of the main indicators will appear here",
    },
  },
  mainTitle: "Advertising of goods",
  mainSubtitle:
    "This section provides information on product advertising campaigns on the Ozon and Wildberries marketplaces",
  campaignsButtonText: "Advertising campaigns",
  orders: {
    ...card(
      "Orders",
      paragraphs(
        meaning("Common", "All your orders, with and without advertising campaigns."),
        meaning("From advertising campaigns", "Orders that advertising campaigns brought you."),
        meaning("Without advertising campaigns", "Orders that customers placed without the influence of advertising."),
      ),
    ),
    total: "Common",
    adverts: "From advertising campaigns",
    without_adverts: "Without advertising campaigns",
  },
  costs: card("Advertising expenses", "Funds spent on advertising campaigns."),
  profit: card(
    "Gross profit",
    "The difference between total sales revenue and direct advertising expenses. Does not take into account overhead costs.",
  ),
  drr: card(
    "DRR",
    paragraphs(
      "The share of the revenue from advertised orders that you spend on advertising. The lower it is, the more effective your advertising.",
      "<b>(Advertising expenses / Orders) × 100%</b>",
    ),
  ),
  views: {
    ...card(
      "Views",
      paragraphs(
        meaning("Product views", "How many customers saw your product cards."),
        meaning("Clicks on the product", "How many times customers opened the product card."),
        lines(
          meaning(
            "CTR",
            "The percentage of impressions that ended in a click. A high CTR means that your ad catches people’s interest.",
          ),
          "(Clicks / Impressions) × 100%",
        ),
      ),
    ),
    views_product: "Product views",
    clicks_product: "Clicks on the product",
    ctr: "CTR",
  },
};

/**
 * Shared by three Ozon types, which therefore look the same to the user although their keys
 * differ.
 */
const promotion = "Advertising campaign for the promotion";

/**
 * Statuses, types and sort fields are looked up by key, so renaming a key breaks the lookup while
 * changing its text does not. The Wildberries types have digits for keys; a number works as well
 * as a string there, since JavaScript turns property keys into strings. A type that isn't listed
 * yields undefined.
 */
export const advertsCampaigns = {
  header: {
    title: "Advertising campaigns",
    tableSettings: "Customize the display of fields",
    downloadReport: "Download the report",
  },
  statuses: {
    active: "Active",
    deleted: "Deleted",
    not_running: "Not running",
    completed: "Completed",
    suspended: "Suspended",
    moderation: "Moderation",
    moderation_error: "Moderation error",
  },
  /** By the key of the sales channel, then by the marketplace's own name of the type. */
  externalTypes: {
    ozon: {
      SKU: "Stencils",
      SEARCH_PROMO: "Promotion in search",
      BOOSTING_SKU: "Catalog",
      BRAND_SHELF: "Branded shelf",
      BANNER: "Banner",
      ACTION: promotion,
      ACTION_CAS: promotion,
      PROMO_PACKAGE_SERVICE: promotion,
      SIS: "It's unclear what",
      EXTERNAL_GOOGLE: "External advertising campaign",
    },
    wildberries: {
      "4": "Advertising in the catalog",
      "5": "Advertising in the product card",
      "6": "Advertising in search",
      "7": "Recommendations on the main page",
      "8": "Automatic",
      "9": "Search + catalog",
    },
  },
  sortFields: {
    status: "Status",
    start_date: "Start date",
    end_date: "End date",
    created_date: "Date of creation",
    profit: "Gross profit",
    costs: "Expenses",
    abc: "ABC",
    external_type: "Type",
    // The only sort field that is a function, so code that goes through these labels must call it
    // with a currency: "USD" gives "Orders USD".
    turnover: (currency: string) => `Orders ${currency}`,
    orders_count: "Orders pc.",
    drr: "DRR",
    views: "Views",
    clicks: "Clicks",
    ctr: "CTR",
    cpc: "CPC",
    cpa: "CPA",
  },
  emptyList: {
    noCampaigns: {
      text: "There are no advertising campaigns",
      secondaryText:
        "As soon as you launch an advertising campaign on the marketplace, the analytics of the main indicators will appear here",
    },
  },
  errors: {
    downloadReport: "The report could not be downloaded. Try again later.",
  },
};
