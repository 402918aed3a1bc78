import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { onTestFinished } from "vitest";
import { ensureTables } from "../../../../tools/build/ensureContent";
import { paths } from "../../../../tools/paths";
import type { ServerFeature } from "../api/defineServerFeature";
import { GameServer } from "../GameServer";
import { loadFeatures } from "../loadFeatures";
import type { World } from "../world/World";
import { type AccountOptions, admit, neverAwaitDisk, repeatableRandom, TEST_START_TIME } from "./controls";
import { TestClient } from "./TestClient";

type FeatureSet = Readonly<Record<string, ServerFeature>>;

/** The game server in this process, with a database and a clock of its own. A fault in a handler throws. */
export class TestServer {
  private readonly folder = mkdtempSync(join(tmpdir(), "sandbox-test-"));
  private readonly complaints: string[] = [];
  private time = TEST_START_TIME;
  private running: GameServer | undefined;

  constructor(private readonly features: FeatureSet) {}

  get server(): GameServer {
    if (!this.running) throw new Error("The test server is not running");
    return this.running;
  }

  /** Connects as an open id; the account is created when it is new. */
  login(openId: string, options?: AccountOptions): TestClient {
    const { account, loginKey } = admit(this.server, openId, options);
    return new TestClient(this.server, () => this.complaints.splice(0), account.id, loginKey);
  }

  inWorld<T>(work: (world: World) => T): T {
    return this.server.transact(work);
  }

  /** Lets time pass in one jump: timers ring and midnights pass. */
  advance(ms: number): void {
    this.time += ms;
    this.server.tick();
  }

  /** Starts again as after a killed process: nobody was logged out. */
  async crash(downtime = 0): Promise<void> {
    this.running?.database.close();
    this.running = undefined;
    await this.restart(downtime);
  }

  /** Starts again on the same database, after some time. Everybody has to log in anew. */
  async restart(downtime = 0): Promise<void> {
    this.running?.close();
    this.time += downtime;
    const server = new GameServer({
      features: this.features,
      databaseFile: join(this.folder, "sandbox.db"),
      time: () => this.time,
      random: repeatableRandom(),
      log: (kind, message) => {
        if (kind === "fault") throw new Error(message);
        this.complaints.push(message);
      },
    });
    neverAwaitDisk(server);
    await server.begin(paths.tables);
    this.running = server;
    if (downtime) this.server.tick();
  }

  dispose(): void {
    this.running?.close();
    rmSync(this.folder, { recursive: true, force: true });
  }
}

// Loaded with this module, since no test's time is meant to pay for it.
await ensureTables();
const everyFeature = await loadFeatures();

/** A server for the current test, with every feature and the built content, or with only the features given. */
export async function startTestServer(features: FeatureSet = everyFeature): Promise<TestServer> {
  const server = new TestServer(features);
  onTestFinished(() => server.dispose());
  await server.restart();
  return server;
}
