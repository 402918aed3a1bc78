import { mkdir, readFile, rm, stat, writeFile } from "node:fs/promises";
import { dirname } from "node:path";
import { setTimeout as sleep } from "node:timers/promises";

const RETRY_MS = 100;
/** A lock that still names no process after this long was cut short while being taken. */
const UNSIGNED_GRACE_MS = 5000;

/** Runs a task while no other holds the same lock file. The lock of a process that has died is taken over. */
export async function withLock<T>(lockFile: string, task: () => Promise<T>): Promise<T> {
  await mkdir(dirname(lockFile), { recursive: true });
  while (!(await tryToTake(lockFile))) {
    if (await isAbandoned(lockFile).catch(() => false)) await rm(lockFile, { force: true });
    else await sleep(RETRY_MS);
  }
  try {
    return await task();
  } finally {
    await rm(lockFile, { force: true });
  }
}

async function tryToTake(lockFile: string): Promise<boolean> {
  try {
    await writeFile(lockFile, String(process.pid), { flag: "wx" });
    return true;
  } catch (error) {
    if (hasCode(error, "EEXIST")) return false;
    throw error;
  }
}

async function isAbandoned(lockFile: string): Promise<boolean> {
  const holder = Number(await readFile(lockFile, "utf8"));
  if (!holder) return Date.now() - (await stat(lockFile)).mtimeMs > UNSIGNED_GRACE_MS;
  try {
    // Signal 0 is never delivered; it only asks whether the process exists.
    process.kill(holder, 0);
    return false;
  } catch (error) {
    return hasCode(error, "ESRCH");
  }
}

function hasCode(error: unknown, code: string): boolean {
  return error instanceof Error && "code" in error && error.code === code;
}
