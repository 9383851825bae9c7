import { connection } from "./connection";

jest.useFakeTimers();

test("while somebody waits, the services that gave no answer are asked until one answers", async () => {
  const ask = jest.spyOn(global, "fetch").mockRejectedValueOnce(new Error("Offline")).mockResolvedValue(new Response());
  connection.noteLost("https://mugs.example/admin/orders.json");
  await jest.advanceTimersByTimeAsync(60_000);
  expect(ask).not.toHaveBeenCalled();

  const listener = jest.fn();
  const stop = connection.onReturn(listener);
  await jest.advanceTimersByTimeAsync(5000);
  expect(listener).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(5000);
  expect(listener).toHaveBeenCalledTimes(1);
  stop();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(ask.mock.calls.map(([url]) => url)).toEqual(["https://mugs.example", "https://mugs.example"]);
});
