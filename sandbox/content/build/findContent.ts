import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { ContentError } from "./ContentError";
import type { Content, ContentSource } from "./defineContent";
import { listModules } from "./files";
import { CONTENT_FOLDER } from "./locations";

const LIBRARY_FOLDERS = /^(build|art|audio)\//;

/**
 * Loads every content module, or those whose path matches, in the order of their paths. Modules without a default
 * export are only helpers.
 */
export async function findContent(wanted = /^/): Promise<ContentSource[]> {
  const paths = listModules(CONTENT_FOLDER).filter((path) => wanted.test(path) && !LIBRARY_FOLDERS.test(path));
  return (await Promise.all(paths.map(load))).flat();
}

async function load(path: string): Promise<ContentSource[]> {
  const file = `sandbox/content/${path}`;
  try {
    const module: { default?: Content } = await import(pathToFileURL(join(CONTENT_FOLDER, path)).href);
    return module.default ? [{ file, content: module.default }] : [];
  } catch (cause) {
    throw ContentError.at(lineIn(file, cause), cause);
  }
}

/** "file:line" when the error's stack passes through the file. */
function lineIn(file: string, error: unknown): string {
  const line = error instanceof Error && error.stack?.split(`${file}:`)[1]?.match(/^\d+/)?.[0];
  return line ? `${file}:${line}` : file;
}
