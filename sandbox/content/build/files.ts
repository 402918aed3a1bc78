import { randomUUID } from "node:crypto";
import { existsSync, readdirSync } from "node:fs";
import { mkdir, rename, writeFile } from "node:fs/promises";
import { dirname, join } from "node:path";

/** A reader sees the old file or the new one, never half of it. */
export async function writeAtomically(file: string, content: Buffer | string): Promise<void> {
  const draft = `${file}.${randomUUID()}.tmp`;
  await mkdir(dirname(file), { recursive: true });
  await writeFile(draft, content);
  await rename(draft, file);
}

/** The files at any depth under a folder, relative to it, with forward slashes and in a fixed order. */
export function listFiles(folder: string): string[] {
  if (!existsSync(folder)) return [];
  const paths = readdirSync(folder, { withFileTypes: true }).flatMap((entry) =>
    entry.isDirectory() ? listFiles(join(folder, entry.name)).map((path) => `${entry.name}/${path}`) : entry.name,
  );
  return paths.sort();
}

/** The TypeScript modules under a folder, without tests. */
export function listModules(folder: string): string[] {
  return listFiles(folder).filter((path) => path.endsWith(".ts") && !/\.(test|d)\.ts$/.test(path));
}
