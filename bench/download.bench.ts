import { readFileSync } from "node:fs";
import { createServer } from "node:http";
import type { Socket } from "node:net";
import { join } from "node:path";
import { gzipSync } from "node:zlib";
import type { Page, Request } from "@playwright/test";
import { defineBench, type Figure } from "../tools/bench/defineBench";
import { withPage } from "../tools/browser/withPage";
import { paths } from "../tools/paths";
import { playFirstFight } from "./firstFight";
import { withBuild } from "./withBuild";

const LIMITS_KB = { firstScreen: 175, firstFight: 330, everything: 2000 };
const PLAYERS = ["veteran", "newcomer"] as const;
/** With no request for this long, all that the game has queued has come. */
const QUIET_MS = 3000;
/** In one run of three, a companion casts its skill before the hero strikes, which takes some 100 KB of pictures. */
const RUNS = 3;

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
  const figures: Figure[] = [];
  for (const player of PLAYERS) {
    const downloads = await leastDownloads(player);
    if (process.env.DOWNLOADS) console.log(downloads.map(({ path, bytes }) => `${bytes}\t${path}`).join("\n"));
    const scripts = downloads
      .filter(({ path }) => path.endsWith(".js"))
      .map((script) => ({
        ...script,
        bytes: gzipSync(readFileSync(join(paths.client("sandbox"), script.path))).length,
      }));
    const early = scripts.filter(({ isEarly }) => isEarly);
    figures.push(
      sum(`${player}: gzipped script to the first screen`, early, LIMITS_KB.firstScreen),
      sum(`${player}: gzipped script to the first fight`, scripts, LIMITS_KB.firstFight),
      sum(`${player}: all bytes to the first fight`, downloads, LIMITS_KB.everything),
    );
  }
  return figures;
});

/** What every visit loads: the lightest of some runs. Each has a server that has yet to see the player. */
async function leastDownloads(player: (typeof PLAYERS)[number]): Promise<Download[]> {
  const runs: Download[][] = [];
  for (let run = 0; run < RUNS; run++) {
    const links: Socket[] = [];
    const http = createServer().on("upgrade", ({ socket }) => links.push(socket));
    const play = (site: string) =>
      withPage((page) => downloadsOf(page, links, () => playFirstFight(page, site, player)));
    runs.push(await withBuild(play, http));
  }
  return runs.toSorted((a, b) => weightOf(a) - weightOf(b))[0] ?? [];
}

async function downloadsOf(page: Page, links: Socket[], play: () => Promise<void>): Promise<Download[]> {
  const downloads: Promise<Download>[] = [];
  let isEarly = true;
  page.on("request", (request) => {
    if (new URL(request.url()).pathname.startsWith("/login/")) isEarly = false;
    if (request.url().startsWith("http")) downloads.push(weigh(request, isEarly));
  });
  await play();
  // The game stops here, or the figure would depend on how far it plays on while its files are on their way.
  await page.evaluate("window.requestAnimationFrame = () => 0");
  for (let known = 0; known < downloads.length; await page.waitForTimeout(QUIET_MS)) {
    known = (await Promise.all(downloads)).length;
  }
  page.removeAllListeners("request");
  const linkBytes = links.reduce((total, { bytesWritten }) => total + bytesWritten, 0);
  return [{ path: "the game connection", bytes: linkBytes, isEarly: false }, ...(await Promise.all(downloads))];
}

async function weigh(request: Request, isEarly: boolean): Promise<Download> {
  const { responseHeadersSize, responseBodySize } = await request.sizes();
  return { path: new URL(request.url()).pathname, bytes: responseHeadersSize + responseBodySize, isEarly };
}

const weightOf = (downloads: Download[]): number => downloads.reduce((total, { bytes }) => total + bytes, 0);

function sum(name: string, downloads: Download[], limit: number): Figure {
  return { name, value: weightOf(downloads) / 1000, unit: "KB", limit };
}
