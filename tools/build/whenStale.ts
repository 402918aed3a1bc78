import { createHash } from "node:crypto";
import { existsSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { withLock } from "@sandbox/content/build/withLock";
import { paths } from "../paths";

export interface BuildStep {
  readonly name: string;
  /** Files and folders, from the project's root. Tests among them do not count. */
  readonly inputs: readonly string[];
  /** Whatever else the output depends on. */
  readonly settings?: unknown;
  readonly output: string;
}

const TEST_FILE = /\.(test|journey|screens|bench)\.ts$/;

/** Builds unless the inputs are as they were at the last build. Of several processes one builds and the rest wait. */
export async function whenStale(step: BuildStep, build: () => Promise<void>): Promise<void> {
  const stampFile = join(paths.build, `${step.name}.stamp`);
  const stamp = fingerprint(step);
  const isFresh = () => existsSync(step.output) && readIfPresent(stampFile) === stamp;
  if (isFresh()) return;

  await withLock(`${stampFile}.lock`, async () => {
    if (isFresh()) return;
    rmSync(stampFile, { force: true });
    await build();
    writeFileSync(stampFile, stamp);
  });
}

function fingerprint({ inputs, settings }: BuildStep): string {
  const hash = createHash("sha1").update(JSON.stringify(settings ?? null));
  for (const input of inputs) hash.update(describeFiles(join(paths.root, input)));
  return hash.digest("hex");
}

function describeFiles(path: string): string {
  const stat = TEST_FILE.test(path) ? undefined : statSync(path, { throwIfNoEntry: false });
  if (!stat) return "";
  if (!stat.isDirectory()) return `${path} ${stat.size} ${stat.mtimeMs}\n`;
  return readdirSync(path)
    .map((name) => describeFiles(join(path, name)))
    .join("");
}

function readIfPresent(file: string): string | undefined {
  try {
    return readFileSync(file, "utf8");
  } catch {
    return undefined;
  }
}
