export interface PreparedAnswer {
  /** A request must match all of `method`, `host` and `path` that are given. "*" in `path` stands for any text. */
  method?: string;
  host?: string;
  path?: string;
  status?: number;
  body?: unknown;
  /** Milliseconds until the answer. Without a status or body, the usual answer is delayed. */
  delay?: number;
  /** The answer waits for `releaseAnswers`. */
  held?: boolean;
  /** The number of requests that get this answer; 0 for all. */
  times?: number;
  /** The request is carried out, but then the connection breaks, or with `status` the client gets that answer instead. */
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

/** Also releases answers that no request has matched yet. */
export function releaseAnswers() {
  for (const answer of prepared) answer.held = false;
  for (const go of held) go();
  held = [];
}

/** Finds the oldest matching answer and counts it as used. */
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
