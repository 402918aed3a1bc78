import { mkdtempSync, rmSync } from "node:fs";
import { createServer } from "node:http";
import type { Socket } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { World } from "@sandbox/server/runtime";
import type { ServerFeature } from "@sandbox/server/runtime/api/defineServerFeature";
import { loadFeatures } from "@sandbox/server/runtime/loadFeatures";
import { type Sandbox, startSandbox } from "@sandbox/server/runtime/startSandbox";
import { neverAwaitDisk, repeatableRandom, TEST_START_TIME } from "@sandbox/server/runtime/testing/controls";
import { sumOf } from "@/core/utils/lists";
import { paths } from "../../tools/paths";
import { Problems } from "./Problems";
import { serveClient } from "./serveClient";
import type { Tab } from "./Tab";

/** The furthest that the server's clock lags behind the clients' while time passes. */
const SLICE_MS = 500;
/** How far several tabs play at a time while one of them is watched. */
const STRIDE_MS = 100;
/** The longest that a request waits on a lagging link. */
const LAG_MS = 2000;

/** Loaded with the journeys, so that Playwright compiles the server once, and not in every worker. */
const serverFeatures = await loadFeatures();

/** Stands behind all chance, on the server and in the pages. */
export const SEED = Number(process.env.JOURNEY_SEED ?? 1);

/** The server of one journey, with a database of its own, and the one clock that it and the journey's tabs go by. */
export class JourneySandbox {
  readonly problems = new Problems();
  /** What the server has logged of the requests that its rules did not allow. They are no errors. */
  readonly refusals: string[] = [];
  readonly tabs: Tab[] = [];
  /** Server features of the journey's own, which join at the next `restart`. */
  readonly extraFeatures: Record<string, ServerFeature> = {};
  private readonly folder = mkdtempSync(join(tmpdir(), "journey-"));
  /** The server's ends of the game connections. */
  private readonly links: Socket[] = [];
  private bytesSettled = 0;
  private running: Sandbox | undefined;
  private machineTime = TEST_START_TIME;

  get current(): Sandbox {
    if (!this.running) throw new Error("The sandbox is not running");
    return this.running;
  }

  /** The time on the devices. The server's differs once a game master has moved it. */
  get time(): number {
    return this.machineTime;
  }

  /** Starts on the given port if that is free, and otherwise on any. */
  async start(port?: number): Promise<void> {
    await this.startOn(port).catch((error: NodeJS.ErrnoException) => {
      if (error.code !== "EADDRINUSE") throw error;
      return this.startOn(undefined);
    });
  }

  private async startOn(port: number | undefined): Promise<void> {
    this.running = await startSandbox({
      features: { ...serverFeatures, ...this.extraFeatures },
      databaseFile: join(this.folder, "sandbox.db"),
      resourceDir: paths.resources,
      client: serveClient,
      port,
      http: createServer()
        // To pack costs far more than loopback does.
        .on("request", (request) => delete request.headers["accept-encoding"])
        .on("upgrade", (request) => {
          // Packed frames leave only later, but what was sent must count at once.
          delete request.headers["sec-websocket-extensions"];
          this.links.push(request.socket);
        }),
      time: () => this.machineTime,
      random: repeatableRandom(SEED),
      log: (kind, message) => {
        if (kind === "refused") this.refusals.push(message);
        else this.problems.add(`Server ${kind}: ${message}`);
      },
    });
    neverAwaitDisk(this.running.server);
  }

  async dispose(): Promise<void> {
    await this.running?.stop();
    rmSync(this.folder, { recursive: true, force: true });
  }

  /** Stops the server and starts it again on the same database. The players who were online reconnect. */
  async restart(): Promise<void> {
    const online: Tab[] = [];
    for (const tab of this.openTabs) if (await tab.call("isOnline")) online.push(tab);
    for (const tab of online) await tab.call("setNetworkDown", true);
    await this.current.stop();
    await this.startOn(this.current.port);
    for (const tab of online) await this.reconnect(tab);
  }

  /** Seeds or reads the server's state in a transaction, and delivers the pushes that this makes. */
  async inWorld<T>(work: (world: World) => T): Promise<T> {
    const result = this.current.server.transact(work);
    await this.settle();
    return result;
  }

  async settle(): Promise<void> {
    const tabs = this.openTabs;
    for (;;) {
      const expectsPushes = tabs.length > 1 || this.bytesSent !== this.bytesSettled;
      const activity = await Promise.all(tabs.map((tab) => tab.settle(expectsPushes)));
      this.bytesSettled = this.bytesSent;
      // What one player did may have reached another only after that one had come to rest.
      if (tabs.length < 2 || !activity.includes(true)) return;
    }
  }

  async advance(ms: number, lagging = false): Promise<void> {
    const end = this.machineTime + Math.ceil(ms);
    while (this.machineTime < end) await this.playSlice(end - this.machineTime, lagging);
  }

  /**
   * Plays on for a moment, and no further than until a lone tab shows what its journey waits for. Gives the time that
   * passed.
   */
  advanceTowardsWanted(): Promise<number> {
    return this.playSlice(this.openTabs.length > 1 ? STRIDE_MS : SLICE_MS);
  }

  private async playSlice(ms: number, lagging = false): Promise<number> {
    const [first, ...others] = this.openTabs;
    const slice = Math.min(lagging ? LAG_MS : SLICE_MS, ms);
    const elapsed = first ? await first.step(slice, lagging ? "load" : "activity") : slice;
    await Promise.all(others.map((tab) => tab.call("step", elapsed, "end")));
    await this.moveServerClock(elapsed);
    return elapsed;
  }

  async skip(ms: number): Promise<void> {
    await Promise.all(this.openTabs.map((tab) => tab.call("jump", ms)));
    await this.moveServerClock(ms);
  }

  moveServerClock(ms: number): Promise<void> {
    this.passOnServer(ms);
    return this.settle();
  }

  /** Like `moveServerClock`, for a page that waits for the network by itself. */
  passOnServer(ms: number): void {
    this.machineTime += ms;
    this.current.server.tick();
  }

  /** The client retries on real timers, so this waits in real time. */
  async reconnect(tab: Tab): Promise<void> {
    await tab.call("setNetworkDown", false);
    await tab.waitUntil("isOnline");
    await this.settle();
  }

  private get bytesSent(): number {
    return sumOf(this.links, (link) => link.bytesWritten);
  }

  private get openTabs(): Tab[] {
    return this.tabs.filter((tab) => !tab.isBlank);
  }
}
