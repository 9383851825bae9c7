// First, so that the fonts load while the other modules run.
import "@/platform/iconFont";
import "@/platform/textFont";
// Early, so that it hears a link that opens the app after a push has started it in the background.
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
  // In the first render, so that the requests for the first screen run while the app renders.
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

/** Renders nothing while the app runs in the background because of a push, until the user opens it. */
const OpenedApp = () => useSyncExternalStore(appState.onChange, isOpened) && <AppWithStore />;

AppRegistry.registerComponent("tarvelo_mobile", () => OpenedApp);
registerRootComponent(OpenedApp);
