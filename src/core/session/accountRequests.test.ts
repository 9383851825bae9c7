import { referrer } from "@/platform/referrer";
import { openDemoStore } from "../../../scripts/demoStore";
import { playService } from "../../../scripts/playedService";
import { createAccountWithReferrer, getAccounts } from "./accountRequests";
import { credentials } from "./credentials";

jest.mock("@/platform/referrer", () => ({ referrer: jest.fn() }));
jest.mock("@/platform/device", () => ({
  device: { ...jest.requireActual("@/platform/device").device, os: "android" },
}));
jest.useFakeTimers();

test.each([
  ["is known", () => Promise.resolve("campaign=1"), "campaign=1"],
  ["is unknown", () => Promise.resolve(undefined), undefined],
  ["fails", () => Promise.reject(new Error("No service")), undefined],
  ["never answers", () => new Promise<undefined>(() => {}), undefined],
])("two calls create one store, also when Android's install referrer %s", async (_, answer, expected) => {
  jest.mocked(referrer).mockImplementation(answer);
  const { dispatch } = openDemoStore({ credentials });
  const sent = playService("lost");
  const asked = [1, 2].map(() => dispatch(createAccountWithReferrer({ userId: 1 })).catch(() => "failed"));
  await jest.advanceTimersByTimeAsync(1000);
  expect(await Promise.all(asked)).toEqual(["failed", "failed"]);
  expect(sent.map(({ data }) => data)).toEqual([{ account: expect.anything(), mobile_referrer: expected }]);
});

test("the list of stores loads without invites", async () => {
  const { dispatch } = openDemoStore({ credentials });
  playService({
    status: 200,
    data: { accounts: { accepted: [], denied: [] }, user_accounts: [], user_invites: null },
  });
  expect(await dispatch(getAccounts())).toMatchObject({ user_invites: [] });
});
