import { Toast } from "@/core/notices/toast";
import { checkAuthorizationSuccess, logout } from "@/core/session/session";
import { strings } from "@/texts/strings";
import { playService } from "../../scripts/playedService";
import { startLoading } from "./minorPartsLoader";
import { createStore } from "./store";

jest.mock("@/platform/notices", () => jest.requireActual("@/platform/notices.web"));
globalThis.requestIdleCallback ??= (run) => setTimeout(run) as unknown as number;

test("after a refused token nothing more is sent, and no other message covers the reason", async () => {
  const told = jest.spyOn(Toast, "showError");
  const sent = playService({ status: 401 });
  const store = createStore();
  store.dispatch(logout({ currentAccountId: 7, currentUserId: 1, shopName: "mugs.example", token: "one" }));
  store.dispatch(checkAuthorizationSuccess());
  store.dispatch(startLoading());
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(told.mock.calls).toEqual([[strings.autoLogout]]);
  expect(sent).toHaveLength(1);
});
