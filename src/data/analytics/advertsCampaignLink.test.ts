import { advertsCampaignLink } from "./advertsCampaignLink";

test.each([
  ["SEARCH_PROMO", "/ozon/app/advertisement/!#/product/search/12"],
  ["8", "/wildberries/campaigns/list/all/edit/auto/12"],
  ["10", "/ozon/app/advertisement/!#/product/stencils"],
])("the link to a campaign of type %s", (type, page) => {
  expect(advertsCampaignLink(12, type)).toBe(`http://outside.localhost:4010${page}`);
});
