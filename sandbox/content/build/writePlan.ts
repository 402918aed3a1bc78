import { readFile, rm } from "node:fs/promises";
import { availableParallelism } from "node:os";
import { join } from "node:path";
import { MANIFEST_FILE, type Manifest, splitPath } from "@/engine/resources/formats";
import { ContentError } from "./ContentError";
import { listFiles, writeAtomically } from "./files";
import { limiter } from "./limiter";
import type { Plan } from "./Plan";

type OnProgress = (done: number, total: number) => void;

/** Brings a folder in line with a plan, and gives the number of files that had to be written. */
export async function writePlan(plan: Plan, folder: string, onProgress?: OnProgress): Promise<number> {
  const manifestFile = join(folder, MANIFEST_FILE);
  const manifest = plan.manifest();
  const previous = await readFile(manifestFile, "utf8").catch(() => undefined);
  const before: Manifest | undefined = previous ? JSON.parse(previous) : undefined;
  const present = new Set(listFiles(folder));
  const stale = plan.outputs.entries().filter(({ key }) => {
    return !present.has(key) || stampOf(before, key) !== stampOf(manifest, key);
  });

  // Everything is made before anything is replaced, so a recipe that fails leaves the last build whole.
  const whenSlotIsFree = limiter(2 * availableParallelism());
  let done = 0;
  const making = stale.map(({ key, value, file }) =>
    whenSlotIsFree(async () => {
      const bytes = await value.artifact.bytes().catch((cause) => {
        throw ContentError.at(`${file}: "${key}"`, cause);
      });
      onProgress?.(++done, stale.length);
      return { path: key, bytes };
    }),
  );
  // A failure is told only once the other recipes have stopped writing to the cache.
  await Promise.allSettled(making);
  const made = await Promise.all(making);
  await Promise.all(made.map(({ path, bytes }) => whenSlotIsFree(() => writeAtomically(join(folder, path), bytes))));

  const current = JSON.stringify(manifest);
  if (current !== previous) await writeAtomically(manifestFile, current);
  const leftovers = [...present].filter((path) => path !== MANIFEST_FILE && !plan.outputs.has(path));
  await Promise.all(leftovers.map((path) => rm(join(folder, path), { force: true })));
  return made.length;
}

function stampOf(manifest: Manifest | undefined, path: string): string | undefined {
  const [folder, name] = splitPath(path);
  return manifest?.files[folder]?.[name];
}
