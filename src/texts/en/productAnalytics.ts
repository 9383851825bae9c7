/*
 * Gathers the texts of the product analytics section: totals with their help, sorting, filters,
 * attention zones and empty states. Much of the help isn't written here but taken from the column
 * tooltips in `tableSettings`, the glossary and the advert texts, and joined by the helpers from
 * `help`. Those values are read while this module loads, so the imported modules must have
 * finished loading first. Texts that depend on the currency or on a count are functions, which the
 * caller has to call with that value.
 */
import { productClasses, salesSchemes } from "../glossary/en";
import { card, lines, meaning, paragraphs } from "../help";
import { advertsCampaigns } from "./adverts";
import { tableSettings } from "./tableSettings";

/**
 * A short name for the column descriptions of the product table. The help for the totals reads its
 * explanations from here, so rewording a tooltip in `tableSettings` changes both places, and
 * removing a column breaks the help that refers to it.
 */
const columns = tableSettings.productAnalytics.visibleFields;

/**
 * The profit grades A to D appear twice: as bare marks in `abcd_profit` and with words in
 * `attentionZone.options.abcd`. A is "₽₽₽" in the first and "High (₽₽₽)" in the second, so the
 * marks must be changed together. Profit has a fourth grade, D, for a loss, while sales volume and
 * demand have three grades each. The help of the attention zones calls `productClasses` without a
 * currency, unlike the `tags` column, so that text is fixed at load.
 */
