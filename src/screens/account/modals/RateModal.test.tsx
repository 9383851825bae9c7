/*
 * Drives the rating sheet as a user would, by labels, against a real store with played service
 * answers. Each test opens the sheet with some permissions, picks a rating and submits. It then
 * checks two outcomes: the requests that were sent, and whether the displayRate setting still lets
 * the question be asked.
 */
import { configureStore } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { createRef } from "react";
import { Provider } from "react-redux";
import { localSettings } from "@/core/session/localSettings";
import { loginData } from "@/core/session/loginData";
import { type Permissions, setLoginData } from "@/core/session/session";
import { OverlayHost } from "@/kit/overlays/OverlayHost";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { rating } from "@/platform/rating";
import { strings } from "@/texts/strings";
import { playService } from "../../../../scripts/playedService";
import { RateModal } from "./RateModal";

const texts = strings.rate;

/**
 * The permissions go in through the login data before rendering, because they decide whether the
 * message field appears. The store is new for each call, so a saved choice doesn't leak into the
 * next test.
 */
function openSheet(currentUserPermissions: Permissions) {
  const store = configureStore({ reducer: { localSettings, loginData } });
  store.dispatch(setLoginData({ shopName: "mugs.example", token: "token", currentUserPermissions }));
  const sheet = createRef<SheetHandle<undefined>>();
  render(
    <Provider store={store}>
      <OverlayHost>
        <RateModal ref={sheet} />
      </OverlayHost>
    </Provider>,
  );
  // The sheet is opened through its ref, as its callers do.
  act(() => sheet.current?.show());
  return { mayAskAgain: () => store.getState().localSettings.displayRate };
}

const choose = (rate: "good" | "very_good") => fireEvent.press(screen.getByLabelText(texts[rate]));
/**
 * Submitting is asynchronous, since the form validates before it calls its handler, so act has to
 * be awaited before anything is checked.
 */
const submit = () => act(async () => fireEvent.press(screen.getByLabelText(strings.buttons.estimate)));

test("a low rating is sent to the support team with its message, and the question comes again", async () => {
  // The answers are used in order: first the tickets token, then the created ticket.
  const sent = playService({ status: 200, data: { token: "tickets" } }, { status: 200, data: { ticket: { id: 1 } } });
  const { mayAskAgain } = openSheet({ account_tickets: true });
  choose("good");
  await submit();
  expect(screen.getByText(strings.errors.requiredField)).toBeTruthy();
  // The required message is still empty, so the form stops before any request.
  expect(sent).toEqual([]);

  fireEvent.changeText(screen.getByLabelText(`${texts.placeholder} *`), "More colours");
  await submit();
  // "good" is the fourth of five ratings, hence the 4 after the message.
  expect(sent.at(-1)).toMatchObject({
    method: "POST",
    data: { message: `More colours (${texts.estimate} 4)`, subject: texts.ticketSubject, tag_ids: 300 },
  });
  expect(mayAskAgain()).toBe(true);
});

test("without the right to write tickets, only the choice to hide the question for ever is saved", async () => {
  const sent = playService({ status: 200 });
  const { mayAskAgain } = openSheet({});
  choose("good");
  expect(screen.queryByLabelText(`${texts.placeholder} *`)).toBeNull();
  fireEvent.press(screen.getByLabelText(texts.hideForever));
  await submit();
  expect(mayAskAgain()).toBe(false);
  expect(sent).toEqual([]);
});

test.each([true, false])(
  "the best rating leads to the app store, and the question ends only if that opened: %s",
  async (isGiven) => {
    const ask = jest.spyOn(rating, "ask").mockResolvedValue(isGiven);
    const { mayAskAgain } = openSheet({ owner: true });
    choose("good");
    // Changing from another rating to the best one also shows that the other choices disappear.
    choose("very_good");
    expect(screen.queryByLabelText(texts.good)).toBeNull();
    await submit();
    expect(ask).toHaveBeenCalledTimes(1);
    // True from the store link ends the question, false keeps it.
    expect(mayAskAgain()).toBe(!isGiven);
    ask.mockRestore();
  },
);
