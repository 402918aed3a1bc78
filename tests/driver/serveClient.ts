import { readFileSync } from "node:fs";
import type { RequestListener } from "node:http";
import { locate, serveFile } from "@sandbox/server/runtime/net/serveFile";
import { splitQuery } from "@/engine/resources/urls";
import { paths } from "../../tools/paths";
import { FILES_PATH, joinFiles } from "./fileBatch";

/** Serves the journeys' build, and the batches of resources that its hook asks for. */
export const serveClient: RequestListener = (request, response) => {
  // Unpacking would cost more than loopback does.
  delete request.headers["accept-encoding"];
  const { pathname, searchParams } = new URL(request.url ?? "", "http://localhost");
  // A chunk is named after its content.
  if (pathname.startsWith("/assets/")) response.setHeader("Cache-Control", "max-age=86400, immutable");
  if (pathname === FILES_PATH) {
    response.writeHead(200, { "Content-Type": "application/octet-stream", "Cache-Control": "no-store" });
    response.end(Buffer.concat(joinFiles(searchParams.getAll("file").map(readResource))));
  } else if (!serveFile(paths.client("journeys"), pathname, request, response)) response.writeHead(404).end();
};

function readResource(url: string): Buffer | undefined {
  const file = locate(paths.resources, splitQuery(url)[0]);
  return file === undefined ? undefined : readFileSync(file);
}
