import { spawn } from "node:child_process";
import { once } from "node:events";
import { cpSync, mkdirSync, mkdtempSync, readdirSync, realpathSync, rmSync, symlinkSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createInterface } from "node:readline";
import type { Readable } from "node:stream";
import { defineBench, type Figure } from "../tools/bench/defineBench";
import { withPage } from "../tools/browser/withPage";
import { paths } from "../tools/paths";
import { firstScreen, playFirstFight } from "./firstFight";

const LIMITS_S = { firstScreen: 10, firstBlow: 20 };
/** What a fresh clone lacks, and what it has no use for. */
const NOT_COPIED = /^(\.git|\.build|node_modules|dist|shots|test-results|sandbox\.db.*)$/;

/** It keeps every core busy, and a warm machine would slow the other benchmarks. */
export const runsLast = true;

/** `npm start` in a copy of the project that has its packages and nothing else: no build, and no cache of any kind. */
export default defineBench(async () => {
  const folder = mkdtempSync(join(tmpdir(), "start-"));
  try {
    const project = join(folder, "project");
    for (const name of readdirSync(paths.root).filter((name) => !NOT_COPIED.test(name))) {
      cpSync(join(paths.root, name), join(project, name), { recursive: true });
    }
    symlinkSync(realpathSync(join(paths.root, "node_modules")), join(project, "node_modules"), "junction");
    // The TypeScript loader keeps what it has compiled in the temporary folder.
    const temporary = join(folder, "tmp");
    mkdirSync(temporary);
    const env = { PORT: "0", CONTENT_CACHE: join(folder, "cache"), TMPDIR: temporary, TEMP: temporary };
    const first = await secondsToPlay(project, { ...env, SANDBOX_DB: join(folder, "first.db") });
    const second = await secondsToPlay(project, { ...env, SANDBOX_DB: join(folder, "second.db") });
    return [...figures("a first npm start", first), ...figures("a second one", second)];
  } finally {
    rmSync(folder, { recursive: true });
  }
});

interface Start {
  firstScreen: number;
  firstBlow: number;
}

function figures(start: string, { firstScreen, firstBlow }: Start): Figure[] {
  return [
    { name: `${start}, until the first screen`, value: firstScreen, unit: "s", limit: LIMITS_S.firstScreen },
    { name: `${start}, until the first blow`, value: firstBlow, unit: "s", limit: LIMITS_S.firstBlow },
  ];
}

/**
 * The seconds from the command until the page, in a browser that is open already, has taken its loading notice away, and
 * until a newcomer's hero has struck.
 */
function secondsToPlay(cwd: string, env: NodeJS.ProcessEnv): Promise<Start> {
  return withPage(async (page) => {
    const startedAt = performance.now();
    const seconds = () => (performance.now() - startedAt) / 1000;
    // What `npm start` runs, without npm between us and the process that has to be stopped.
    const server = spawn(process.execPath, ["tools/launch.js", "start"], {
      cwd,
      env: { ...process.env, ...env },
      stdio: ["ignore", "pipe", "inherit"],
    });
    const exit = once(server, "exit");
    try {
      const screen = firstScreen(page).then(seconds);
      await playFirstFight(page, await addressOf(server.stdout), "newcomer");
      return { firstScreen: await screen, firstBlow: seconds() };
    } finally {
      await page.close();
      server.kill();
      await exit;
    }
  });
}

/** Goes on printing what the command says after it has said where to play. */
function addressOf(output: Readable): Promise<string> {
  return new Promise((resolve, reject) => {
    createInterface(output)
      .on("line", (line) => {
        console.log(line);
        const url = line.match(/^Play at +(\S+)\//)?.[1];
        if (url) resolve(url);
      })
      .on("close", () => reject(new Error("npm start ended without serving the game")));
  });
}
