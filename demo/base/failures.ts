import type { ContentfulStatusCode } from "hono/utils/http-status";

/** Thrown in a route, it becomes the answer. */
export class Failure extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    readonly body: unknown,
  ) {
    super(`${status} ${JSON.stringify(body)}`);
  }
}

/** A 422 with error messages by field name. */
export const fieldErrors = (errors: Record<string, string[]>) => new Failure(422, errors);

export const noRights = () => new Failure(403, { errors: ["No access"] });

export const notFound = () => new Failure(404, { errors: ["Not found"] });
