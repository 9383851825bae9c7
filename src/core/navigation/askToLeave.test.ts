import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";
import { openDemoStore } from "../../../scripts/demoStore";
import { sendInTurn } from "../requests/turns";
import { work } from "../work";
import { mayEndSession } from "./askToLeave";

jest.mock("@/platform/alert", () => ({ alert: jest.fn() }));
jest.useFakeTimers();

test.each([
  ["saved in time", 900, true, true, 0],
  ["refused in time", 900, false, false, 0],
  ["late", 1100, true, undefined, 1],
])(
  "the end of a session waits up to a second for a change: one that is %s",
  async (_, duration, succeeds, expected, questions) => {
    jest.mocked(alert).mockClear();
    const { dispatch, getState } = openDemoStore({ work });
    const { sessionNumber } = getState().loginData;
    const change = () =>
      new Promise((resolve, reject) => setTimeout(succeeds ? resolve : () => reject("refused"), duration));
    sendInTurn(`${sessionNumber} orders/1`, change).catch(() => undefined);
    sendInTurn(`${sessionNumber - 1} orders/1`, () => new Promise(() => {}));

    let mayEnd: boolean | undefined;
    dispatch(mayEndSession()).then((answer) => {
      mayEnd = answer;
    });
    await jest.advanceTimersByTimeAsync(1050);
    expect(mayEnd).toBe(expected);
    expect(alert).toHaveBeenCalledTimes(questions);
    if (questions)
      expect(alert).toHaveBeenCalledWith(strings.saving.leaveQuestion, strings.saving.changesLeft, expect.anything());
    await jest.advanceTimersByTimeAsync(100);
  },
);
