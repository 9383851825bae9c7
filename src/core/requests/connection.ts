const listeners = new Set<() => void>();
/** The services that gave no answer. */
const lost = new Set<string>();
let isAsking = false;
let isRetrying = false;

/** Tells those whose request got no answer when there is a connection again. */
export const connection = {
  /** A request was answered, or the socket has opened. */
  noteReached: () => {
    for (const listener of [...listeners]) listener();
  },
  /** A request to this URL got no answer. */
  noteLost: (url: string) => {
    lost.add(url.split("/", 3).join("/"));
  },
  /** To be called after a failure. Calls the listener at every sign of a connection from then on. */
  onReturn: (listener: () => void) => {
    listeners.add(listener);
    if (!isAsking) askLost();
    return () => {
      listeners.delete(listener);
    };
  },
  untilReturn: () =>
    new Promise<void>((resolve) => {
      const stop = connection.onReturn(() => {
        stop();
        resolve();
      });
    }),
  /**
   * Repeats a load that failed offline. The requests that it sends at once count as `isBackground`: the screen shows already
   * that it failed.
   */
  retry: (load: () => void) => {
    isRetrying = true;
    try {
      load();
    } finally {
      isRetrying = false;
    }
  },
  isRetrying: () => isRetrying,
};

/** In milliseconds. Phones never give up by themselves on a connection that has died silently. */
const PAUSE = 5000;
const LONGEST_WAIT = 15_000;

/** Asks the lost services again and again while somebody waits: the app may send nothing else. */
async function askLost() {
  isAsking = true;
  while (listeners.size) {
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    if (listeners.size) await Promise.allSettled([...lost].map(ask));
  }
  isAsking = false;
}

/** Sends a request to a lost service. An error status, too, shows that there is a connection. */
async function ask(service: string) {
  const waiting = new AbortController();
  const timer = setTimeout(() => waiting.abort(), LONGEST_WAIT);
  await fetch(service, { method: "HEAD", signal: waiting.signal }).finally(() => clearTimeout(timer));
  lost.delete(service);
  connection.noteReached();
}
