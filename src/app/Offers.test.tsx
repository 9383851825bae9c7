import { act, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { getAccountThunk } from "@/core/session/accountRequests";
import { appendSettings, type LocalSettings } from "@/core/session/localSettings";
import { checkAuthorizationSuccess, setLoginData } from "@/core/session/session";
import { OverlayHost } from "@/kit/overlays/OverlayHost";
import { strings } from "@/texts/strings";
import { Offers } from "./Offers";
import { createStore } from "./store";

jest.mock("@/platform/notices", () => jest.requireActual("@/platform/notices.web"));
jest.useFakeTimers();

const rate = strings.rate.title;
const code = strings.entrySettings.installCode;

test.each<[Partial<LocalSettings>, string[]]>([
  [{ lounchCounter: 29, enableCodeAuthCounter: 3 }, []],
  [{ lounchCounter: 60, enableCodeAuthCounter: 3 }, [rate]],
  [{ lounchCounter: 60, displayRate: false, enableCodeAuthCounter: 2 }, [code]],
  [{ lounchCounter: 1, entranceByCode: true }, []],
])("after a sign-in with %j", (settings, offered) => {
  const store = createStore();
  const account = { id: 1, account_activated: true } as Parameters<typeof getAccountThunk.fulfilled>[0]["account"];
  const user_account = { id: 1, user_id: 1, account_id: 1, role: "owner" };
  store.dispatch(getAccountThunk.fulfilled({ account, user_account }, undefined));
  store.dispatch(setLoginData({ currentAccountId: 1 }));
  store.dispatch(appendSettings({ enableCodeAuthCounter: 0, ...settings }));
  render(
    <Provider store={store}>
      <OverlayHost>
        <Offers />
      </OverlayHost>
    </Provider>,
  );
  act(() => void store.dispatch(checkAuthorizationSuccess()));
  act(() => jest.advanceTimersByTime(1000));
  expect([rate, code].filter((title) => screen.queryByText(title))).toEqual(offered);
});
