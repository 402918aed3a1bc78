import { spawn } from "node:child_process";
import { once } from "node:events";
import { statSync } from "node:fs";
import { readFile } from "node:fs/promises";
import { availableParallelism } from "node:os";
import { join } from "node:path";
import { ContentError } from "./ContentError";
import { listFiles, listModules, writeAtomically } from "./files";
import { BUILD_FOLDER, CLIENT_FOLDER, CONTENT_FOLDER, PROJECT_ROOT, RESOURCE_FOLDER } from "./locations";
import { hashOf } from "./RecipeCache";
import { withLock } from "./withLock";

const STAMP_FILE = join(BUILD_FOLDER, "content.stamp");
const LOCK_FILE = join(BUILD_FOLDER, "content.lock");

/**
 * Brings `.build/resource/` up to date; when no source has changed, without loading a single recipe.
 * The work is done by a process of its own, so a watcher may call this again and again and always gets fresh modules.
 */
export function buildContent(): Promise<void> {
  return withLock(LOCK_FILE, async () => {
    const sources = sourcesFingerprint();
    const stamp = () => hashOf(sources + listFiles(RESOURCE_FOLDER).join());
    if (stamp() === (await readFile(STAMP_FILE, "utf8").catch(() => ""))) return;
    await runBuildProcess();
    await writeAtomically(STAMP_FILE, stamp());
  });
}

/** Content may import from the client and the sandbox server, and the fonts follow the client's texts. */
function sourcesFingerprint(): string {
  const folders = [CLIENT_FOLDER, join(PROJECT_ROOT, "sandbox")];
  const modules = folders.flatMap((folder) => listModules(folder).map((path) => join(folder, path)));
  const describe = (file: string) => {
    const stats = statSync(file, { throwIfNoEntry: false });
    return `${file} ${stats?.size} ${stats?.mtimeMs}`;
  };
  return [...modules, join(PROJECT_ROOT, "package-lock.json")].map(describe).join("\n");
}

async function runBuildProcess(): Promise<void> {
  const build = spawn(process.execPath, ["--import", "tsx", join(CONTENT_FOLDER, "build/runBuild.ts")], {
    cwd: PROJECT_ROOT,
    stdio: ["ignore", "inherit", "inherit"],
    // Drawing and encoding run in this pool, which has only four threads by default.
    env: { ...process.env, UV_THREADPOOL_SIZE: String(availableParallelism() + 2) },
  });
  const [exitCode] = await once(build, "exit");
  if (exitCode !== 0) throw new ContentError("The content build failed.");
}
