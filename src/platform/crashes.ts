import Bugsnag from "@bugsnag/expo";
import {
  getCrashlytics,
  recordError,
  setAttributes,
  setCrashlyticsCollectionEnabled,
  setUserId,
} from "@react-native-firebase/crashlytics";
import { attempt, attemptLater } from "./attempt";
import { settings } from "./settings";

/** Reports errors to Crashlytics and Bugsnag, or to the one whose keys the build has. */
export const crashes = {
  /** Reports carry the user's id and no name. */
  async setUser(id: number) {
    await Promise.all([
      toCrashlytics((service) => setCrashlyticsCollectionEnabled(service, true)),
      toCrashlytics((service) => setUserId(service, String(id))),
      toCrashlytics((service) => setAttributes(service, { userId: String(id) })),
      attemptLater(() => startBugsnag({ id: String(id) })),
    ]);
  },
  record(error: unknown) {
    const reported = error instanceof Error ? error : new Error(String(error));
    toCrashlytics((service) => recordError(service, reported));
    if (Bugsnag.isStarted()) Bugsnag.notify(reported);
  },
};

const crashlytics = attempt(getCrashlytics);

async function toCrashlytics(send: (service: ReturnType<typeof getCrashlytics>) => unknown) {
  if (crashlytics) await attemptLater(() => send(crashlytics));
}

function startBugsnag(user: { id: string }) {
  if (Bugsnag.isStarted()) Bugsnag.setUser(user.id);
  else if (settings.BUGSNAG_API_KEY) {
    // Breadcrumbs of requests and console lines would contain tokens and sign-in links.
    Bugsnag.start({ apiKey: settings.BUGSNAG_API_KEY, user, enabledBreadcrumbTypes: ["error", "state"] });
  }
}
