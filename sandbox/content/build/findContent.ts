import { join } from "node:path";
import { pathToFileURL } from "node:url";
import type { Picture } from "../art/picture";
import { ContentError } from "./ContentError";
import type { Content, ContentSource } from "./defineContent";
import { listModules } from "./files";
import { CONTENT_FOLDER } from "./locations";

export interface ContentModule<Image = Picture> {
  default?: Content<Image>;
}

/** Gives the module at a path under `sandbox/content/`. */
export type LoadModule<Image = Picture> = (path: string) => Promise<ContentModule<Image>>;

const LIBRARY_FOLDERS = /^(build|art|audio)\//;

/**
 * Loads every content module, or only the wanted files, in the order of their paths. Modules without a default
 * export are only helpers.
 */
export async function findContent<Image>(
  loadModule: LoadModule<Image>,
  isWanted: (file: string) => boolean = () => true,
): Promise<ContentSource<Image>[]> {
  const paths = listContentModules().filter((path) => isWanted(fileOf(path)));
  return (await Promise.all(paths.map((path) => load(path, loadModule)))).flat();
}

export function listContentModules(): string[] {
  return listModules(CONTENT_FOLDER).filter((path) => !LIBRARY_FOLDERS.test(path));
}

export const importModule: LoadModule = (path) => import(pathToFileURL(join(CONTENT_FOLDER, path)).href);

const fileOf = (path: string) => `sandbox/content/${path}`;

async function load<Image>(path: string, loadModule: LoadModule<Image>): Promise<ContentSource<Image>[]> {
  const file = fileOf(path);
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
