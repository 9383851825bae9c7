import { useNavigation } from "@react-navigation/native";
import { type ComponentType, useSyncExternalStore } from "react";
import { useReconnection } from "@/core/hooks/useReconnection";
import { ActivityIndicatorCustom } from "@/kit/basics/ActivityIndicatorCustom";
import { FurtherDown } from "@/kit/basics/FurtherDown";
import { failureTexts } from "@/kit/lists/LoadFailure";
import { FailedScreen } from "@/kit/overlays/FailedScreen";
import { appFiles } from "@/platform/appFiles";
import { createSignal } from "@/platform/signal";

type Screens = typeof import("./laterScreens");

interface Load {
  screens?: Screens;
  failure?: "offline" | "failed";
}

let load: Load | undefined;
const changes = createSignal<Load>();

function note(change: Load) {
  load = change;
  changes.send(change);
}

/** Fetches the screens that follow the first picture, unless they are there or on their way. */
export async function loadScreens() {
  if (load && !load.failure) return;
  note({});
  try {
    note({ screens: await import("./laterScreens") });
  } catch {
    note({ failure: (await appFiles.canReach()) ? "failed" : "offline" });
  }
}

function useLoad() {
  return useSyncExternalStore(subscribe, () => load);
}

/** Whoever needs a screen doesn't wait for its turn. */
function subscribe(listener: () => void) {
  const stop = changes.on(listener);
  loadScreens();
  return stop;
}

/** A screen, or a part of one, that needn't be there for the first picture. `Waiting` stands there until it is. */
export function later<Name extends keyof Screens>(name: Name, Waiting: ComponentType = ScreenWait): Screens[Name] {
  function Later(given: object) {
    const Loaded = useLoad()?.screens?.[name] as ComponentType<object> | undefined;
    return Loaded ? <Loaded {...given} /> : <Waiting />;
  }
  return Later as Screens[Name];
}

export const Nothing = () => null;

function ScreenWait() {
  const { canGoBack, goBack } = useNavigation();
  const failure = useLoad()?.failure;
  useReconnection(failure === "offline", loadScreens);

  if (!failure) {
    return (
      <FurtherDown delay={300}>
        <ActivityIndicatorCustom fetching />
      </FurtherDown>
    );
  }
  return (
    <FailedScreen
      {...(failure === "offline" && failureTexts.offline)}
      // A server that answers without this file has a newer version of them all.
      again={failure === "offline" ? loadScreens : appFiles.startAnew}
      back={canGoBack() ? goBack : undefined}
    />
  );
}
