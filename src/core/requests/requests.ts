import { createAction, isAction, type UnknownAction } from "@reduxjs/toolkit";
import axios, { AxiosError, type AxiosRequestConfig } from "axios";
import { Platform } from "react-native";
import { device } from "@/platform/device";
import { settings } from "@/platform/settings";
import type { LoginData } from "../session/session";
import { type AppDispatch, type CompoundAction, type RootState, whileSession } from "../state";
import { ADDRESS_SUGGESTIONS_DOMAIN, AUTH_DOMAIN, MESSENGERS_DOMAIN, TICKETS_DOMAIN } from "./addresses";
import { connection } from "./connection";
import { fillLists } from "./fillLists";
import { FORBIDDEN, NOT_FOUND, SERVER_ERROR, UNAUTHORIZED } from "./httpStatus";
import { noteOutdated } from "./outdated";
import { type Query, writeQuery } from "./query";
import { noteChange, sendChange, sendInTurn, sendQuestion } from "./turns";

export interface RequestDescription {
  /** "~" and "+" stand for the two bases of the service; any other address is used as it is. */
  url: string;
  method?: "GET" | "POST" | "PUT" | "PATCH" | "DELETE";
  params?: Query;
  /** The body, or a promise of it. */
  data?: unknown;
  /** Sends `data` as a multipart form. */
  isFormData?: boolean;
  /**
   * What the request loads or changes: "orders/12" for a record, "orders" for a list of them. Changes of one record are
   * sent one after another, and a load that began before a change can't overwrite it.
   */
  about?: string;
  /** The time limit in milliseconds. */
  timeout?: number;
  /** For a POST or PUT that only reads, because its parameters are too long for a URL. It is retried like a GET. */
  onlyAsks?: boolean;
  /** Null is a valid answer, and means that there is none. */
  mayBeNull?: boolean;
  meta?: RequestMeta;
}

export interface RequestMeta {
  /** No error toast for this request, unless there was no answer at all. */
  skipToast?: boolean;
  /**
   * For requests that the app sends by itself, such as marking as read: nobody waits for them, so they show no error toast
   * at all, and don't count as unsaved at the end of a session.
   */
  isBackground?: boolean;
  /** No retry, for a GET that also changes something. Other methods are never retried. */
  skipRetry?: boolean;
  /** For signing in or out: a 401 doesn't end the session. */
  signs?: boolean;
  /** The saved user who sends the request, if not the current one. */
  userId?: number;
  /** The host of the store, if not the current one. */
  shopName?: string;
}

/** What a failed request rejects with. Without `response` there was no answer. */
export interface RequestFailure extends RequestMeta {
  /** It may have been carried out: there was no answer, or a server error. */
  isInDoubt?: boolean;
  response?: { status: number; data?: unknown; headers?: unknown };
  config?: { url?: string; method?: string; headers?: unknown; params?: unknown; data?: unknown };
  request?: unknown;
  code?: string;
  name?: string;
  message?: string;
}

/** A request's three outcomes, for slices to react to. */
export type RequestAction<Arg, Result> = ReturnType<typeof createOutcomes<Arg, Result>>;

type Ask<Arg, Result> = (...args: Arguments<Arg>) => CompoundAction<Promise<Result>>;
// An argument that may be undefined can be left out.
// biome-ignore lint/suspicious/noConfusingVoidType: requests without an argument are written createThunk<void, …>
type Arguments<Arg> = [Arg] extends [void] ? [] : undefined extends Arg ? [arg?: Arg] : [arg: Arg];
type Factory = <Arg = void, Result = unknown, Answer = Result>(
  type: `${string}/${string}`,
  describe: (arg: Arg) => RequestDescription,
  transform?: (answer: Answer) => Result,
) => [Ask<Arg, Result>, RequestAction<Arg, Result>];

/** Requests to the current store ("~") and to the accounts service ("+"). */
export const createThunk = createFactory(({ shopName, token }) => ({
  "~": shopName && `${settings.storeScheme}://${shopName}/admin/`,
  "+": `${AUTH_DOMAIN}/mobile/`,
  headers: { Authorization: token && `Bearer ${token}` },
}));

/** Requests to the messaging service: version 1 of its dialogs ("~") and version 3 ("+"). */
export const createMessengersThunk = createFactory(({ messengersToken }) => ({
  "~": `${MESSENGERS_DOMAIN}/api/messengers/dialog/v1/`,
  "+": `${MESSENGERS_DOMAIN}/api/messengers/dialog/v3/`,
  headers: { Authorization: messengersToken },
}));

/** Requests to the support-ticket service. */
export const createTicketsThunk = createFactory(({ ticketsToken }) => ({
  "~": `${TICKETS_DOMAIN}/api/`,
  headers: { Authorization: ticketsToken, "PERSON-KIND": "user" },
}));

export function isFailedRequest(
  action: unknown,
): action is UnknownAction & { payload?: RequestFailure; meta: { arg: unknown } } {
  return isAction(action) && action.type.endsWith("/rejected") && "meta" in action;
}

