import { configureStore } from "@reduxjs/toolkit";
import { logout } from "@/core/session/session";
import { supportChat } from "@/platform/supportChat";
import { jivo, setInitialized, supportChatEnd } from "./jivo";

test("the support chat ends with the session", () => {
  const stop = jest.spyOn(supportChat, "stop").mockReset();
  const { dispatch } = configureStore({
    reducer: { jivo },
    middleware: (getDefault) => getDefault().concat(supportChatEnd),
  });
  dispatch(setInitialized(true));
  expect(stop).not.toHaveBeenCalled();
  dispatch(logout());
  expect(stop).toHaveBeenCalledTimes(1);
});
