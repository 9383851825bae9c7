import { productClasses } from "../glossary/en";
import { column, lines, paragraphs } from "../help";
import { adverts } from "./adverts";
import { dashboard } from "./dashboard";

/** The columns that users can show and hide, by table. */
export const tableSettings = {
  title: "Displaying fields",
  advertsCampaigns: {
    visibleFields: {
      profit: column("Gross profit", adverts.profit.tooltip.text),
      costs: { label: "Expenses", tooltip: adverts.costs.tooltip },
      abc: column(
        "ABC",
        lines(
          "Your campaigns graded by order turnover in rubles:",
          "A — the most effective campaigns, they bring 70–80% of the total order turnover",
          "B — campaigns of average effectiveness, they bring 15–25%",
          "C — less effective campaigns, only 5–10%",
        ),
      ),
      external_type: column("Type", "The type of the campaign on the marketplace."),
      turnover: column(
        (currency: string) => `Orders ${currency}`,
        "Total revenue from the orders that the campaign brought you.",
      ),
      orders_count: column("Orders pc.", "How many orders the campaign brought you."),
      drr: column("DRR", adverts.drr.tooltip.text),
      views: column("Views", "How many customers saw your product cards."),
      clicks: column("Clicks", "How many times customers opened the product card."),
      ctr: column(
        "CTR",
        paragraphs(
          "The share of people who click your ad after seeing it. A high CTR means that your ad catches people’s interest.",
          "<b>(Clicks / Impressions) × 100%</b>",
        ),
      ),
      cpc: column(
        "CPC",
        paragraphs(
          "What the campaign pays for one click on average. The lower it is, the more effective your advertising.",
          "<b>Advertising expenses / Clicks</b>",
        ),
      ),
      cpa: column(
        "CPA",
        paragraphs(
          "What the campaign pays on average to win one new customer. The lower it is, the more effective your advertising.",
          "<b>Advertising expenses / Orders</b>",
        ),
      ),
    },
  },
  productAnalytics: {
    visibleFields: {
      marginality: column(
        "Marginality",
        paragraphs(
          "Your margin as a percentage of sales.",
          "<b>Marginality = (selling price – cost price – logistics – marketplace’s commission – fines – advertising) / sales × 100%</b>",
        ),
      ),
      costs: {
        label: "Amount of expenses",
        tooltip: {
          title: "The amount of expenses",
          text: "Everything you spent on the product you sold: cost price, promotion, logistics, commission, fines and other charges.",
        },
      },
      cost_price: column(
        "Cost Price",
        "What you paid to buy or make the products. Only orders in the status “Delivered” count.",
      ),
      tags: column("Tags", (currency: string) => paragraphs(...productClasses(currency))),
      fulfillment_strategies: column("Scheme", dashboard.salesScheme.tooltip.text),
      delivered_orders_total: column(
        (currency: string) => `Sales ${currency}`,
        "The total value of the products you sold.",
      ),
      delivered_orders_count: column("Sales pcs.", "How many products you sold."),
      delivered_orders_average: column(
        "Average check",
        "The average selling price after SPP (the marketplace’s own discount) and before variable costs: promotion, logistics, the marketplace’s commission, fines and other charges.",
      ),
      returned_orders_total: column(
        (currency: string) => `Returns ${currency}`,
        "The total value of the products that customers returned.",
      ),
      returned_orders_count: column("Returns pcs.", "How many products customers returned."),
      cancelled_orders_total: column(
        (currency: string) => `Cancellations ${currency}`,
        "The total value of the products in cancelled orders.",
      ),
      cancelled_orders_count: column("Cancellations pcs.", "How many products were in cancelled orders."),
      delivered_orders_percent: column(
        "Redemption Rate",
        "The share of ordered products that customers paid for and kept.",
      ),
      margin: column(
        "Margin",
        paragraphs(
          "What is left of your sales after expenses.",
          "<b>Margin = selling price without SPP – cost price (if you filled it in) – logistics, returns included – marketplace’s commission – fines – advertising</b>",
        ),
      ),
      delivery: column("Logistics", "What it costs to deliver products to the customer."),
      reverse_delivery: column("Reverse logistics", "What it costs to bring products back from the customer."),
      fulfillment: column(
        "Processing of goods",
        "What it costs to handle your products in warehouses or sorting centers.",
      ),
      acquiring: column("Acquiring", "What it costs to accept payments and transfer the money to you."),
      promotion: column("Promotion", "What you spent on advertising campaigns and other marketing for the product."),
      commission: column(
        "Commission",
        "What the marketplace charges for its services. It depends on the product’s category.",
      ),
      penalties: column("Fines", "What the marketplace charges for breaking its rules."),
    },
  },
};
