import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { createRef } from "react";
import { Provider } from "react-redux";
import { localSettings } from "@/core/session/localSettings";
import { strings } from "@/texts/strings";
import { openDemoStore } from "../../../scripts/demoStore";
import { OverlayHost } from "../overlays/OverlayHost";
import { LOGIN_QR_CODE_MATCH, QrCodeScanner, type QrCodeScannerHandle } from "./QrCodeScanner";

/**
 * Holds the callback of the camera rendered last. Jest lifts `jest.mock` above the imports and
 * lets its factory use only outer variables whose names start with `mock`.
 */
const mockCamera = { onScan: (_text: string) => {} };
jest.mock("@/platform/camera", () => ({
  CodeCamera: ({ onScan }: typeof mockCamera) => {
    mockCamera.onScan = onScan;
    return null;
  },
}));

const hold = (text: string) =>
  act(() => {
    mockCamera.onScan(text);
  });
const isOpen = () => screen.queryByText(strings.texts.scanHint) !== null;

function setUp(successCallback: (text: string) => unknown) {
  const scanner = createRef<QrCodeScannerHandle>();
  render(
    <Provider store={openDemoStore({ localSettings })}>
      <OverlayHost>
        <QrCodeScanner ref={scanner} successCallback={successCallback} />
      </OverlayHost>
    </Provider>,
  );
  // The returned function opens the scanner inside `act`, so its overlay is rendered before the
  // next line of a test.
  return () => act(() => scanner.current?.openScanner());
}

test("an opened scanner reports one code, and closes once that has been answered", async () => {
  let answer = () => {};
  // Each call stores its own `resolve`, so `answer` settles the latest promise only.
  const received = jest.fn(() => new Promise<void>((resolve) => (answer = resolve)));
  const open = setUp(received);
  // The second round shows that reading one code blocks further scans only until the scanner is
  // opened again.
  for (const times of [1, 2]) {
    open();
    hold("first");
    hold("second");
    expect(received).toHaveBeenCalledTimes(times);
    expect(received).toHaveBeenLastCalledWith("first");
    expect(isOpen()).toBe(true);
    await act(async () => answer());
    expect(isOpen()).toBe(false);
  }
});

test("going back reports nothing, and a late answer doesn't close a scanner that was opened since", async () => {
  let answer = () => {};
  const received = jest.fn(() => new Promise<void>((resolve) => (answer = resolve)));
  const open = setUp(received);
  open();
  fireEvent.press(screen.getByLabelText(strings.back));
  expect(isOpen()).toBe(false);
  expect(received).not.toHaveBeenCalled();

  open();
  hold("code");
  fireEvent.press(screen.getByLabelText(strings.back));
  open();
  // This answers the reading that was left with Back, while the scanner on screen belongs to a
  // later opening.
  await act(async () => answer());
  expect(isOpen()).toBe(true);
});

test("a failed answer closes the scanner as well", async () => {
  const open = setUp(() => Promise.reject(new Error("no network")));
  open();
  await act(async () => hold("code"));
  expect(isOpen()).toBe(false);
});

test.each([
  ["tarvelo://login/aZ_9.b-c", "aZ_9.b-c"],
  ["tarvelo://login/token?from=site", "token"],
  ["https://site.example/?to=tarvelo://login/token/more", "token"],
  ["Tarvelo://login/token", undefined],
  ["tarvelo://login/", undefined],
  ["tarvelo:/login/token", undefined],
])("the sign-in token of %s is %s", (text, token) => {
  expect(LOGIN_QR_CODE_MATCH.exec(text)?.[1]).toBe(token);
});
