import { supportChat } from "@/platform/supportChat";
import { receiveInBackground } from "./arrivedPushes";

jest.mock("@/platform/notices", () => jest.requireActual("@/platform/notices.web"));

test.each<[Record<string, string>, boolean]>([
  [{ text: "How can we help?" }, true],
  [{ user_id: "1", one_time_code: "55555" }, false],
  [{ account_id: "1", user_id: "1", order_id: "7" }, false],
])("the support chat is given the push %j: %s", async (data, isGiven) => {
  const pass = jest.spyOn(supportChat, "passPush").mockReset();
  await receiveInBackground({ id: "a", data, original: { data } });
  expect(pass).toHaveBeenCalledTimes(isGiven ? 1 : 0);
});
