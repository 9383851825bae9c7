import { taskStatus } from "./taskStatus";

jest.useFakeTimers({ now: new Date("2030-01-01T12:00:00Z") });

test.each([
  ["2030-01-01T12:01:30Z", "Non-urgent"],
  ["2030-01-01T12:00:30Z", "Time to do"],
  ["2030-01-01T11:01:00Z", "Time to do"],
  ["2030-01-01T11:00:00Z", "Expired"],
])("a task due at %s is %s", (deadline_at, text) => {
  expect(taskStatus({ complete: false, deadline_at }).text).toBe(text);
  expect(taskStatus({ complete: true, deadline_at }).text).toBe("Completed");
});
