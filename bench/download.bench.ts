import type { Page, Request } from "@playwright/test";
import { loadFeatures } from "@sandbox/server/runtime/loadFeatures";
import { startSandbox } from "@sandbox/server/runtime/startSandbox";
import type { Spot } from "@tests/driver/Target";
import { HangupRequest } from "@/world/drops/protocol";
import { defineBench, type Figure } from "../tools/bench/defineBench";
import { withPage } from "../tools/browser/withPage";
import { ensureClient } from "../tools/build/ensureClient";
import { ensureContent } from "../tools/build/ensureContent";
import { paths } from "../tools/paths";
import { skipPixels } from "./skipPixels";

const LIMITS_KB = { firstScreen: 200, firstFight: 450, everything: 3000 };
/** A real build has no hook to ask where the button is that leaves the server screen, or the role screen. */
const PLAYERS = [
  { name: "veteran", enterButton: { x: 270, y: 768 } },
  { name: "newcomer", enterButton: { x: 270, y: 842 } },
];
const CLICK_INTERVAL_MS = 1000;
const HIT_EFFECT = /\/effect\/hit_/;
/** With no request for this long, all that the game has queued has come. */
const QUIET_MS = 3000;
const PATIENCE_MS = 120_000;

interface Download {
  path: string;
  /** As sent: headers, and the body in the form in which it travels. */
  bytes: number;
  /** Asked for before the login service was. */
  isEarly: boolean;
}

/**
 * A real build in a browser with an empty cache, through the login screens, until the hero's first blow has landed
 * and all that has been asked for by then has arrived. The scripts include the sandbox's small SDK. `DOWNLOADS=1` lists every file.
 */
export default defineBench(async () => {
  const [client] = await Promise.all([ensureClient("sandbox"), ensureContent()]);
  const features = await loadFeatures();
  const sandbox = await startSandbox({ client, features, resourceDir: paths.resources, databaseFile: ":memory:" });
  const figures: Figure[] = [];
  try {
    for (const { name: player, enterButton } of PLAYERS) {
      const downloads = await withPage((page) => playFirstFight(page, `${sandbox.url}/?openId=${player}`, enterButton));
      if (process.env.DOWNLOADS) console.log(downloads.map(({ path, bytes }) => `${bytes}\t${path}`).join("\n"));
      const scripts = downloads.filter(({ path }) => path.endsWith(".js"));
      const early = scripts.filter(({ isEarly }) => isEarly);
      figures.push(
        sum(`${player}: gzipped script to the first screen`, early, LIMITS_KB.firstScreen),
        sum(`${player}: gzipped script to the first fight`, scripts, LIMITS_KB.firstFight),
        sum(`${player}: all bytes to the first fight`, downloads, LIMITS_KB.everything),
      );
    }
  } finally {
    await sandbox.stop();
  }
  return figures;
});

async function playFirstFight(page: Page, url: string, enterButton: Spot): Promise<Download[]> {
  const downloads: Promise<Download>[] = [];
  const connection = { path: "the game connection", bytes: 0, isEarly: false };
  let isEarly = true;
  let hasEntered = false;
  page.on("request", (request) => {
    const { pathname } = new URL(request.url());
    if (pathname.startsWith("/login/")) isEarly = false;
    if (/^\/login\/(uid|name)/.test(pathname)) hasEntered = true;
    if (request.url().startsWith("http")) downloads.push(weigh(request, isEarly));
  });
  page.on("websocket", (socket) => {
    hasEntered = true;
    socket.on("framereceived", ({ payload }) => {
      connection.bytes += Buffer.byteLength(payload);
    });
  });
  const enter = async () => {
    while (!hasEntered) {
      await page.mouse.click(enterButton.x, enterButton.y);
      await page.waitForTimeout(CLICK_INTERVAL_MS);
    }
  };
  await skipPixels(page);
  await page.goto(url);
  await Promise.all([firstBlow(page), enter()]);
  // The game stops here, or the figure would depend on how far it plays on while its files are on their way.
  await page.evaluate("window.requestAnimationFrame = () => 0");
  for (let known = 0; known < downloads.length; await page.waitForTimeout(QUIET_MS)) {
    known = (await Promise.all(downloads)).length;
  }
  page.removeAllListeners("request");
  return [connection, ...(await Promise.all(downloads))];
}

/** The picture of a hit is asked for, or the monsters have fallen before that request has had its turn. */
function firstBlow(page: Page): Promise<unknown> {
  const slain = new Promise((resolve) => {
    page.on("websocket", (socket) =>
      socket.on(
        "framesent",
        ({ payload }) => JSON.parse(String(payload))[0] === HangupRequest.collect && resolve(true),
      ),
    );
  });
  return Promise.race([page.waitForRequest(HIT_EFFECT, { timeout: PATIENCE_MS }), slain]);
}

async function weigh(request: Request, isEarly: boolean): Promise<Download> {
  const { responseHeadersSize, responseBodySize } = await request.sizes();
  return { path: new URL(request.url()).pathname, bytes: responseHeadersSize + responseBodySize, isEarly };
}

function sum(name: string, downloads: Download[], limit: number): Figure {
  return { name, value: downloads.reduce((total, { bytes }) => total + bytes, 0) / 1000, unit: "KB", limit };
}
