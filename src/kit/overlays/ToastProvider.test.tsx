import { act, fireEvent, render, screen, within } from "@testing-library/react-native";
import { Toast } from "@/core/notices/toast";
import { ToastProvider } from "./ToastProvider";

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

const texts = () => screen.queryAllByRole("alert").map((toast) => within(toast).getByText(/\w\w/).props.children);
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

test("a toast from before the first render appears with it", () => {
  Toast.showError("Sign in again");
  Toast.showError("Sign in again");
  render(<ToastProvider>{null}</ToastProvider>);
  expect(texts()).toEqual(["Sign in again"]);
  wait(3000);
});

test("a text that is still shown isn't shown twice, whatever its type and placement", () => {
  render(<ToastProvider>{null}</ToastProvider>);
  act(() => {
    expect(Toast.showError("No network")).toBe("No network");
    expect(Toast.showError("No network")).toBe(false);
    expect(Toast.showSuccess("No network", { placement: "top" })).toBe(false);
    Toast.showSuccess("Saved");
  });
  expect(texts()).toEqual(["No network", "Saved"]);

  wait(2999);
  expect(texts()).toHaveLength(2);
  wait(1);
  expect(texts()).toEqual([]);
  act(() => void Toast.showError("No network"));
  expect(texts()).toEqual(["No network"]);
});

test("`duration` decides how long a toast stays, `close` ends it sooner", () => {
  render(<ToastProvider>{null}</ToastProvider>);
  act(() => {
    Toast.showNormal("Deleting", { duration: 15000 });
    expect([Toast.show({ title: "Stays", duration: null }), Toast.show({ title: "Goes" })]).toEqual([1, 2]);
  });
  wait(14999);
  expect(texts()).toEqual(["Deleting", "Stays"]);
  wait(1);
  expect(texts()).toEqual(["Stays"]);
  act(() => Toast.close(1));
  expect(texts()).toEqual([]);
});

test("after `closeAll` the same text can be shown again once its time has run out", () => {
  render(<ToastProvider>{null}</ToastProvider>);
  act(() => void Toast.showWarning("Careful"));
  act(() => Toast.closeAll());
  expect(texts()).toEqual([]);
  expect(Toast.showWarning("Careful")).toBe(false);
  wait(3000);
  act(() => void Toast.showWarning("Careful"));
  expect(texts()).toEqual(["Careful"]);
});

test("after `clear` the same text can be shown again at once", () => {
  render(<ToastProvider>{null}</ToastProvider>);
  act(() => void Toast.showNormal("Done"));
  act(() => Toast.clear());
  expect(texts()).toEqual([]);
  act(() => void Toast.showNormal("Done"));
  expect(texts()).toEqual(["Done"]);
});

test("a tap closes a toast and leaves the others", () => {
  render(<ToastProvider>{null}</ToastProvider>);
  act(() => {
    Toast.showError("No network");
    Toast.showSuccess("Saved", { placement: "top" });
  });
  fireEvent.press(screen.getByText("No network"));
  expect(texts()).toEqual(["Saved"]);
});

test.each([
  ["is still shown", () => {}],
  ["was closed", () => fireEvent.press(screen.getByText("No network"))],
])("a text that comes again covers later ones and stays for its whole time, also if it %s", (_, close) => {
  render(<ToastProvider>{null}</ToastProvider>);
  act(() => void Toast.showError("No network"));
  act(() => void Toast.showSuccess("Saved"));
  wait(2000);
  close();
  act(() => void Toast.showError("No network"));
  expect(texts()).toEqual(["Saved", "No network"]);
  wait(2999);
  expect(texts()).toEqual(["No network"]);
  wait(1);
  expect(texts()).toEqual([]);
});

test("without a provider `Toast` does nothing", () => {
  render(<ToastProvider>{null}</ToastProvider>).unmount();
  expect(Toast.showError("Nobody sees this")).toBeUndefined();
});
