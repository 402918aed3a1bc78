import { type ChildProcess, spawn } from "node:child_process";
import { once } from "node:events";
import { rmSync } from "node:fs";
import { cp } from "node:fs/promises";
import { availableParallelism } from "node:os";
import { join } from "node:path";
import { MANIFEST_FILE } from "@/engine/resources/formats";
import { ContentError } from "./ContentError";
import { isUpToDate } from "./inputs";
import { CONTENT_FOLDER, FIRST_SCREEN_FOLDER, PROJECT_ROOT, RESOURCE_FOLDER, TABLES_FOLDER } from "./locations";
import { DATA_FOLDER } from "./Plan";

/**
 * Makes every file under `.build/resource/`, unless nothing has changed that they are made from. For tests, a checkout that
 * has no pictures yet gets ones that are packed quickly.
 */
export async function buildContent(isForTests = false): Promise<void> {
  if (await isUpToDate(isForTests)) return;
  await ended(startBuild(...(isForTests ? ["--for-tests"] : [])), "The content build failed.");
}

/** Makes the texts and tables alone, in seconds. */
export async function buildTables(): Promise<void> {
  if (await isUpToDate(true))
    return cp(join(RESOURCE_FOLDER, DATA_FOLDER), join(TABLES_FOLDER, DATA_FOLDER), { recursive: true });
  await ended(startBuild("--tables"), "The tables could not be built.");
}

/**
 * Makes what the login screens need in a folder of its own, whatever the state of the other content. Resolves when the
 * first screen is whole.
 */
export async function buildFirstScreen(): Promise<void> {
  // Nobody must be served what an earlier start has left.
  rmSync(FIRST_SCREEN_FOLDER, { recursive: true, force: true });
  const build = startBuild("--first-screen");
  await Promise.race([once(build, "message"), once(build, "exit")]);
  if (build.exitCode || build.signalCode) throw new ContentError("The first screen's content could not be built.");
}

/** Resolves once a file under `.build/resource/` is as it should be, or is known not to exist. */
export type PrepareFile = (path: string) => Promise<void>;

/** Resolves as soon as files can be asked for. The others are made meanwhile. */
export async function openContent(): Promise<PrepareFile> {
  if (await isUpToDate()) return async () => {};
  const build = startBuild("--on-demand");
  const prepare = askedFrom(build);
  await prepare(MANIFEST_FILE);
  if (build.exitCode || build.signalCode) throw new ContentError("The content build failed.");
  return prepare;
}

/** A process of its own loads the recipes as they are now, and drawing there does not hold up this one. */
function startBuild(...args: string[]): ChildProcess {
  return spawn(process.execPath, [join(CONTENT_FOLDER, "build/startBuild.js"), ...args], {
    cwd: PROJECT_ROOT,
    stdio: ["ignore", "inherit", "inherit", "ipc"],
    // Drawing and encoding run in this pool, which has only four threads by default.
    env: { ...process.env, UV_THREADPOOL_SIZE: String(availableParallelism() + 2) },
  });
}

/** A build that is killed could not say what is wrong. */
async function ended(build: ChildProcess, failure: string): Promise<void> {
  const [exitCode, signal] = await once(build, "exit");
  if (exitCode !== 0) throw new ContentError(signal ? `${failure} It was stopped by ${signal}.` : failure);
}

function askedFrom(build: ChildProcess): PrepareFile {
  const answers = new Map<string, () => void>();
  const files = new Map<string, Promise<void>>();
  build.on("message", (path) => answers.get(String(path))?.());
  build.once("exit", () => {
    for (const answer of answers.values()) answer();
  });
  return (path) => {
    const file =
      files.get(path) ??
      new Promise<void>((resolve) => {
        answers.set(path, resolve);
        if (!build.connected) resolve();
        else if (path !== MANIFEST_FILE) build.send(path);
      });
    files.set(path, file);
    return file;
  };
}
