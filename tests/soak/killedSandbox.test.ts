/*
 * Kills the sandbox process in the middle of a rush of purchases, again and again, and compares
 * what the client was told with what the database kept. Each round buys one day's packs and waits
 * for the answers, then sends a rush and waits for the child to die at a purchase drawn
 * beforehand. A new process takes over the same database file and port, and the client finds it by
 * itself. The player's points and gold after that login show how many purchases survived.
 */
import { fork } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { bundle } from "@sandbox/bundle.js";
import { SamplePack } from "@sandbox/content/shop/samplePacks";
import { SEED } from "@tests/driver/JourneySandbox";
import { startTestApp } from "@tests/unit/startTestApp";
import { afterAll, expect, it, onTestFinished, vi } from "vitest";
import { WebSocket } from "ws";
import { App } from "@/core/App";
import { GmRequest } from "@/core/common/gmProtocol";
import { defineFeature } from "@/core/features/defineFeature";
import { Currency } from "@/core/goods/currencies";
import { GoodsPush, GoodsReason } from "@/core/goods/protocol";
import { JsonWebSocketTransport } from "@/core/net/JsonWebSocketTransport";
import type { PushId } from "@/core/net/messages";
import { PlayerPush } from "@/core/player/protocol";
import { ActionQueueManager } from "@/core/ui/actions/ActionQueueManager";
import { Random } from "@/engine/time/random";
import { PackRequest } from "@/shop/packs/protocol";
import type { Greeting } from "./links/sandboxProcess";
import { report, size } from "./soak";

const PACK = { price: 20, gold: 50_000, perDay: 3 };
const DAYS_PER_RUSH = 5;
/**
 * With 3 packs a day and 5 days this is 15, so a process is sent 18 purchases at most.
 */
const RUSH = PACK.perDay * DAYS_PER_RUSH;
/** What a process sells at most: first those of a day, which are answered, and then a rush. */
const PER_PROCESS = PACK.perDay + RUSH;
const KILLS = size({ ci: 1, soak: 10 });
/** A start of the sandbox on a busy machine, and the client's longest wait between two attempts. */
const MS_PER_START = 300_000;

/** Like a browser's, it tells of a failure only by closing. */
class QuietSocket extends WebSocket {
  constructor(url: string) {
    super(url);
    // An emitter without an error listener throws, so a refused connection while no sandbox is
    // running would fail the test.
    this.on("error", () => {});
  }
}

const script = fileURLToPath(await bundle("tests/soak/links/sandboxProcess.ts"));
afterAll(() => rmSync(dirname(script), { recursive: true }));

const chance = new Random(SEED);

async function launch(databaseFile: string, port: number) {
  // More than the three that are answered first and fewer than the 18 sent, so the kill falls
  // inside the rush.
  const lastPurchase = PACK.perDay + chance.int(1, RUSH - 1);
  const child = fork(script, [databaseFile, port, lastPurchase].map(String));
  onTestFinished(() => void child.kill("SIGKILL"));
  const [greeting]: Greeting[] = await once(child, "message");
  return { child, port, lastPurchase, ...greeting };
}

/** Resolves at the first such push that passes the test. */
function heard<Payload>(id: PushId<Payload>, test: () => boolean = () => true): Promise<void> {
  return new Promise((resolve) => App.socket.addEventListener(id, () => test() && resolve()));
}

function buy(days: number): void {
  for (let day = 0; day < days; day++) {
    // Nothing here waits for an answer. Five days send five clock commands and 15 purchases in one
    // go.
    App.socket.sendArgs(GmRequest.run, "clock '24'");
    for (let pack = 0; pack < PACK.perDay; pack++) App.socket.sendArgs(PackRequest.buy, null, SamplePack.dailyGold);
  }
}

it("loses no answered purchase and halves none when its process is killed", {
  timeout: (KILLS + 1) * MS_PER_START,
}, async () => {
  await startTestApp(defineFeature({ models: () => ({ aqueue: ActionQueueManager.instance }) }));
  vi.stubGlobal("WebSocket", QuietSocket);
  vi.stubGlobal("location", { protocol: "http:" });
  const folder = mkdtempSync(join(tmpdir(), "killed-"));
  const databaseFile = join(folder, "sandbox.db");
  onTestFinished(() => {
    App.socket.close();
    rmSync(folder, { recursive: true, force: true });
  });

  let sandbox = await launch(databaseFile, 0);
  if (!sandbox.credentials) throw new Error("The sandbox gave no login");
  App.socket.connect(new JsonWebSocketTransport("127.0.0.1", sandbox.port), sandbox.credentials);
  // Enough points for every purchase, also if none were lost: 18 purchases of 20 points are 360
  // for each kill.
  App.socket.sendArgs(GmRequest.run, `give '${Currency.point}' '${KILLS * PER_PROCESS * PACK.price}'`);
  await heard(GoodsPush.gained);

  const total = { answered: 0, stored: 0 };
  // Added after the gift of points has been heard, so that the gift is not counted as an answer.
  App.socket.addEventListener(GoodsPush.gained, ({ reason }) => {
    if (reason === GoodsReason.Reward) total.answered++;
  });

  for (let kill = 0; kill < KILLS; kill++) {
    const { point, gold } = App.playerVo;
    const answeredBefore = total.answered;
    buy(1);
    await heard(GoodsPush.gained, () => total.answered === answeredBefore + PACK.perDay);
    buy(DAYS_PER_RUSH);
    const { child, lastPurchase } = sandbox;
    // The rush is sent without an await before this line, so the exit cannot slip by unheard.
    await once(child, "exit");

    // The listener is added while the process starts, since the client may be logged in again
    // before the greeting has been handled.
    [sandbox] = await Promise.all([launch(databaseFile, sandbox.port), heard(PlayerPush.sendOver)]);
    const charged = (point - App.playerVo.point) / PACK.price;
    // Killed at the seventh purchase, the player has 140 points less and 350,000 gold more: seven
    // by either count.
    expect((App.playerVo.gold - gold) / PACK.gold).toBe(charged);
    expect(charged).toBe(lastPurchase);
    // A stored purchase may have gone unanswered, but an answered one must be stored.
    expect(charged).toBeGreaterThanOrEqual(total.answered - answeredBefore);
    total.stored += charged;
  }
  report(
    { name: "Killed: processes", value: KILLS, unit: "" },
    { name: "Killed: purchases answered", value: total.answered, unit: "" },
    { name: "Killed: purchases charged and delivered", value: total.stored, unit: "" },
    { name: "Killed: purchases that died with the process", value: KILLS * PER_PROCESS - total.stored, unit: "" },
  );
});
