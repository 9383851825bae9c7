import type { ToastDrawer, ToastId, ToastOptions } from "@/core/notices/toast";

export interface HeldToast extends ToastOptions {
  id: ToastId;
  /** React's key: callers may use an `id` twice. */
  key: number;
  isVisible: boolean;
  /** Starts the time until the toast disappears, again if it runs already. */
  startTimer: () => void;
}

/** The toasts that have not timed out yet, in the order in which they were shown. */
export function createToasts() {
  let held: readonly HeldToast[] = [];
  let nextId = 1;
  let shown = 0;
  const listeners = new Set<() => void>();

  const hold = (toasts: readonly HeldToast[]) => {
    held = toasts;
    for (const listener of listeners) listener();
  };
  const close = (id: ToastId) => hold(held.filter((toast) => toast.id !== id));

  return {
    read: () => held,
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    show: (toast) => {
      const { id = nextId++, duration = 3000 } = toast;
      const key = ++shown;
      let timer: ReturnType<typeof setTimeout>;
      const startTimer = () => {
        clearTimeout(timer);
        // Not by the id: the same text may have been closed and shown again meanwhile.
        if (duration !== null) timer = setTimeout(() => hold(held.filter((other) => other.key !== key)), duration);
      };
      startTimer();
      hold([...held, { ...toast, id, key, isVisible: true, startTimer }]);
      return id;
    },
    showAgain: (id) => {
      const repeated = held.filter((toast) => toast.id === id && toast.isVisible);
      if (!repeated.length) return;
      for (const { startTimer } of repeated) startTimer();
      hold([...held.filter((toast) => !repeated.includes(toast)), ...repeated]);
    },
    close,
    closeAll: () => hold(held.map((toast) => ({ ...toast, isVisible: false }))),
    clear: () => hold([]),
    isActive: (id) => held.some((toast) => toast.id === id),
  } satisfies ToastDrawer & Record<string, unknown>;
}
