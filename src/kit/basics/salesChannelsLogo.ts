import aliexpress from "../../../assets/sales-channels/aliexpress.png";
import all from "../../../assets/sales-channels/all.png";
import avito from "../../../assets/sales-channels/avito.png";
import googleMerchant from "../../../assets/sales-channels/google_merchant.png";
import instagram from "../../../assets/sales-channels/instagram.png";
import odnoklassniki from "../../../assets/sales-channels/ok.png";
import ozon from "../../../assets/sales-channels/ozon.png";
import sbermegamarket from "../../../assets/sales-channels/sbermegamarket.png";
import site from "../../../assets/sales-channels/site.png";
import tarveloLink from "../../../assets/sales-channels/tarvelo_link.png";
import vk from "../../../assets/sales-channels/vk.png";
import wildberries from "../../../assets/sales-channels/wildberries.png";
import yandexMarket from "../../../assets/sales-channels/yandex_market.png";

/** The logo of a sales channel by its key; not every channel has one. */
export const salesChannelsLogo: Partial<Record<string, number>> = {
  all,
  aliexpress,
  ali_express: aliexpress,
  avito,
  google_merchant: googleMerchant,
  tarvelo_link: tarveloLink,
  instagram,
  ok: odnoklassniki,
  odnoklassniki,
  ozon,
  sbermegamarket,
  site,
  vk,
  wildberries,
  yandex_market: yandexMarket,
  yandexmarket: yandexMarket,
};
