export interface PreparedAnswer {
  /** What is left out matches every request. `path` may hold "*" for any text. */
  method?: string;
  host?: string;
  path?: string;
  status?: number;
  body?: unknown;
  /** Milliseconds until the answer; alone, the usual answer comes later. */
  delay?: number;
  /** The answer waits until it is let go. */
  held?: boolean;
  /** How many requests get it; 0 is all. */
  times?: number;
  /** The request is carried out, but the connection is cut after the answer's first bytes, or it gets the answer above. */
  lost?: boolean;
}

let prepared: PreparedAnswer[] = [];

export const prepareAnswer = (answer: PreparedAnswer) => prepared.push({ times: 1, ...answer });

export function forgetPreparedAnswers() {
  prepared = [];
  releaseAnswers();
}

let held: (() => void)[] = [];

export const untilReleased = () => new Promise<void>((resolve) => held.push(resolve));

/** Also those that no request has come for yet. */
export function releaseAnswers() {
  for (const answer of prepared) answer.held = false;
  for (const go of held) go();
  held = [];
}

/** The oldest answer prepared for such a request; it counts as given. */
export function takePreparedAnswer(method: string, url: string): PreparedAnswer | undefined {
  const { host, hostname, pathname } = new URL(url);
  const answer = prepared.find(
    (one) =>
      (!one.method || one.method.toUpperCase() === method) &&
      (!one.host || one.host === host || one.host === hostname) &&
      (!one.path || patternOf(one.path).test(pathname)),
  );
  if (answer?.times) {
    answer.times -= 1;
    if (answer.times === 0) prepared = prepared.filter((one) => one !== answer);
  }
  return answer;
}

const patternOf = (path: string) => new RegExp(`^${path.replace(/[.+?^${}()|[\]\\]/g, "\\$&").replaceAll("*", ".*")}$`);
