type Phone = typeof import("./socket");

/** Browsers send no header of ours with it, only names of protocols: the token goes as one of them. */
export const openSocket: Phone["openSocket"] = (url, token) => new WebSocket(url, ["wss", encodeURIComponent(token)]);
