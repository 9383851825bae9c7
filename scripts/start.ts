import { spawn } from "node:child_process";
import { lanNetwork } from "lan-network";

start(...process.argv.slice(2));

/** The app and its sample services, in the browser or on a phone ("android" or "ios"). When one of them ends, so does the other. */
async function start(phone?: string, ...options: string[]) {
  const { AUTH_DOMAIN, SAMPLES_HOST } = process.env;
  const app = phone ? [`run:${phone}`, ...options] : ["start", "--web", "--port", "8081"];
  const settings = phone
    ? { SAMPLES_HOST: SAMPLES_HOST || (await hostForPhones()) }
    : { BROWSER: "none", EXPO_NO_TELEMETRY: "1", EXPO_OFFLINE: "1" };
  const env = { ...process.env, ...settings };

  const children = [spawn("expo", app, { stdio: "inherit", env })];
  if (!AUTH_DOMAIN) {
    // What is typed is for the app's builder.
    children.push(spawn("tsx", ["watch", "demo/main.ts"], { stdio: ["ignore", "inherit", "inherit"], env }));
  }

  const stop = () => {
    for (const child of children) child.kill();
  };
  for (const child of children) child.on("exit", stop);
  process.on("SIGINT", stop).on("SIGTERM", stop);
}

/** To a phone, "localhost" is the phone itself. Names of this public kind lead to the address that they begin with. */
async function hostForPhones() {
  const { address } = await lanNetwork();
  return `${address.replaceAll(".", "-")}.sslip.io:4010`;
}
