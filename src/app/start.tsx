// Fonts arrive while the rest begins to run.
import "@/platform/iconFont";
import "@/platform/textFont";
// A link may open what a push has woken: it comes before the rest begins.
import "@/platform/links";
import { registerRootComponent } from "expo";
import { useState, useSyncExternalStore } from "react";
import { AppRegistry, LogBox } from "react-native";
import { Provider } from "react-redux";
import { startPresumedSession } from "@/core/session/savedSession";
import { askForFirstOrders } from "@/data/orders/orders";
import { appState } from "@/platform/appState";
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

let wasOpened = false;
const isOpened = () => {
  wasOpened ||= !appState.isUnseen();
  return wasOpened;
};

/** What a push has started unseen goes on when its owner opens it. */
const OpenedApp = () => useSyncExternalStore(appState.onChange, isOpened) && <AppWithStore />;

AppRegistry.registerComponent("tarvelo_mobile", () => OpenedApp);
registerRootComponent(OpenedApp);
