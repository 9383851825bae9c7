import { connection } from "./connection";

test("a request that fails after others were answered is told of the next sign of a connection", () => {
  connection.noteReached();
  const listener = jest.fn();
  const stop = connection.onReturn(listener);
  connection.noteHeard();
  connection.noteReached();
  expect(listener).toHaveBeenCalledTimes(2);
  stop();
});
