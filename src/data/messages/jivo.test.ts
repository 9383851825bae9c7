import { configureStore } from "@reduxjs/toolkit";
import { checkAuthorizationFailure, logout } from "@/core/session";
import { supportChat } from "@/platform/supportChat";
import { jivo, setInitialized, supportChatEnd } from "./jivo";

test.each([logout(), checkAuthorizationFailure()])("the support chat ends with the session: $type", (end) => {
  const stop = jest.spyOn(supportChat, "stop").mockReset();
  const { dispatch } = configureStore({
    reducer: { jivo },
    middleware: (getDefault) => getDefault().concat(supportChatEnd),
  });
  dispatch(setInitialized(true));
  expect(stop).not.toHaveBeenCalled();
  dispatch(end);
  expect(stop).toHaveBeenCalledTimes(1);
});
