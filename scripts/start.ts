import { spawn } from "node:child_process";

// The demo services and the app; when one of them ends, so does the other.
const children = [
  spawn("npx", ["tsx", "watch", "demo/main.ts"], { stdio: "inherit" }),
  spawn("npx", ["expo", "start", "--web", "--port", "8081"], {
    stdio: "inherit",
    env: { ...process.env, BROWSER: "none", EXPO_NO_TELEMETRY: "1", EXPO_OFFLINE: "1" },
  }),
];

const stop = () => {
  for (const child of children) child.kill();
};
for (const child of children) child.on("exit", stop);
process.on("SIGINT", stop).on("SIGTERM", stop);
