import { asList, createThunk } from "@/core/requests/requests";
import type { Order } from "./order";

export interface OrderDocument {
  title: string;
  /** A path that starts with "/admin/". */
  url: string;
  /** Contains "without_stamps" if the document can also be printed without stamps. */
  params?: string[];
}

/** The URL of a PDF, or the reason why there is none. */
interface DocumentAnswer {
  url?: string;
  error?: unknown;
}

/** A web page about an order, made by one of the store's integrations. */
export interface OrderWidget {
  title: string;
  url: string;
  height?: number | null;
  support_mobile_app: boolean;
}

export const [getOrderDocuments] = createThunk<Order["id"], OrderDocument[]>(
  "index/orderDocuments",
  (id) => ({
    url: `~mobile/orders/${id}/order_docs.json`,
  }),
  asList,
);

/** `url` is a document's path without its leading "/admin/". */
export const [getOrderDocumentPdf] = createThunk<{ url: string; withoutStamps?: boolean }, DocumentAnswer>(
  "show/documentUrl",
  ({ url, withoutStamps }) => ({
    url: `~${url}`,
    ...(withoutStamps && { params: { without_stamps: true } }),
  }),
);

export const [getOrderForPrintUrl] = createThunk<Order["id"], DocumentAnswer>("show/orderForPrintUrl", (id) => ({
  url: `~orders/${id}/print.json`,
}));

export const [getWidgets] = createThunk<Order["id"], OrderWidget[]>(
  "index/widgets",
  (id) => ({
    url: `~orders/${id}/widgets.json`,
    meta: { skipToast: true },
  }),
  asList,
);

/** Asks the server to e-mail the client about the order. */
export const [sendEmailAboutOrder] = createThunk<Order["id"]>("send/emailAboutOrder", (id) => ({
  url: `~orders/${id}/send_email.json`,
  meta: { skipRetry: true },
}));
