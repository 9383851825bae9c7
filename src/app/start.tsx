// Fonts arrive while the rest begins to run.
import "@/platform/iconFont";
import "@/platform/textFont";
import { registerRootComponent } from "expo";
import { useState } from "react";
import { AppRegistry, LogBox } from "react-native";
import { Provider } from "react-redux";
import { startPresumedSession } from "@/core/session/savedSession";
import { askForFirstOrders } from "@/data/orders/orders";
import { push } from "@/platform/push";
import { App } from "./App";
import { receiveInBackground } from "./arrivedPushes";
import { RootBackground } from "./RootBackground";
import { store } from "./store";

push.setBackgroundHandler(receiveInBackground);

LogBox.ignoreAllLogs();

function AppWithStore() {
  // What the first picture waits for is on its way while the app gets ready to show it.
  useState(() => {
    store.dispatch(startPresumedSession(askForFirstOrders));
  });
  return (
    <RootBackground>
      <Provider store={store}>
        <App />
      </Provider>
    </RootBackground>
  );
}

/** A push may wake the app without a screen: then there is nothing to draw. */
const HeadlessCheck = ({ isHeadless }: { isHeadless?: boolean }) => (isHeadless ? null : <AppWithStore />);

AppRegistry.registerComponent("tarvelo_mobile", () => HeadlessCheck);
registerRootComponent(HeadlessCheck);
