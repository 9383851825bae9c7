/*
 * Starts one HTTP server that carries both the services and the sockets.
 */
import type { Server } from "node:http";
import { createAdaptorServer } from "@hono/node-server";
import { isLocal } from "./base/hosts";
import { acceptSockets } from "./messages/socket";
import { services } from "./services";

/** Port 0 means any free one. */
export function startServer(port: number): Promise<Server> {
  const server = createAdaptorServer({ fetch: services.fetch }) as Server;
  acceptSockets(server);
  return new Promise((resolve, reject) => {
    // The error listener is attached before listening, so a port already in use rejects the
    // promise.
    server.once("error", reject).listen(port, isLocal ? "127.0.0.1" : undefined, () => resolve(server));
  });
}