interface Service {
  "~"?: string;
  "+"?: string;
  headers: Record<string, string | undefined>;
}

function createFactory(service: (loginData: LoginData) => Service): Factory {
  return <Arg, Result, Answer>(
    type: string,
    describe: (arg: Arg) => RequestDescription,
    transform?: (answer: Answer) => Result,
  ) => {
    const outcomes = createOutcomes<Arg, Result>(type);

    const request = async (arg: Arg, dispatch: AppDispatch, getState: () => RootState, sessionNumber: number) => {
      /** A request must not be sent or answered in a later session. */
      const checkSession = () => {
        if (getState().loginData.sessionNumber !== sessionNumber) throw new Error("The session has ended");
      };
      checkSession();
      const { loginData } = getState();
      const description = describe(arg);
      if (connection.isRetrying()) description.meta = { ...description.meta, isBackground: true };
      const session = sessionFor(description, getState());
      dispatch(outcomes.pending(arg, description.meta));
      const refuse = (failure: RequestFailure) => {
        const isInDoubt = mayBeDone(failure, description);
        const told = isInDoubt ? { ...failure, isInDoubt } : failure;
        dispatch(outcomes.rejected(told, arg));
        const isGone = !isQuestion(description) && failure.response?.status === NOT_FOUND;
        // Only for changes of one record ("orders/12"): after a lost POST to a list `addOnce` looks itself.
        if ((isInDoubt || isGone) && description.about?.includes("/")) noteOutdated();
        return told;
      };
      const check = loginData.isPresumed && !description.meta?.signs ? runningCheck : undefined;
      const outcome = await inTurn(description, sessionNumber, async () => {
        checkSession();
        return send(description, service(session), session);
      })
        .then((answer) => ({ answer }))
        .catch((error) => ({ failure: describeFailure(error, description.meta) }));

      // During the check of a saved session, answers and errors have to wait: they count only if it is still valid.
      if (check && !(await check))
        throw describeFailure(new Error("The saved session is no longer valid"), description.meta);
      checkSession();
      if ("failure" in outcome) throw refuse(outcome.failure);
      try {
        const answer = outcome.answer as Answer;
        if (answer === null && !description.mayBeNull && isQuestion(description))
          throw new Error("The answer is empty");
        const result = transform ? transform(answer) : (answer as unknown as Result);
        dispatch(outcomes.fulfilled(result, arg));
        return result;
      } catch (error) {
        // An answer that can't be processed counts as a server error.
        throw refuse({ ...describeFailure(error, description.meta), response: { status: SERVER_ERROR } });
      }
    };

    const ask =
      (...[arg]: Arguments<Arg>) =>
      (dispatch: AppDispatch, getState: () => RootState, session = getState().loginData.sessionNumber) =>
        whileSession(session, getState, request(arg as Arg, dispatch, getState, session));

    return [ask, outcomes];
  };
}

function createOutcomes<Arg, Result>(type: string) {
  return {
    pending: createAction(`${type}/pending`, (arg: Arg, meta?: RequestMeta) => ({
      payload: undefined,
      meta: { arg, ...meta },
    })),
    fulfilled: createAction(`${type}/fulfilled`, (payload: Result, arg: Arg) => ({ payload, meta: { arg } })),
    rejected: createAction(`${type}/rejected`, (payload: RequestFailure, arg: Arg) => ({ payload, meta: { arg } })),
  };
}

let runningCheck: Promise<boolean> | undefined;

/** Makes the requests of a presumed session wait until it is known whether the session is valid. */
export function waitForSession(holds: Promise<boolean>) {
  runningCheck = holds;
}

/** Rejects an answer without these fields. Not needed if a slice reads them: a failing reducer rejects it, too. */
export const withFields =
  <Answer extends object>(...fields: (keyof Answer)[]) =>
  (answer: Answer | null): Answer => {
    if (!answer) throw new Error("The answer is empty");
    const missing = fields.filter((field) => answer[field] === undefined || answer[field] === null);
    if (missing.length) throw new Error(`The answer has no ${missing.join(", ")}`);
    return answer;
  };

/** Rejects an answer that isn't a list. */
export function asList<Entry>(answer: Entry[]): Entry[] {
  if (!Array.isArray(answer)) throw new Error("The answer isn't a list");
  return answer;
}

/** For a change that the web socket reports: a load of that record that is running is repeated. */
export const noteRemoteChange =
  (about: string): CompoundAction =>
  (_, getState) =>
    noteChange(keyOf(about, getState().loginData.sessionNumber));

const keyOf = (about: string, session: number) => `${session} ${about}`;

function inTurn(description: RequestDescription, session: number, send: () => Promise<unknown>): Promise<unknown> {
  if (!description.about) return send();
  const about = keyOf(description.about, session);
  if (isQuestion(description))
    return sendQuestion(about, writeQuery({ url: description.url, ...description.params }), send);
  // Uploads take long, so changes of the record don't wait for them.
  return description.isFormData ? sendChange(about, send) : sendInTurn(about, send, description.meta?.isBackground);
}

