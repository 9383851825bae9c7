import { getCurrentRoute, type Route } from "@/core/navigation";
import { removeDisplayedNotifications } from "@/core/notices/shownNotices";
import { trackScreen } from "@/core/tracking";
import { updateChatSubscription } from "../liveMessages";
import { store } from "../store";
import { isTimed } from "./timedScreens";

type Params = { id?: unknown; path?: string; parent_id?: number | null };
type HandledRoute = { name: string; params: Params };

let last: HandledRoute = { name: "", params: {} };
let timerStartedAt: number | undefined;

/** Called after each change of the navigation state. */
export function onStateChange() {
  const shown: Route<Params> | undefined = getCurrentRoute();
  if (!shown) return;
  store.dispatch(removeDisplayedNotifications({ path: { screen: shown.name, params: { id: shown.params?.id } } }));
  const route = nameForUsage(shown);
  if (!route) return;
  timeScreens(route);
  last = route;
  if (!store.getState().messages.noAccess) updateChatSubscription(route.name);
}

/** All categories have the same route: another `parent_id` counts as another screen. Undefined if the screen is the same. */
function nameForUsage({ name, params = {} }: Route<Params>): HandledRoute | undefined {
  if (name !== "Products" && name !== "ProductsInOrder") return name === last.name ? undefined : { name, params };
  if (last.params.parent_id === params.parent_id) return undefined;
  return { name: params.parent_id === null ? "Catalog" : "Category", params };
}

function timeScreens(next: HandledRoute) {
  if (timerStartedAt !== undefined) {
    const name = last.name === "WebViewBo" && last.params.path ? last.params.path : last.name;
    trackScreen(name, Math.trunc((Date.now() - timerStartedAt) / 1000));
  }
  timerStartedAt = isTimed(next.name, next.params.path) ? Date.now() : undefined;
}
