import { alert } from "@/platform/alert";
import { openDemoStore } from "../../../scripts/demoStore";
import { noteForm } from "../navigation/askToLeave";
import { work } from "../work";
import { accounts } from "./accounts";
import { credentials } from "./credentials";
import { enterStore } from "./enterStore";

jest.mock("@/platform/alert", () => ({ alert: jest.fn() }));

test("the question about unsaved typing comes once, and before the app is covered", async () => {
  const { dispatch, getState } = openDemoStore({ work, accounts, credentials });
  noteForm({ hasTyping: () => true, isInSheet: false });
  for (const _ of "ab") dispatch(enterStore(2, 1));
  await new Promise((resolve) => setTimeout(resolve));
  expect(alert).toHaveBeenCalledTimes(1);
  expect(getState().loginData.isEntering).toBe(false);
});