export const productAnalytics = {
  title: "Product analytics",
  description:
    "This section provides information on products: profit, expenses, and other components that reflect the effectiveness of the sale of each product",
  specifyCost: "Specify cost",
  calculating: "Calculating...",
  header: {
    tableSettings: "Customize the display of fields",
    downloadReport: "Download the report",
  },
  total: {
    text: "Total",
    tooltip: {
      title: "Description of fields",
      // Builds the whole help text for one currency: "₽" gives headings such as "Sales ₽" and
      // "Returns ₽". The headings are written out because the matching column labels are
      // functions, not strings. Marginality and Margin repeat just the first sentence of their
      // column tooltips, without the formulas, so rewording has to be done in both places.
      // Logistics has its own text too, since here it covers the way back as well, while the
      // column tooltip speaks of delivery to the customer.
      text: (currency: string) =>
        paragraphs(
          meaning("Marginality", "Your margin as a percentage of sales."),
          meaning(columns.costs.label, columns.costs.tooltip.text),
          meaning("Cost price", columns.cost_price.tooltip.text),
          lines(
            meaning("Tags", "Your products are graded by three analyses:"),
            "<b><green>₽₽₽</green> analysis</b> — how profitable they are, based on marginality.",
            `<b><green>A</green><orange>B</orange><red>C</red> analysis</b> — how well they sell, based on sales in ${currency}.`,
            "<b><green>X</green><orange>Y</orange><red>Z</red> analysis</b> — how steady their demand and turnover are.",
          ),
          lines(meaning("Scheme", "How you and the marketplace share the work on an order:"), ...salesSchemes),
          meaning(`Sales ${currency}`, columns.delivered_orders_total.tooltip.text),
          meaning("Sales pcs.", columns.delivered_orders_count.tooltip.text),
          meaning(`Returns ${currency}`, columns.returned_orders_total.tooltip.text),
          meaning("Returns pcs.", columns.returned_orders_count.tooltip.text),
          meaning(`Cancellations ${currency}`, columns.cancelled_orders_total.tooltip.text),
          meaning("Cancellations pcs.", columns.cancelled_orders_count.tooltip.text),
          meaning("Average check", columns.delivered_orders_average.tooltip.text),
          meaning("Redemption rate", columns.delivered_orders_percent.tooltip.text),
          meaning("Margin", "What is left of your sales after expenses."),
          meaning("Logistics", "What it costs to deliver products to the customer and back."),
          meaning("Reverse logistics", columns.reverse_delivery.tooltip.text),
          meaning("Processing of goods", columns.fulfillment.tooltip.text),
          meaning("Acquiring", columns.acquiring.tooltip.text),
          meaning("Promotion", columns.promotion.tooltip.text),
          meaning("Commission", columns.commission.tooltip.text),
          meaning("Fines", columns.penalties.tooltip.text),
        ),
    },
  },
  productCount: card(
    "Number of products",
    "Products in Tarvelo for which there is data based on the selected period and filters.",
  ),
  forSelectedPeriod: "For the selected period",
  withSales: "With sales",
  abcd_profit: {
    A: "₽₽₽",
    B: "₽₽",
    C: "₽",
    D: "-₽",
  },
  /** Saved combinations of product classes. */
  attentionZone: {
    initial: {
      "1": "Create the largest loss",
      "2": "The highest profit and sales volume",
      "3": "High marginality, but low turnover",
      "4": "High marginality, but unstable demand",
      "5": "Unprofitable with regular demand",
    },
    card: {
      title: "Attention zones",
      tooltip: {
        title: "Attention zones",
        text: paragraphs("Use the attention zones as filters or create your own.", ...productClasses()),
      },
      edit: "Edit",
    },
    form: {
      screenTitleNew: "A new attention zone",
      screenTitleEdit: "Set up the attention zone",
      abcdLabel: "Profitability (₽₽₽)",
      abcLabel: "Sales volume (ABC)",
      xyzLabel: "Demand (XYZ)",
    },
    options: {
      abcd: {
        A: "High (₽₽₽)",
        B: "Medium (₽₽)",
        C: "Low (₽)",
        D: "Unprofitable (-₽)",
      },
      abc: {
        A: "A lot of sales (A)",
        B: "Moderate sales (B)",
        C: "Few sales (C)",
      },
      xyz: {
        X: "Stable (X)",
        Y: "Medium (Y)",
        Z: "Unstable (Z)",
      },
    },
    errors: {
      noTags: "Select at least 1 label",
    },
    alerts: {
      removeZone: "Remove an attention zone",
    },
  },
  sortFields: {
    marginality: "Profitability",
    costs: "Amount of expenses",
    cost_price: "Cost price",
    // The sort keys match the column keys of the product table, except that `tags` and
    // `fulfillment_strategies` have no entry. This one and the other two totals in money are
    // functions of the currency, the rest plain strings, so code that looks up a label by key must
    // handle both.
    delivered_orders_total: (currency: string) => `Sales ${currency}`,
    delivered_orders_count: "Sales pcs.",
    delivered_orders_average: "Average check",
    returned_orders_total: (currency: string) => `Returns ${currency}`,
    returned_orders_count: "Returns pcs.",
    cancelled_orders_total: (currency: string) => `Cancellations ${currency}`,
    cancelled_orders_count: "Cancellations pcs.",
    delivered_orders_percent: "Redemption rate",
    margin: "Margin",
    delivery: "Logistics",
    reverse_delivery: "Reverse logistics",
    fulfillment: "Processing of goods",
    acquiring: "Acquiring",
    promotion: "Promotion",
    commission: "Commission",
    penalties: "Fines",
  },
  filter: {
    total: {
      name: "Totals",
      average: "Average for 1 pc.",
    },
  },
  notifications: {
    noData: "No data available",
    noDataDescription: "As soon as you start making sales, analytics for your products will appear here",
    connectMarketplace: "Connect marketplace",
    connectMarketplaceDescription:
      "Set up the integration to obtain detailed analytics and enhance business efficiency",
    setCostPrice: "Fill in the cost price",
    // With a count of 3 it says "(3 pcs.)". Zero isn't treated specially and would read "(0
    // pcs.)", so the caller decides whether to show the text.
    setCostPriceDescription: (count: number) =>
      `There is not enough data on the cost of goods (${count} pcs.) to accurately calculate analytics.`,
  },
  errors: advertsCampaigns.errors,
  emptyList: {
    text: "There are no products for the selected period",
    searchText: "Nothing was found for the selected period",
    secondaryText: "Try to change the period or wait until you have sales",
  },
};
