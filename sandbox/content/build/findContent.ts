import { join } from "node:path";
import { pathToFileURL } from "node:url";
import { ContentError } from "./ContentError";
import type { Content, ContentSource } from "./defineContent";
import { listModules } from "./files";
import { CONTENT_FOLDER } from "./locations";

export interface ContentModule {
  default?: Content;
}

/** Gives the module at a path under `sandbox/content/`. */
export type LoadModule = (path: string) => Promise<ContentModule>;

const LIBRARY_FOLDERS = /^(build|art|audio)\//;

/**
 * Loads every content module, or those whose path matches, in the order of their paths. Modules without a default
 * export are only helpers.
 */
export async function findContent(wanted = /^/, loadModule: LoadModule = importFile): Promise<ContentSource[]> {
  const paths = listModules(CONTENT_FOLDER).filter((path) => wanted.test(path) && !LIBRARY_FOLDERS.test(path));
  return (await Promise.all(paths.map((path) => load(path, loadModule)))).flat();
}

const importFile: LoadModule = (path) => import(pathToFileURL(join(CONTENT_FOLDER, path)).href);

async function load(path: string, loadModule: LoadModule): Promise<ContentSource[]> {
  const file = `sandbox/content/${path}`;
  try {
    const { default: content } = await loadModule(path);
    return content ? [{ file, content }] : [];
  } catch (cause) {
    throw ContentError.at(lineIn(file, cause), cause);
  }
}

/** "file:line" when the error's stack passes through the file. */
function lineIn(file: string, error: unknown): string {
  const line = error instanceof Error && error.stack?.split(`${file}:`)[1]?.match(/^\d+/)?.[0];
  return line ? `${file}:${line}` : file;
}
