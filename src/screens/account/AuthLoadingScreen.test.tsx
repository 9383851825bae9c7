import { act, render, screen } from "@testing-library/react-native";
import axios, { AxiosError, type InternalAxiosRequestConfig } from "axios";
import { Provider } from "react-redux";
import type { ScreenProps } from "@/core/navigation";
import { accounts } from "@/core/session/accounts";
import { credentials } from "@/core/session/credentials";
import { localSettings } from "@/core/session/localSettings";
import { strings } from "@/texts/strings";
import { openDemoStore } from "../../../scripts/demoStore";
import { AuthLoadingScreen } from "./AuthLoadingScreen";

jest.useFakeTimers();

test.each([true, false])(
  "a start without an answer offers another try after 15 s; a late answer counts while the screen has the focus: %s",
  async (isFocused) => {
    const store = openDemoStore({ accounts, credentials, localSettings });
    const answer = axios.defaults.adapter as (config: InternalAxiosRequestConfig) => Promise<never>;
    axios.defaults.adapter = (config) => new Promise((resolve) => setTimeout(() => resolve(answer(config)), 20_000));
    const navigation = { isFocused: () => isFocused } as ScreenProps<"Auth">["navigation"];
    render(
      <Provider store={store as never}>
        <AuthLoadingScreen navigation={navigation} route={{} as never} />
      </Provider>,
    );
    const tryAgain = () => screen.queryByText(strings.buttons.tryAgain);
    await act(() => jest.advanceTimersByTimeAsync(14_900));
    expect(tryAgain()).toBeNull();
    await act(() => jest.advanceTimersByTimeAsync(200));
    expect(tryAgain()).toBeTruthy();
    expect(store.getState().loginData.isAuthenticated).toBe(false);
    await act(() => jest.advanceTimersByTimeAsync(5000));
    expect(store.getState().loginData.isAuthenticated).toBe(isFocused);
  },
);

test("a start without a connection goes on by itself once there is one", async () => {
  const store = openDemoStore({ accounts, credentials, localSettings });
  const answer = axios.defaults.adapter;
  axios.defaults.adapter = () => Promise.reject(new AxiosError("Network Error"));
  const navigation = { isFocused: () => true } as ScreenProps<"Auth">["navigation"];
  render(
    <Provider store={store as never}>
      <AuthLoadingScreen navigation={navigation} route={{} as never} />
    </Provider>,
  );
  await act(() => jest.advanceTimersByTimeAsync(12_000));
  expect(screen.getByText(strings.buttons.tryAgain)).toBeTruthy();
  axios.defaults.adapter = answer;
  await act(() => jest.advanceTimersByTimeAsync(6000));
  expect(store.getState().loginData.isAuthenticated).toBe(true);
});
