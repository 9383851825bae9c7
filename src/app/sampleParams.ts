import type { RouteName, Routes } from "@/core/navigation";
import type { Store } from "../../demo/base/store";
import { chats } from "../../demo/messages/chats";
import { feedbacks } from "../../demo/messages/feedbacks";
import { tickets } from "../../demo/messages/tickets";
import { clients } from "../../demo/stores/clients";
import { collections } from "../../demo/stores/collections";
import { orders } from "../../demo/stores/orders";
import { parts, variants } from "../../demo/stores/products";
import { supplies } from "../../demo/stores/supplies";
import { tasks } from "../../demo/stores/tasks";

type NameWithParams = {
  [Name in RouteName]: undefined extends Routes[Name]
    ? never
    : Partial<Routes[Name]> extends Routes[Name]
      ? never
      : Name;
}[RouteName];

/** Params for all routes that need some. */
export function sampleParams(store: Store): Pick<Routes, NameWithParams> & Partial<Routes> {
  const idOf = ({ all }: { all: (store: Store) => { id: number }[] }) => all(store)[0]?.id ?? 0;
  const [variant] = variants.all(store);
  const [part] = parts.all(store);
  const product = { id: variant?.product_id ?? 0, title: "Mug" };
  const bundle = { id: part?.bundle_id ?? 0, title: "Present" };
  const collection = [
    { id: 1, title: "First" },
    { id: 2, title: "Second" },
  ];
  const ignore = async () => {};
  const rename = async (id: number) => ({ id, title: "Renamed" });

  return {
    Accounts: { userId: 1 },
    Autocomplete: { queryText: "Mos", getData: async () => [{ result: "Moscow" }], acceptFunction: ignore },
    Choose: { title: "Choose", collection, idField: "id", meta: { currentId: 2 } },
    ChooseLocation: { acceptFunction: ignore },
    Select: { title: "Select", collection, currentItemId: 2, acceptFunction: ignore },
    WebViewBo: { path: "/admin2/domains" },
    Traffic: { path: "/admin2/order_sources" },
    ShopCardSettings: { title: "Name" },
    ProductAnalyticsFilters: { curPage: "list" },
    TableSettings: { tableSettingsName: "productAnalytics" },
    Collection: { title: "Category", id: idOf(collections) },
    CollectionsPick: { id: product.id, saveCollections: ignore },
    Wysiwyg: { title: "Description", content: "<p>Text</p>", saveChanges: ignore },
    Product: product,
    ProductInOrder: product,
    Bundle: bundle,
    BundleInOrder: bundle,
    Variant: { productId: product.id, variantId: variant?.id ?? 0 },
    CreateVariant: { id: product.id },
    Options: { id: product.id, saveOptions: ignore },
    Properties: { id: product.id, saveProperties: ignore },
    EditPropertyOrOption: {
      title: "Property",
      property: { id: 1, title: "Colour" },
      values: collection,
      updateProperty: rename,
      createValue: () => async (title) => ({ id: 3, title }),
      updateValue: rename,
      destroyValue: ignore,
    },
    Client: { clientId: idOf(clients) },
    ClientPreview: { clientId: idOf(clients) },
    ClientList: { clientChose: ignore },
    Dialog: { id: idOf(chats) },
    FeedbackDialog: { feedbackId: idOf(feedbacks) },
    Ticket: { id: idOf(tickets) },
    Order: { id: idOf(orders) },
    OrdersInTask: { fromTask: true, onOrderPress: ignore },
    DeliveryPick: {
      order: {},
      onDeliveryChange: ignore,
      onLocationChange: async () => true,
      getDeliveryMethods: async () => [],
      getExternalPrice: async () => [],
    },
    OutletPicker: { order: { delivery_variant_id: 2 }, chooseCallback: ignore },
    Documents: { orderId: idOf(orders), orderDocuments: [{ title: "Invoice", url: "/admin/invoice.json" }] },
    Document: { title: "Invoice", source: "http://site.localhost/invoice.pdf" },
    Widgets: {
      title: "Widgets",
      widgets: [{ title: "Parcel", url: "http://site.localhost", support_mobile_app: true }],
    },
    Task: { title: "Task", id: idOf(tasks) },
    Supply: { id: idOf(supplies) },
    SuppliesInOrder: { salesChannelId: 1, orderId: idOf(orders) },
  };
}
