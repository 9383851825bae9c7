/*
 * Names the sections of the store settings and explains the fields of the store card. The email
 * hint takes its two addresses from the platform settings once, when the module loads, and its
 * "\n" puts the advice about the domain on a new line.
 */
import { settings } from "@/platform/settings";

export const shopSettings = {
  settings: "Store settings",
  shopCard: "Store card",
  domains: "Domains",
  deliveryAndPickup: "Delivery and pickup",
  paymentTypes: "Payment methods",
  templateEditor: "Template editor",
  templatesGallery: "Template gallery",
};

/** The store card. */
export const accountSettings = {
  emailName: "Sender name",
  titleHelper: "Customers see this name on your website and in emails",
  phoneHelper: "Customers can call you at this number",
  emailHelper: `We use this address to notify you and your customers about orders, reviews and other events.\nIt’s best to use an address on your store’s own domain, such as ${settings.EXAMPLE_EMAIL}, otherwise emails are sent from ${settings.NO_REPLY_EMAIL}.`,
  emailNameHelper: "Customers see this name as the sender of your emails",
};
