import { spawn } from "node:child_process";
import { once } from "node:events";
import { cpSync, mkdirSync, mkdtempSync, readdirSync, realpathSync, rmSync, symlinkSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createInterface } from "node:readline";
import { defineBench } from "../tools/bench/defineBench";
import { withPage } from "../tools/browser/withPage";
import { paths } from "../tools/paths";

const LIMITS_S = { first: 90, second: 10 };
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
    const env = { PORT: "0", SANDBOX_DB: "", CONTENT_CACHE: join(folder, "cache"), TMPDIR: temporary, TEMP: temporary };
    const first = await secondsToPlay(project, env);
    const second = await secondsToPlay(project, env);
    return [
      { name: "a first npm start, until the first screen", value: first, unit: "s", limit: LIMITS_S.first },
      { name: "a second one", value: second, unit: "s", limit: LIMITS_S.second },
    ];
  } finally {
    rmSync(folder, { recursive: true });
  }
});

/** From the command until the page, in a browser that is open already, has taken its loading notice away. */
function secondsToPlay(cwd: string, env: NodeJS.ProcessEnv): Promise<number> {
  return withPage(async (page) => {
    const start = performance.now();
    // What `npm start` runs, without npm between us and the process that has to be stopped.
    const server = spawn(process.execPath, ["tools/launch.js", "start"], {
      cwd,
      env: { ...process.env, ...env },
      stdio: ["ignore", "pipe", "inherit"],
    });
    const exit = once(server, "exit");
    try {
      for await (const line of createInterface(server.stdout)) {
        console.log(line);
        const url = line.match(/^Play at +(\S+)/)?.[1];
        if (!url) continue;
        await page.goto(url);
        await page.waitForSelector("#notice", { state: "detached" });
        return (performance.now() - start) / 1000;
      }
      throw new Error("npm start ended without serving the game");
    } finally {
      await page.close();
      server.kill();
      await exit;
    }
  });
}
