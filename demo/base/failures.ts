import type { ContentfulStatusCode } from "hono/utils/http-status";

/** Thrown anywhere in a route, it becomes the answer. */
export class Failure extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    readonly body: unknown,
  ) {
    super(`${status} ${JSON.stringify(body)}`);
  }
}

/** 422: field names with what is wrong with each. */
export const fieldErrors = (errors: Record<string, string[]>) => new Failure(422, errors);

export const noRights = () => new Failure(403, { errors: ["No access"] });

export const notFound = () => new Failure(404, { errors: ["Not found"] });
