export const UNAUTHORIZED = 401;
export const FORBIDDEN = 403;
export const NOT_FOUND = 404;
export const UNPROCCESABLE_ENTITY = 422;
export const TOO_MANY_REQUESTS = 429;
export const SERVER_ERROR = 500;
