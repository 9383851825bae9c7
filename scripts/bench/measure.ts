import { analytics } from "./parts/analytics";
import { catalogue } from "./parts/catalogue";
import { chats } from "./parts/chats";
import { orders } from "./parts/orders";
import { restart } from "./parts/restart";
import { openStage } from "./stage";

const parts = { restart, orders, analytics, chats, catalogue };
const [folder = "dist/bench", ...wanted] = process.argv.slice(2);

async function measure() {
  const stage = await openStage(folder);
  let failed = false;
  for (const [name, part] of Object.entries(parts)) {
    if (wanted.length && !wanted.includes(name)) continue;
    // One part that breaks off takes no other with it.
    await part(stage).catch((error) => {
      console.error(name, error);
      failed = true;
    });
  }
  process.exit(failed ? 1 : 0);
}

measure();
