/*
 * Replaces the default adapter of axios, so that requests get scripted answers instead of going
 * out. The adapter notes each request in the returned list before it answers, so failed requests
 * are listed too, and the list keeps growing after `playService` has returned.
 */
import axios, { AxiosError, type InternalAxiosRequestConfig } from "axios";

interface Answer {
  status: number;
  data?: unknown;
}

/** Answers all requests in turn, repeating the last answer; "lost" is a network error. Returns the list of requests. */
export function playService(...answers: (Answer | "lost")[]) {
  const sent: { method?: string; url: string; data: unknown; headers: Record<string, unknown> }[] = [];
  axios.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    sent.push({
      method: config.method?.toUpperCase(),
      url: axios.getUri(config),
      data: typeof config.data === "string" ? JSON.parse(config.data) : config.data,
      headers: config.headers.toJSON(),
    });
    const answer = answers.length > 1 ? answers.shift() : answers[0];
    if (!answer || answer === "lost") throw new AxiosError("Network Error", AxiosError.ERR_NETWORK, config);
    const response = { data: undefined, ...answer, statusText: "", headers: {}, config };
    // In axios the adapter itself has to reject bad statuses, so this one does it for 400 and
    // above, with the response attached to the error.
    if (answer.status >= 400) throw new AxiosError("Refused", "", config, undefined, response as never);
    return response;
  };
  return sent;
}
