/*
 * Forwards each call on the exported object to two analytics services, through one helper for
 * each. Firebase is looked up once, when the module loads, and is skipped if that gives nothing.
 * Mixpanel is held as the promise of a started client, so calls made during its start wait for it.
 */
import {
  getAnalytics,
  logEvent,
  logScreenView,
  setAnalyticsCollectionEnabled,
  setUserId,
  setUserProperties,
} from "@react-native-firebase/analytics";
import { Mixpanel } from "mixpanel-react-native";
import { attempt, attemptLater } from "./attempt";
import { settings } from "./settings";

/** Sends usage events to Firebase and Mixpanel, or to the one whose keys the build has. */
export const usage = {
  setUser: (id: number) => {
    toFirebase((service) => setUserId(service, String(id)));
    toMixpanel((service) => service.identify(String(id)));
  },
  setStore: (id: number) => {
    const properties = { AccountID: String(id) };
    toFirebase((service) => setUserProperties(service, properties));
    toMixpanel((service) => service.getPeople().set(properties));
  },
  screen: (name: string, seconds: number) => {
    toFirebase((service) => logScreenView(service, { screen_name: name }));
    toMixpanel((service) => service.track("Screen Tracking", { Screen: name, Duration: seconds }));
  },
  event: (name: string, properties?: Record<string, unknown>) => {
    toFirebase((service) => logEvent(service, name, properties));
    toMixpanel((service) => service.track(name, properties));
  },
};

const firebase = attempt(getAnalytics);
const mixpanel = settings.MIXPANEL_TOKEN ? startMixpanel(settings.MIXPANEL_TOKEN) : undefined;

// Has to stay below `firebase`: the helper is hoisted, but reading the constant before its own
// line has run would throw.
toFirebase((service) => setAnalyticsCollectionEnabled(service, true));

function toFirebase(send: (service: ReturnType<typeof getAnalytics>) => unknown) {
  if (firebase) attemptLater(() => send(firebase));
}

function toMixpanel(send: (service: Mixpanel) => unknown) {
  // If the start fails, the promise stays rejected, so each later call ends in this `catch` and
  // its event is dropped.
  mixpanel?.then(send).catch(() => undefined);
}

async function startMixpanel(token: string) {
  const service = new Mixpanel(token, true);
  await service.init();
  return service;
}
