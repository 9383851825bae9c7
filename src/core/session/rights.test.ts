import { openDemoStore } from "../../../scripts/demoStore";
import { playService } from "../../../scripts/playedService";
import { connection } from "../requests/connection";
import { createRightSelector, loadRights } from "./rights";

const mayEdit = createRightSelector("orders_info_editing");
const failed = { status: 500 };
const refused = { status: 403 };
const owner = { status: 200, data: { owner: true } };

beforeEach(() => jest.useFakeTimers());

test("missing rights are asked for after longer and longer pauses, and once the connection is back", async () => {
  const { dispatch, getState } = openDemoStore({});
  // The app retries a failed GET once.
  const sent = playService(failed, failed, failed, failed, "lost", "lost", owner);
  dispatch(loadRights()).catch(() => undefined);
  await jest.advanceTimersByTimeAsync(1000);
  expect(sent).toHaveLength(4);
  await jest.advanceTimersByTimeAsync(1900);
  expect(sent).toHaveLength(4);
  await jest.advanceTimersByTimeAsync(100_000);
  expect([sent.length, mayEdit(getState())]).toEqual([6, false]);

  connection.noteReached();
  await jest.advanceTimersByTimeAsync(4000);
  expect([sent.length, mayEdit(getState())]).toEqual([7, true]);
});

test("a second load that fails takes the place of the first one's retries", async () => {
  const { dispatch } = openDemoStore({});
  const sent = playService(failed);
  for (const _ of "ab") dispatch(loadRights()).catch(() => undefined);
  await jest.advanceTimersByTimeAsync(1500);
  expect(sent).toHaveLength(6);
});

test("refused rights aren't requested again", async () => {
  const { dispatch } = openDemoStore({});
  const sent = playService(refused);
  dispatch(loadRights()).catch(() => undefined);
  await jest.advanceTimersByTimeAsync(100_000);
  expect(sent).toHaveLength(1);
});
