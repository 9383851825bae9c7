export type ToastId = string | number;

export interface ToastOptions {
  id?: ToastId;
  title?: string;
  type?: "success" | "warning" | "danger";
  placement?: "top" | "top-left" | "top-right" | "bottom" | "bottom-left" | "bottom-right";
  /** Milliseconds until it goes; null keeps it until it is closed. */
  duration?: number | null;
}

export interface ToastDrawer {
  show(toast: ToastOptions): ToastId;
  close(id: ToastId): void;
  closeAll(): void;
  clear(): void;
  isActive(id: ToastId): boolean;
}

/** Short messages above everything, to be called from anywhere. Without a drawer to draw them, nothing happens, but at the start. */
export const Toast = {
  show: (toast: ToastOptions) => drawer?.show(placed(toast)),
  showError: (text: string, options?: ToastOptions) => showOnce({ id: text, title: text, type: "danger", ...options }),
  showWarning: (text: string, options?: ToastOptions) =>
    showOnce({ id: text, title: text, type: "warning", ...options }),
  showSuccess: (text: string, options?: ToastOptions) =>
    showOnce({ id: text, title: text, type: "success", ...options }),
  showNormal: (text: string, options?: ToastOptions) => showOnce({ id: text, title: text, ...options }),
  close: (id: ToastId) => drawer?.close(id),
  closeAll: () => drawer?.closeAll(),
  /** Takes all away; unlike after `closeAll`, their texts may come again at once. */
  clear: () => drawer?.clear(),
  isActive: (id: ToastId) => drawer?.isActive(id),
};

let drawer: ToastDrawer | undefined;
/** What was to be told before the app was drawn for the first time. */
let early: Map<ToastId, ToastOptions> | undefined = new Map();

export function drawToastsOn(next: ToastDrawer) {
  drawer = next;
  for (const toast of early?.values() ?? []) next.show(toast);
  early = undefined;
  return () => {
    if (drawer === next) drawer = undefined;
  };
}

const needsOfBottom = new Set<() => boolean>();

/** Until the returned function is called, toasts without a place of their own come at the top while `isNeeded`. */
export function keepToastsOffBottom(isNeeded: () => boolean) {
  needsOfBottom.add(isNeeded);
  return () => {
    needsOfBottom.delete(isNeeded);
  };
}

const placed = <T extends ToastOptions>(toast: T): T =>
  !toast.placement && [...needsOfBottom].some((isNeeded) => isNeeded()) ? { ...toast, placement: "top" } : toast;

/** The text is the id, so the same message does not pile up. */
function showOnce(toast: ToastOptions & { id: ToastId }) {
  if (!drawer) early?.set(toast.id, toast);
  return drawer?.isActive(toast.id) ? false : drawer?.show(placed(toast));
}
