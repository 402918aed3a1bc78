import { linesOf } from "@/core/utils/lists";
import { splitQuery } from "@/engine/resources/urls";
import { FILES_PATH, KNOWN_FILES_PATH, KNOWN_TEXTS_PATH, splitFiles } from "../fileBatch";
import type { KnownFile } from "../knownFiles";

const RESOURCE_ROOT = import.meta.env.VITE_RESOURCE_ROOT;

/** The names go into an address, which a server takes only up to a length. */
const MOST_AT_ONCE = 100;

/** Megabytes that every page reads. Each is a script of its own, whose text the browser keeps ready from page to page. */
const GAME_DATA = /^(data\/.*|\w*manifest\.json)$/;

const fetch = window.fetch.bind(window);
let known: Promise<{ default: Record<string, KnownFile> }> | undefined;

export const isResource = (url: string) => url.startsWith(RESOURCE_ROOT);
const pathOf = (url: string) => url.slice(RESOURCE_ROOT.length);

/** Gives nothing for what must be fetched, or is missing. */
export async function knownFile(url: string): Promise<KnownFile | undefined> {
  const [path] = splitQuery(pathOf(url));
  if (GAME_DATA.test(path)) return (await import(/* @vite-ignore */ KNOWN_TEXTS_PATH + path)).default;
  known ??= import(/* @vite-ignore */ KNOWN_FILES_PATH);
  return (await known).default[path];
}

/** Fetches resources in few answers, as a request costs far more than its bytes. A missing file is undefined. */
export async function fetchFiles(urls: readonly string[]): Promise<(Uint8Array<ArrayBuffer> | undefined)[]> {
  return (await Promise.all(linesOf(urls, MOST_AT_ONCE).map(fetchAnswer))).flat();
}

async function fetchAnswer(urls: readonly string[]) {
  const query = new URLSearchParams(urls.map((url) => ["file", pathOf(url)]));
  const response = await fetch(`${FILES_PATH}?${query}`);
  return splitFiles(await response.arrayBuffer());
}
