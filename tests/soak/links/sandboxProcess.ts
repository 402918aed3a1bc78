// A sandbox in a process of its own, which is killed at a given purchase. It tells its parent the port, and with port 0
// also a login.
import { features as allFeatures } from "@sandbox/server/runtime/bundledServer";
import { startSandbox } from "@sandbox/server/runtime/startSandbox";
import { admit, TEST_START_TIME } from "@sandbox/server/runtime/testing/controls";
import type { Credentials } from "@/core/net/GameSocket";
import { PackRequest } from "@/shop/packs/protocol";
import { paths } from "../../../tools/paths";

export interface Greeting {
  port: number;
  credentials?: Credentials;
}

// A friend's present in between would pass for a purchase.
const { "social/friends/gifts": _, ...features } = allFeatures;
const [databaseFile = "", wantedPort, lastPurchase] = process.argv.slice(2);
const { server, port } = await startSandbox({
  features,
  databaseFile,
  resourceDir: paths.tables,
  client: paths.client("journeys"),
  port: Number(wantedPort),
  time: () => TEST_START_TIME,
});

// From outside nobody could strike in time: the answers are heard long after the server has gone on.
let purchases = 0;
const handle = server.handle.bind(server);
server.handle = (session, id, args) => {
  handle(session, id, args);
  if (id === PackRequest.buy && ++purchases === Number(lastPurchase)) process.kill(process.pid, "SIGKILL");
};

const login = wantedPort === "0" ? admit(server, "veteran") : undefined;
process.send?.({ port, credentials: login && { uid: login.account.id, loginKey: login.loginKey } } satisfies Greeting);
process.on("disconnect", () => process.exit());
