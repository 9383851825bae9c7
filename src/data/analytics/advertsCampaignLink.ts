import { settings } from "@/platform/settings";

/** The URL of the campaign in the marketplace's advertising portal. */
export function advertsCampaignLink(id: string | number, type: string): string {
  const ozonPage = ozonPages[type];
  if (ozonPage) return `${ozonCampaigns}/${ozonPage}/${id}`;
  const wildberriesPage = wildberriesPages[type];
  if (wildberriesPage) return `${settings.WILDBERRIES_PORTAL}/campaigns/list/all/edit/${wildberriesPage}/${id}`;
  return `${ozonCampaigns}/stencils`;
}

const ozonCampaigns = `${settings.OZON_PORTAL}/app/advertisement/!#/product`;

const ozonPages: Partial<Record<string, string>> = { SKU: "stencils", SEARCH_PROMO: "search" };

const wildberriesPages: Partial<Record<string, string>> = {
  "4": "catalog",
  "5": "carousel-auction",
  "6": "search",
  "7": "recommendation",
  "8": "auto",
  "9": "seacat",
};
