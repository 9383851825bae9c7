import { randomUUID } from "expo-crypto";
import type { DeliveryInfo, Order } from "@/data/orders/order";
import type { DeliveryTariff, getPickUpSources, ServicePoint, ShopOutlet } from "@/data/orders/orderDelivery";

type Source = ShopOutlet | ServicePoint;

export const isShop = (source: Source): source is ShopOutlet => "title_translations" in source;

/** The part of an order that the request for pick-up points needs. */
export const toPickUpQuestion = ({
  shipping_address,
  order_lines = [],
  delivery_variant_id = null,
}: Partial<Order>): Parameters<typeof getPickUpSources>[0] => ({
  shipping_address_attributes: shipping_address,
  order_lines_attributes: order_lines.map(({ quantity, variant_id, product_id, sale_price, dimensions, weight }) => ({
    quantity,
    variant_id,
    product_id,
    sale_price,
    dimensions,
    weight,
  })),
  delivery_variant_id,
});

/** Whether a pick-up point matches the searched text, which is in lower case. */
export function isFound(source: Source, text: string) {
  const texts = isShop(source)
    ? [source.address, ...source.title_translations, ...source.description_translations]
    : [source.address, source.shipping_company, source.title, source.description];
  return text === "" || texts.some((one) => one?.toLowerCase().includes(text));
}

/** The delivery info for a chosen point. A tariff's price replaces that of the point. */
export function infoOf(source: Source, tariff?: DeliveryTariff): DeliveryInfo {
  const { latitude, longitude, address, price } = source;
  const place = { id: randomUUID(), external_id: source.id, latitude, longitude, address };
  const common = { errors: [], warnings: [] };
  if (isShop(source)) {
    const [title] = source.title_translations;
    const [description] = source.description_translations;
    return { outlet: { ...place, type: "shop_outlet", title, description }, price, ...common };
  }
  const { type, source_id, title, description, phones, payment_method, shipping_company, shipping_company_handle } =
    source;
  return {
    outlet: { ...place, type, source_id, title, description, phones, payment_method },
    shipping_company,
    shipping_company_handle,
    price: tariff?.price ?? price,
    ...(tariff && { tariff_id: tariff.id, delivery_interval: tariff.delivery_interval }),
    ...(tariff?.fields_values && { fields_values: tariff.fields_values }),
    ...common,
  };
}
