import { spawn } from "node:child_process";
import { lanNetwork } from "lan-network";

start(...process.argv.slice(2));

/** Runs the app in the browser or on a phone ("android", "ios") with the sample services. If one exits, both do. */
async function start(phone?: string, ...options: string[]) {
  const { AUTH_DOMAIN, SAMPLES_HOST } = process.env;
  const app = phone ? [`run:${phone}`, ...options] : ["start", "--web", "--port", "8081"];
  const settings = phone
    ? { SAMPLES_HOST: SAMPLES_HOST || (await hostForPhones()) }
    : { BROWSER: "none", EXPO_NO_TELEMETRY: "1", EXPO_OFFLINE: "1" };
  const env = { ...process.env, ...settings };

  const children = [spawn("expo", app, { stdio: "inherit", env })];
  if (!AUTH_DOMAIN) {
    // No stdin: keys that are typed go to Expo.
    children.push(spawn("tsx", ["watch", "demo/main.ts"], { stdio: ["ignore", "inherit", "inherit"], env }));
  }

  const stop = () => {
    for (const child of children) child.kill();
  };
  for (const child of children) child.on("exit", stop);
  process.on("SIGINT", stop).on("SIGTERM", stop);
}

/** On a phone "localhost" is the phone itself. sslip.io resolves such names to the IP address that they contain. */
async function hostForPhones() {
  const { address } = await lanNetwork();
  return `${address.replaceAll(".", "-")}.sslip.io:4010`;
}
