/** "ui/a.json?v=3#top" → ["ui/a.json", "?v=3#top"]. */
export function splitQuery(url: string): [path: string, query: string] {
  const cut = url.search(/[?#]/);
  return cut < 0 ? [url, ""] : [url.slice(0, cut), url.slice(cut)];
}

/** The URL of a file that lies beside another. The query carries over, since it holds the version. */
export function siblingUrl(url: string, file: string): string {
  if (file.includes("://")) return file;
  const [path, query] = splitQuery(url.replaceAll("\\", "/"));
  return path.slice(0, path.lastIndexOf("/") + 1) + file + query;
}

export function withVersion(url: string, version: string): string {
  return `${url}${url.includes("?") ? "&" : "?"}v=${version}`;
}

/** Undoes {@link withVersion}: a file is the same resource whichever version it was asked for with. */
export function withoutVersion(url: string): string {
  return url.replace(/[?&]v=[^&#]*$/, "");
}

/** What follows the last "." of the path, in lower case; the whole path when it has none. */
export function extensionOf(url: string): string {
  const [path] = splitQuery(url);
  return path.slice(path.lastIndexOf(".") + 1).toLowerCase();
}
