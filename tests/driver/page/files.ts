import { linesOf } from "@/core/utils/lists";
import { FILES_PATH, splitFiles } from "../fileBatch";

const RESOURCE_ROOT = import.meta.env.VITE_RESOURCE_ROOT;

/** The names go into an address, which a server takes only up to a length. */
const MOST_AT_ONCE = 100;

const fetch = window.fetch.bind(window);

export const isResource = (url: string) => url.startsWith(RESOURCE_ROOT);
export const pathOf = (url: string) => url.slice(RESOURCE_ROOT.length);

/** Fetches resources in few answers, as a request costs far more than its bytes. A missing file is undefined. */
export async function fetchFiles(urls: readonly string[]): Promise<(Uint8Array<ArrayBuffer> | undefined)[]> {
  return (await Promise.all(linesOf(urls, MOST_AT_ONCE).map(fetchAnswer))).flat();
}

async function fetchAnswer(urls: readonly string[]) {
  const query = new URLSearchParams(urls.map((url) => ["file", pathOf(url)]));
  const response = await fetch(`${FILES_PATH}?${query}`);
  return splitFiles(await response.arrayBuffer());
}
