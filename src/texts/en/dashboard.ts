/*
 * Holds the English texts of the summary dashboard and of the list of products running out. Each
 * key indicator is defined once as a card and then used twice: on its own and as a part of the
 * tooltip that explains them all. The sales scheme tooltip is likewise built from the shared
 * glossary, when the module loads.
 */
import { salesSchemes } from "../glossary/en";
import { card, meaning, paragraphs } from "../help";

/**
 * The order here is the order of the paragraphs in the common tooltip. For the last one, 80
 * delivered, 15 cancelled and 5 returned orders make 80 of 100, or 80%.
 */
const indicators = {
  ordered: card("Ordered", "Everything that customers ordered."),
  delivered: card("Delivered", "Orders that reached the customer."),
  cancelled: card("Cancelled", "Orders that were cancelled before the customer received them."),
  returned: card("Returned", "Orders that customers sent back."),
  purchase: card(
    "The percentage of redemption",
    "The share of successfully delivered orders among all orders that have been delivered, cancelled or returned.",
  ),
};

/**
 * Some texts are pieces of a sentence and carry their own spaces: "increased by " ends with one
 * and " compared to the previous period." starts with one, so trimming them would glue the words
 * to the figure between. In keyIndicators the indicators are spread among other keys, so a new
 * indicator must not be called title, tooltip, count or quantity.
 */
export const dashboard = {
  tabName: "Summary",
  dataFailed: "Error loading data",
  dataFailedText: "Try again later",
  notifications: {
    costPrice: {
      title: "Profit is considered incorrect",
      // The no-break space keeps the number and its unit on one line.
      text: (count: number) => `Fill in the cost of goods: ${count}\u00A0pc.`,
    },
    empty: {
      title: "There is no data yet",
      text: "As soon as you start selling, the analytics of the main indicators will appear here.",
    },
  },
  header: {
    title: "Summary analytics",
    subtitle: "Business performance analytics for data-driven decision making.",
    period: "Comparison period",
  },
  channels: {
    title: "Channel shares by sales",
    instruction:
      "Set up integration with external platforms to get detailed analytics and increase business efficiency.",
  },
  profitAndLossTooltip: {
    title: "Profit and loss",
    text: "The difference between your income and expenses.",
  },
  profitAndLossByPeriod: " compared to the previous period.",
  profit: {
    title: "Profit",
    increased: "increased by ",
    decreased: "decreased by ",
  },
  loss: {
    title: "Loss",
    increased: "increased by ",
    decreased: "decreased by ",
  },
  sale: {
    title: "Income",
    tooltip: {
      title: "Income",
      text: "All the money you received for your products: sales and compensation.",
    },
    price: "Sales",
    compensation: "Compensation",
  },
  costs: {
    title: "Expenses",
    tooltip: {
      title: "Expenses",
      text: paragraphs(
        "<b>Do you sell only in your own online store?</b> Then your expenses include only the cost price of your products.",
        "<b>Do you sell on marketplaces?</b> Then you also see what you spend on logistics, acquiring, advertising and more.",
      ),
    },
    cost_price: "Cost price",
    commission: "MP Commission",
    acquiring: "Acquiring",
    logistic: "Logistics",
    promotion: "Marketing",
    fulfillment: "Processing of goods",
    penalties: "Fines",
    unknown: "Other",
  },
  keyIndicators: {
    routeTitle: "Key indicators",
    title: "Key indicators for orders",
    tooltip: {
      title: "Key indicators for orders",
      text: paragraphs(...Object.values(indicators).map(({ tooltip }) => meaning(tooltip.title, tooltip.text))),
    },
    ...indicators,
    count: "Orders",
    quantity: "Things",
  },
  showCharts: "View the dynamics",
  salesScheme: {
    title: "Sales scheme",
    tooltip: {
      title: "Sales scheme",
      text: paragraphs(...salesSchemes),
    },
    siteNote: "Sites are only available with the DBS scheme",
  },
  dynamicEmpty: "Dynamics for the selected period is not available. Please choose a different period.",
};

/**
 * The sorting keys name the fields to sort by. Their labels are repeated below under other keys,
 * so a changed wording has to be made twice to stay the same.
 */
export const deficitProducts = {
  tabName: "Deficit",
  sorting: {
    fbo_quantity: "Remains of FBO",
    quantity: "Remains of FBS",
    sales_count: "Sales in 30 days",
    products_deficit_forecast: "Forecast",
  },
  empty: "There is no data on the shortage of goods",
  remainsFBO: "Remains of FBO",
  remainsFBS: "Remains of FBS",
  sales30days: "Sales in 30 days",
  forecast: "Forecast",
  row: {
    ended: "Ended",
    enoughFor: "Enough for",
  },
};
