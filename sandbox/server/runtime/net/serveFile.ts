import { createReadStream, realpathSync, statSync } from "node:fs";
import type { IncomingMessage, ServerResponse } from "node:http";
import { extname, join, sep } from "node:path";
import { pipeline } from "node:stream";
import { createGzip } from "node:zlib";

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

/** Textures for the GPU are the one kind of picture that comes unpacked. Gzip leaves less than a quarter of them. */
const PACKED_IN_TRANSIT = ".ktx";

/** Sends the file at a URL path below a folder. Gives false, having sent nothing, when there is no such file. */
export function serveFile(folder: string, urlPath: string, request: IncomingMessage, response: ServerResponse) {
  const file = locate(folder, urlPath);
  if (!file) return false;

  const { size, mtimeMs } = statSync(file);
  const etag = `"${size}-${mtimeMs}"`;
  response.setHeader("ETag", etag).setHeader("Cache-Control", "no-cache");
  if (request.headers["if-none-match"] === etag) {
    response.writeHead(304).end();
    return true;
  }
  const type = CONTENT_TYPES[extname(file)] ?? "application/octet-stream";
  // An error in a pipeline means that the browser has gone away.
  if (extname(file) === PACKED_IN_TRANSIT && request.headers["accept-encoding"]?.includes("gzip")) {
    response.writeHead(200, { "Content-Type": type, "Content-Encoding": "gzip", Vary: "Accept-Encoding" });
    pipeline(createReadStream(file), createGzip(), response, () => {});
  } else {
    response.writeHead(200, { "Content-Type": type, "Content-Length": size });
    pipeline(createReadStream(file), response, () => {});
  }
  return true;
}

/** Compares real paths, so that neither ".." in any encoding nor a symbolic link leads out of the folder. */
function locate(folder: string, urlPath: string): string | undefined {
  try {
    const path = decodeURIComponent(urlPath);
    const file = realpathSync(join(folder, path.endsWith("/") ? `${path}index.html` : path));
    return file.startsWith(realpathSync(folder) + sep) && statSync(file).isFile() ? file : undefined;
  } catch {
    return undefined;
  }
}
