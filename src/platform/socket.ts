/**
 * Passes the token as a header through React Native's third constructor argument, which browser
 * types lack.
 */
type PhoneSocket = new (url: string, protocol: string, options: { headers: Record<string, string> }) => WebSocket;

export const openSocket = (url: string, token: string): WebSocket =>
  new (WebSocket as unknown as PhoneSocket)(url, "wss", { headers: { Authorization: token } });
