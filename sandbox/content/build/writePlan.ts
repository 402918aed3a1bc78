import { readFile, rm } from "node:fs/promises";
import { availableParallelism } from "node:os";
import { join } from "node:path";
import {
  FIGHT_MANIFEST_FILE,
  LOGIN_MANIFEST_FILE,
  MANIFEST_FILE,
  type Manifest,
  stampOf,
} from "@/engine/resources/formats";
import { ContentError } from "./ContentError";
import { listFiles, writeAtomically } from "./files";
import { limiter } from "./limiter";
import type { Output, Plan } from "./Plan";
import type { Entry } from "./Section";
import { isForFirstFight, isForLogin } from "./waves";

const MANIFESTS = [LOGIN_MANIFEST_FILE, FIGHT_MANIFEST_FILE, MANIFEST_FILE];

export type OnProgress = (done: number, total: number) => void;

/** Brings a folder in line with a plan, and gives the number of files that had to be written. */
export async function writePlan(plan: Plan, folder: string, onProgress?: OnProgress): Promise<number> {
  const { wanted, leftovers } = await compare(plan, folder);
  // Everything is made before anything is replaced, so a recipe that fails leaves the last build whole.
  const whenSlotIsFree = limiter(2 * availableParallelism());
  let done = 0;
  const making = wanted.map((output) =>
    whenSlotIsFree(async () => {
      const bytes = await bytesOf(output);
      onProgress?.(++done, wanted.length);
      return { path: output.key, bytes };
    }),
  );
  // A failure is told only once the other recipes have stopped writing to the cache.
  await Promise.allSettled(making);
  const made = await Promise.all(making);
  await Promise.all(made.map(({ path, bytes }) => whenSlotIsFree(() => writeAtomically(join(folder, path), bytes))));
  await writeManifest(plan, folder);
  await removeFiles(folder, leftovers);
  return made.length;
}

export interface Difference {
  /** The files that are missing or of another version. */
  wanted: Entry<Output>[];
  /** The files that are there and should not be, or not in that version. */
  outdated: string[];
  /** Those of them that the plan does not know. */
  leftovers: string[];
}

export async function compare(plan: Plan, folder: string): Promise<Difference> {
  const text = await readFile(join(folder, MANIFEST_FILE), "utf8").catch(() => undefined);
  const before: Manifest | undefined = text ? JSON.parse(text) : undefined;
  const manifest = plan.manifest();
  const present = new Set(listFiles(folder));
  const wanted = plan.outputs
    .entries()
    .filter(({ key }) => !present.has(key) || !before || stampOf(before, key) !== stampOf(manifest, key));
  const leftovers = [...present].filter((path) => !MANIFESTS.includes(path) && !plan.outputs.has(path));
  return { wanted, leftovers, outdated: [...leftovers, ...wanted.flatMap(({ key }) => (present.has(key) ? key : []))] };
}

/** A failure names the file and its module. */
export async function bytesOf({ key, value, file }: Entry<Output>): Promise<Buffer> {
  return value.artifact.bytes().catch((cause) => {
    throw ContentError.at(`${file}: "${key}"`, cause);
  });
}

export async function writeManifest(plan: Plan, folder: string): Promise<void> {
  await writeLoginManifest(plan, folder);
  await writeAtomically(join(folder, FIGHT_MANIFEST_FILE), JSON.stringify(plan.manifest(isForFirstFight)));
  await writeAtomically(join(folder, MANIFEST_FILE), JSON.stringify(plan.manifest()));
}

export function writeLoginManifest(plan: Plan, folder: string): Promise<void> {
  return writeAtomically(join(folder, LOGIN_MANIFEST_FILE), JSON.stringify(plan.manifest(isForLogin)));
}

export async function removeFiles(folder: string, paths: readonly string[]): Promise<void> {
  await Promise.all(paths.map((path) => rm(join(folder, path), { force: true })));
}
