import { openUrl } from "@/platform/links";
import { openDemoStore } from "../../../scripts/demoStore";
import { playService } from "../../../scripts/playedService";
import { getAccount } from "../session/accountRequests";
import { accounts } from "../session/accounts";
import { credentials } from "../session/credentials";
import { openBackOfficePath } from "./backOffice";

jest.mock("@/platform/links", () => ({ openUrl: jest.fn() }));

const host = "http://mugs.stores.localhost:4010";

test.each([
  ["/admin2/invoices", `${host}/admin2/invoices`],
  [`${host}/orders`, `${host}/orders`],
  ["@other.site/x", undefined],
  [".other.site/x", undefined],
  ["https://other.site/?back=mugs.stores.localhost:4010", undefined],
])("%s is opened signed in only on a store's own site", async (path, signedIn) => {
  const { dispatch } = openDemoStore({ accounts, credentials });
  await dispatch(getAccount());
  const sent = playService({ status: 200, data: { url: "https://one.off" } });
  jest.mocked(openUrl).mockClear();
  await dispatch(openBackOfficePath(path, false));
  expect(sent.map(({ url }) => new URL(url).searchParams.get("continue"))).toEqual(signedIn ? [signedIn] : []);
  expect(openUrl).toHaveBeenCalledTimes(signedIn ? 1 : 0);
});
