import { readFileSync } from "node:fs";
import { join } from "node:path";
import { Connection } from "@sandbox/server/runtime/net/Connection";
import { admit } from "@sandbox/server/runtime/testing/controls";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { Player } from "@sandbox/server/runtime/world/Player";
import { loadGameData } from "@tests/unit/loadGameData";
import { onTestFinished, vi } from "vitest";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { BaseManager } from "@/core/features/BaseManager";
import type { FeatureDefinition } from "@/core/features/defineFeature";
import { GConfig } from "@/core/GConfig";
import { LoadingConst } from "@/core/host/LoadingConst";
import type { PlatformSdk } from "@/core/host/PlatformSdk";
import { LogLevel } from "@/core/log/vyr";
import { JsonWebSocketTransport } from "@/core/net/JsonWebSocketTransport";
import type { Link, TransportEvents } from "@/core/net/Transport";
import { atOnce, missingAssets, random, resources, Stage, slicedJobs, ticker } from "@/engine";
import { MANIFEST_FILE } from "@/engine/resources/formats";
import { inStartOrder } from "@/main/inStartOrder";
import { LayeredView } from "@/world/avatar/parts/LayeredView";
import { ensureTestContent } from "../../tools/build/ensureContent";
import { paths } from "../../tools/paths";

await ensureTestContent();

const NORMAL_CLOSE = 1000;
/** Server and client take turns at this pace. */
const TURN_MS = 50;
/** Files arrive between turns, and so does long work that the client does in slices. */
const TURNS_PER_PAUSE = 10;

const fileAt = (path: string) => readFileSync(join(paths.resources, path));
const pause = () => new Promise<void>((resolve) => setImmediate(resolve));

/** However busy the machine is, the game's clock doesn't outrun them. */
async function settle(): Promise<void> {
  do await pause();
  while (resources.inFlight > 0 || slicedJobs() > 0);
}

/** Serves the data files from disk. Pictures and sounds are missing, and the game goes on without. */
async function fetchFromDisk(url: string): Promise<Response> {
  const path = url.slice(LoadingConst.res_path.length).replace(/\?.*/, "");
  return path.endsWith(".json") ? new Response(fileAt(path)) : new Response(null, { status: 404 });
}

function standInForTheBrowser(): void {
  const sdk = new Proxy({}, { get: () => () => undefined }) as PlatformSdk;
  vi.stubGlobal("vyrPlatSdk", sdk);
  vi.stubGlobal("fetch", fetchFromDisk);
  vi.spyOn(missingAssets, "report").mockImplementation(() => {});
  vi.spyOn(LayeredView.prototype, "updatePart").mockImplementation(() => {});
}

/** Frames and pop-ups never open, and whoever waits for one goes on as after a failed load. */
function startClient(): void {
  const modules = import.meta.glob<FeatureDefinition>("../../src/**/feature.ts", { eager: true, import: "default" });
  const features = inStartOrder(modules).map((feature) => ({ ...feature, frames: undefined, popups: undefined }));
  const manager = new BaseManager(features);
  const stage = new Stage();
  manager.initGConfig(stage);
  manager.initSetting(stage);
}

/**
 * A new player's whole game in this process: every feature of the client against the real server, on a stepped clock
 * and without a picture. An hour of play takes a minute or less. `App` exists once, so call it once in a test file.
 */
export async function startHeadlessGame() {
  standInForTheBrowser();
  loadGameData();
  resources.useManifest(LoadingConst.res_path, { ...JSON.parse(String(fileAt(MANIFEST_FILE))), fonts: [] });
  const testServer = await startTestServer();
  const { server } = testServer;
  const { account, loginKey } = admit(server, "ann");

  class InProcess extends JsonWebSocketTransport {
    override open(events: TransportEvents): Link {
      const connection = new Connection(server, { send: events.received, close: events.closed });
      queueMicrotask(events.opened);
      return { send: (data) => connection.receive(String(data)), close: () => connection.close(NORMAL_CLOSE) };
    }
  }

  random.seed(1);
  ticker.pause();
  ticker.setWallClock(() => server.now);
  GConfig.LOG_LEVEL = LogLevel.error;
  Object.assign(GConfig, { HANGUP_RUN: true, TELL_STORIES: false, SHOW_GUIDES: false, AUTO_POPUPS: false });
  App.handover = { ip: "", port: 0, uid: account.id, loginKey, chatKey: "", newbie: 1 };
  startClient();
  // All features have started, so nothing but the other listeners is left to wait for.
  DispatcherManager.addListener(GEvent.ENTER_WORLD, () => queueMicrotask(() => atOnce(App.common.completeLogin())));
  App.socket.connect(new InProcess("", 0), { uid: account.id, loginKey });
  // The client may still have work to do in later tasks, which no later test file is to meet.
  onTestFinished(async () => {
    App.socket.close();
    while (slicedJobs() > 0) await pause();
  });

  let turns = 0;
  return {
    /** Milliseconds of play so far. */
    get played(): number {
      return turns * TURN_MS;
    },
    onServer: <T>(work: (player: Player) => T): T => server.transact((world) => work(world.player(account.id))),
    /** Somebody else on the same server, without a game of his own. */
    login: (name: string) => testServer.login(name),
    /** `onTurn` is called twenty times in a second of play. */
    async play(ms: number, onTurn?: () => void): Promise<void> {
      for (const end = turns + ms / TURN_MS; turns < end; turns++) {
        testServer.advance(TURN_MS);
        ticker.setWallClock(() => server.now);
        ticker.step(TURN_MS);
        onTurn?.();
        if (turns % TURNS_PER_PAUSE === 0) await settle();
      }
    },
    /** The clock jumps: the server goes on, while the client stands still. */
    skip(ms: number): void {
      testServer.advance(ms);
      ticker.setWallClock(() => server.now);
    },
  };
}

export type HeadlessGame = Awaited<ReturnType<typeof startHeadlessGame>>;
