export type ToastId = string | number;

export interface ToastOptions {
  id?: ToastId;
  title?: string;
  type?: "success" | "warning" | "danger";
  placement?: "top" | "top-left" | "top-right" | "bottom" | "bottom-left" | "bottom-right";
  /** Milliseconds until the toast disappears; null keeps it until it is closed. */
  duration?: number | null;
}

export interface ToastDrawer {
  show(toast: ToastOptions): ToastId;
  /** For a message that comes again: its toast, if visible, covers later ones and stays for its whole duration. */
  showAgain(id: ToastId): void;
  close(id: ToastId): void;
  closeAll(): void;
  clear(): void;
  isActive(id: ToastId): boolean;
}

/** Short messages above the whole app, callable from anywhere. Messages from before the first render are shown after it. */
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
  /** Removes all toasts. Unlike after `closeAll`, the same texts may be shown again at once. */
  clear: () => drawer?.clear(),
  isActive: (id: ToastId) => drawer?.isActive(id),
};

let drawer: ToastDrawer | undefined;
/** Toasts from before the first render. */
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

/** While `isNeeded()` is true, toasts without a `placement` are shown at the top. Returns what ends this. */
export function keepToastsOffBottom(isNeeded: () => boolean) {
  needsOfBottom.add(isNeeded);
  return () => {
    needsOfBottom.delete(isNeeded);
  };
}

const placed = <T extends ToastOptions>(toast: T): T =>
  !toast.placement && [...needsOfBottom].some((isNeeded) => isNeeded()) ? { ...toast, placement: "top" } : toast;

/** The text serves as the id, so that the same message is shown only once at a time. */
function showOnce(toast: ToastOptions & { id: ToastId }) {
  if (!drawer) early?.set(toast.id, toast);
  if (!drawer?.isActive(toast.id)) return drawer?.show(placed(toast));
  drawer.showAgain(toast.id);
  return false;
}
