// A sandbox in a process of its own, to be killed. It tells its parent the port, and with port 0 also a login.
import { loadFeatures } from "@sandbox/server/runtime/loadFeatures";
import { startSandbox } from "@sandbox/server/runtime/startSandbox";
import { admit, TEST_START_TIME } from "@sandbox/server/runtime/testing/controls";
import type { Credentials } from "@/core/net/GameSocket";
import { paths } from "../../../tools/paths";

export interface Greeting {
  port: number;
  credentials?: Credentials;
}

// A friend's present in between would pass for a purchase.
const { "social/friends/gifts": _, ...features } = await loadFeatures();
const [databaseFile = "", wantedPort] = process.argv.slice(2);
const { server, port } = await startSandbox({
  features,
  databaseFile,
  resourceDir: paths.tables,
  client: paths.client("journeys"),
  port: Number(wantedPort),
  time: () => TEST_START_TIME,
});
const login = wantedPort === "0" ? admit(server, "veteran") : undefined;
process.send?.({ port, credentials: login && { uid: login.account.id, loginKey: login.loginKey } } satisfies Greeting);
process.on("disconnect", () => process.exit());
