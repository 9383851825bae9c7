type Phone = typeof import("./socket");

/** Browsers allow no headers on a WebSocket, only subprotocols: the token is sent as one. */
export const openSocket: Phone["openSocket"] = (url, token) => new WebSocket(url, ["wss", encodeURIComponent(token)]);
