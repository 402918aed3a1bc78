import { createReadStream, realpathSync, statSync } from "node:fs";
import type { IncomingMessage, ServerResponse } from "node:http";
import { extname, join, sep } from "node:path";
import { pipeline } from "node:stream";
import { type Packing, packed, versionOf } from "./packedFiles";

const CONTENT_TYPES: Readonly<Record<string, string>> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".css": "text/css; charset=utf-8",
  ".json": "application/json; charset=utf-8",
  ".map": "application/json; charset=utf-8",
  ".txt": "text/plain; charset=utf-8",
  ".svg": "image/svg+xml",
  ".png": "image/png",
  ".jpg": "image/jpeg",
  ".webp": "image/webp",
  ".ktx": "image/ktx",
  ".mp3": "audio/mpeg",
  ".woff2": "font/woff2",
};

/** Texts, and textures for the GPU, the one kind of picture that comes unpacked. A third or less is left. */
const PACKED_IN_TRANSIT = new Set([".html", ".js", ".css", ".json", ".txt", ".ktx"]);

/** The client asks again for art that it has freed. A URL with the file's hash in it needs no trip for that. */
const VERSION_QUERY = /[?&]v=/;
const KEEP_SECONDS = 86_400;

/** Sends the file at a URL path below a folder. Gives false, having sent nothing, when there is no such file. */
export function serveFile(folder: string, urlPath: string, request: IncomingMessage, response: ServerResponse) {
  const file = locate(folder, urlPath);
  if (!file) return false;

  // A browser keeps its connections without being told so with every one of a hundred small files.
  response.removeHeader("Connection");
  const etag = `"${versionOf(file)}"`;
  response.setHeader("ETag", etag);
  const caching = VERSION_QUERY.test(request.url ?? "") ? `max-age=${KEEP_SECONDS}` : "no-cache";
  if (!response.hasHeader("Cache-Control")) response.setHeader("Cache-Control", caching);
  if (request.headers["if-none-match"] === etag) {
    response.writeHead(304).end();
    return true;
  }
  const type = CONTENT_TYPES[extname(file)] ?? "application/octet-stream";
  const packing = PACKED_IN_TRANSIT.has(extname(file)) ? packingFor(request) : undefined;
  if (packing) {
    response.writeHead(200, { "Content-Type": type, "Content-Encoding": packing, Vary: "Accept-Encoding" });
    response.end(packed(file, packing));
  } else {
    response.writeHead(200, { "Content-Type": type, "Content-Length": statSync(file).size });
    // An error in the pipeline means that the browser has gone away.
    pipeline(createReadStream(file), response, () => {});
  }
  return true;
}

/** Browsers take Brotli from this machine and over HTTPS. */
function packingFor({ headers }: IncomingMessage): Packing | undefined {
  const accepted = String(headers["accept-encoding"]).split(/[,;\s]+/);
  return (["br", "gzip"] as const).find((packing) => accepted.includes(packing));
}

/** Compares real paths, so that neither ".." in any encoding nor a symbolic link leads out of the folder. */
export function locate(folder: string, urlPath: string): string | undefined {
  try {
    const path = decodeURIComponent(urlPath);
    const file = realpathSync(join(folder, path.endsWith("/") ? `${path}index.html` : path));
    return file.startsWith(realpathSync(folder) + sep) && statSync(file).isFile() ? file : undefined;
  } catch {
    return undefined;
  }
}