function sessionFor({ meta = {} }: RequestDescription, { loginData, credentials }: RootState): LoginData {
  const { userId, shopName = loginData.shopName } = meta;
  return { ...loginData, shopName, token: userId === undefined ? loginData.token : credentials.tokens[userId] };
}

/** Phones never give up by themselves on a connection that has died silently. In milliseconds. */
const LONGEST_WAIT = 60_000;

async function send(description: RequestDescription, service: Service, session: LoginData): Promise<unknown> {
  const data = await description.data;
  const config = buildRequest({ ...description, data }, service, session);
  if (description.isFormData) return exchangeFile(config);
  try {
    return await exchange(config);
  } catch (error) {
    if (!mayRepeat(error, description)) throw error;
    return exchange(config);
  }
}

/** An upload has no time limit as long as it makes progress. */
async function exchangeFile(config: AxiosRequestConfig): Promise<unknown> {
  const standstill = new AbortController();
  let waiting: ReturnType<typeof setTimeout> | undefined;
  const noteMove = () => {
    clearTimeout(waiting);
    waiting = setTimeout(() => standstill.abort(), LONGEST_WAIT);
  };
  noteMove();
  try {
    return await exchange({ ...config, timeout: 0, signal: standstill.signal, onUploadProgress: noteMove });
  } finally {
    clearTimeout(waiting);
  }
}

async function exchange(config: AxiosRequestConfig): Promise<unknown> {
  try {
    const response = await axios.request(config);
    connection.noteReached();
    if (!isPage(response.data)) return fillLists(response.data);
    const failure = { ...response, status: SERVER_ERROR };
    throw new AxiosError("The answer is an HTML page", undefined, response.config, response.request, failure);
  } catch (error) {
    // An error status also shows that there is a connection.
    if (axios.isAxiosError(error) && error.response) connection.noteReached();
    else if (config.url) connection.noteLost(config.url);
    throw error;
  }
}

/** Proxies answer with HTML pages, for example during maintenance, and sometimes with status 200. */
const isPage = (answer: unknown) => typeof answer === "string" && answer.trimStart().startsWith("<");

/** Whether the request only reads. Any other may have been carried out, even if its answer is an error or was lost. */
const isQuestion = ({ method = "GET", onlyAsks, meta }: RequestDescription) =>
  onlyAsks || (method === "GET" && !meta?.skipRetry);

const mayBeDone = ({ response }: RequestFailure, description: RequestDescription) =>
  !isQuestion(description) && (!response || response.status >= SERVER_ERROR);

function mayRepeat(error: unknown, description: RequestDescription): boolean {
  if (!isQuestion(description)) return false;
  const { response, code } = axios.isAxiosError(error) ? error : {};
  // After a timeout the user has waited long enough: no second attempt.
  if (code === AxiosError.ECONNABORTED) return false;
  return response?.status !== UNAUTHORIZED && response?.status !== FORBIDDEN;
}

function buildRequest(description: RequestDescription, service: Service, session: LoginData): AxiosRequestConfig {
  const { url, method = "GET", params, data, isFormData, timeout = LONGEST_WAIT } = description;
  const address = resolve(url, service);
  return {
    url: address,
    method,
    params,
    data,
    paramsSerializer: { serialize: writeQuery },
    timeout,
    headers: {
      // Browsers don't let a page set it.
      ...(Platform.OS === "web" ? {} : { "User-Agent": userAgent }),
      ...(isFormData ? { "Content-Type": "multipart/form-data" } : {}),
      ...(isOurs(address, session) ? withoutAbsent(service.headers) : {}),
    },
  };
}

const userAgent = `tarvelo-app/${device.appVersion} (${device.os === "ios" ? "Ios" : "Android"};${device.systemVersion})`;

function resolve(url: string, service: Service): string {
  const sign = url.charAt(0);
  if ((sign !== "~" && sign !== "+") || !(sign in service)) return url;
  const base = service[sign];
  if (!base) throw new Error("No store is chosen");
  return base + url.slice(1);
}

/** Only the platform's own services may get a token. */
function isOurs(address: string, { shopName }: LoginData): boolean {
  return [
    `${settings.storeScheme}://${shopName}`,
    AUTH_DOMAIN,
    MESSENGERS_DOMAIN,
    TICKETS_DOMAIN,
    ADDRESS_SUGGESTIONS_DOMAIN,
  ].some((origin) => address.startsWith(`${origin}/`));
}

function withoutAbsent(headers: Service["headers"]): Record<string, string> {
  return Object.fromEntries(Object.entries(headers).filter((entry): entry is [string, string] => !!entry[1]));
}

function describeFailure(error: unknown, meta?: RequestMeta): RequestFailure {
  if (!axios.isAxiosError(error)) {
    const { name, message } = error instanceof Error ? error : new Error(String(error));
    return { name, message, ...meta };
  }
  const { response, request, code, name, message } = error;
  const { url, method, headers, params, data } = error.config ?? {};
  const config = { url, method, headers, params, data };
  return { response, config, request, code, name, message, ...meta };
}
