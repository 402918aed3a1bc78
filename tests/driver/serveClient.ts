import { readFileSync } from "node:fs";
import type { RequestListener } from "node:http";
import { locate, serveFile } from "@sandbox/server/runtime/net/serveFile";
import { splitQuery } from "@/engine/resources/urls";
import { paths } from "../../tools/paths";
import { FILES_PATH, joinFiles, KNOWN_FILES_PATH, KNOWN_TEXTS_PATH } from "./fileBatch";
import { knownFilesScript } from "./knownFiles";

/** For what does not change while the tests run. */
const KEPT = { "Cache-Control": "max-age=86400, immutable" };

/** Serves the journeys' build, and the batches of resources that its hook asks for. */
export const serveClient: RequestListener = (request, response) => {
  const { pathname, searchParams } = new URL(request.url ?? "", "http://localhost");
  if (pathname === FILES_PATH) {
    response.writeHead(200, { "Content-Type": "application/octet-stream", "Cache-Control": "no-store" });
    response.cork();
    for (const part of joinFiles(searchParams.getAll("file").map(readResource))) response.write(part);
    response.end();
  } else if (pathname === KNOWN_FILES_PATH) {
    response.writeHead(200, { "Content-Type": "text/javascript", ...KEPT }).end(knownFilesScript());
  } else if (pathname.startsWith(KNOWN_TEXTS_PATH)) {
    const text = readResource(pathname.slice(KNOWN_TEXTS_PATH.length))?.toString();
    response
      .writeHead(200, { "Content-Type": "text/javascript", ...KEPT })
      .end(`export default ${JSON.stringify(text)}`);
  } else {
    // A chunk is named after its content.
    if (pathname.startsWith("/assets/")) response.setHeaders(new Map(Object.entries(KEPT)));
    if (!serveFile(paths.client("journeys"), pathname, request, response)) response.writeHead(404).end();
  }
};

const TEXT = /\.(json|txt)$/;
/** Every page asks for the same megabytes of game data, and new memory for them costs more than reading does. */
const texts = new Map<string, Buffer>();

function readResource(url: string): Buffer | undefined {
  const file = locate(paths.resources, splitQuery(url)[0]);
  if (file === undefined) return undefined;
  const content = texts.get(file) ?? readFileSync(file);
  if (TEXT.test(file)) texts.set(file, content);
  return content;
}
