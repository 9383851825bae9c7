import { navigationRef } from "@/core/navigation";
import { messages } from "@/data/messages/chats";
import { phone } from "@/platform/phone.web";
import { supportChat } from "@/platform/supportChat";
import { openDemoStore } from "../../scripts/demoStore";
import { receiveInBackground, showPush } from "./arrivedPushes";

jest.mock("@/platform/notices", () => jest.requireActual("@/platform/notices.web"));

test.each<[Record<string, string>, boolean]>([
  [{ text: "How can we help?" }, true],
  [{ user_id: "1", one_time_code: "55555" }, false],
  [{ account_id: "1", user_id: "1", order_id: "7" }, false],
])("the support chat's SDK gets the push %j: %s", async (data, isGiven) => {
  const pass = jest.spyOn(supportChat, "passPush").mockReset();
  await receiveInBackground({ id: "a", data, original: { data } });
  expect(pass).toHaveBeenCalledTimes(isGiven ? 1 : 0);
});

test("a push is shown unless it is about the open chat; a chat of another store may have the same id", async () => {
  jest.spyOn(navigationRef, "isReady").mockReturnValue(true);
  jest.spyOn(navigationRef, "getCurrentRoute").mockReturnValue({ key: "", name: "Dialog", params: { id: 5 } });
  const { dispatch } = openDemoStore({ messages });
  for (const [account_id, chat_id] of ["15", "16", "25"].map((ids) => [...ids] as [string, string]))
    await dispatch(
      showPush({
        id: account_id + chat_id,
        data: { account_id, chat_id },
        notification: { title: "Hi" },
        original: {},
      }),
    );
  expect(phone.notices().map(({ id }) => id)).toEqual(["16", "25"]);
});
