import { navigateByText } from "@/core/navigation";
import { openBackOfficePath } from "@/core/navigation/backOffice";
import type { RootState } from "@/core/state";
import { openUrl } from "@/platform/links";
import { openNoticeLink } from "./openNoticeLink";

jest.mock("@/core/navigation", () => ({ navigateByText: jest.fn() }));
jest.mock("@/core/navigation/backOffice", () => ({ openBackOfficePath: jest.fn() }));
jest.mock("@/platform/links", () => ({ openUrl: jest.fn(), canOpenUrl: async () => true }));

const state = {
  loginData: { currentAccountId: 1 },
  accounts: { ids: [1], entities: { 1: { id: 1, main_host: "Mugs.example" } } },
} as unknown as RootState;

const follow = (link: string) => openNoticeLink(link)(jest.fn(), () => state);

beforeEach(() => jest.clearAllMocks());

test("a link of the app opens a screen on top of its stack's first one", async () => {
  await follow("tarvelo://MessagesStack/Dialog/77");
  expect(navigateByText).toHaveBeenLastCalledWith("MessagesStack", "Dialog", { id: 77 });
  await follow("tarvelo://HomeStack/Notifications");
  expect(navigateByText).toHaveBeenLastCalledWith("HomeStack", "Notifications", undefined);
});

test.each([
  ["/admin2/invoices", true],
  ["https://mugs.example/admin2", true],
  ["https://lamps.stores.localhost:4010/admin2", true],
  ["https://other.site/?x=.stores.localhost:4010", false],
  ["https://mugs.example@other.site/", false],
  ["https://evilstores.localhost:4010/", false],
  ["mailto:help@tarvelo.example", false],
])("%s opens signed in: %p", async (link, isSignedIn) => {
  await follow(link);
  expect(jest.mocked(openBackOfficePath).mock.calls).toEqual(isSignedIn ? [[link, false]] : []);
  expect(jest.mocked(openUrl).mock.calls).toEqual(isSignedIn ? [] : [[link]]);
});
