/*
 * Starts the demo services and logs their address once `startServer` resolves.
 */
import { samplesHost } from "../app.config";
import { port } from "./base/hosts";
import { startServer } from "./server";

startServer(port).then(() => console.log(`Demo services: http://${samplesHost}/`));
