import type { IncomingMessage, RequestListener, ServerResponse } from "node:http";
import type { Route } from "../api/defineServerFeature";
import { Refusal } from "../api/refuse";
import type { GameServer } from "../GameServer";
import { describeError } from "../log";
import { serveFile } from "./serveFile";

const RESOURCE_PATH = "/resource";

export interface Site {
  resourceDir: string;
  /** Sees to it that a resource is there before it is looked for, if resources are made on demand. */
  prepareResource?: (path: string) => Promise<unknown>;
  /** The built client's folder, or a development server's middleware. */
  client: string | RequestListener;
  /** Sees to it that a file of that folder is there before it is looked for, if the game may begin sooner. */
  prepareClient?: (path: string) => Promise<unknown>;
}

/** Answers with a feature's route, else a resource, else a file of the client. */
export function httpHandler(
  server: GameServer,
  { resourceDir, prepareResource, client, prepareClient }: Site,
): RequestListener {
  return (request, response) => {
    const url = URL.parse(request.url ?? "", `http://${request.headers.host}`);
    if (!url) return void response.writeHead(400).end();
    if (request.method !== "GET" && request.method !== "HEAD") return void response.writeHead(405).end();

    const serveFrom = (folder: string, path: string) => {
      if (!serveFile(folder, path, request, response)) response.writeHead(404).end();
    };
    const serveResource = (path: string) => {
      if (!prepareResource) return serveFrom(resourceDir, path);
      void prepareResource(path.slice(1)).then(() => serveFrom(resourceDir, path));
    };
    const route = server.features.routes.get(url.pathname);
    if (route) answerRoute(server, route, url, request, response);
    else if (url.pathname.startsWith(`${RESOURCE_PATH}/`)) serveResource(url.pathname.slice(RESOURCE_PATH.length));
    else if (typeof client === "function") client(request, response);
    else if (prepareClient) void prepareClient(url.pathname).then(() => serveFrom(client, url.pathname));
    else serveFrom(client, url.pathname);
  };
}

/**
 * Answers a request that needs no game data while there are none, and gives whether it has. HEAD only asks whether
 * somebody is there.
 */
export function answerEarly(server: GameServer, request: IncomingMessage, response: ServerResponse): boolean {
  const url = URL.parse(request.url ?? "", `http://${request.headers.host}`);
  const route = url && server.features.routes.get(url.pathname);
  const isEarly = url && server.features.earlyRoutes.get(url.pathname)?.(Object.fromEntries(url.searchParams));
  if (request.method === "HEAD") response.end();
  else if (route && isEarly) answerRoute(server, route, url, request, response);
  return response.writableEnded;
}

function answerRoute(server: GameServer, route: Route, url: URL, request: IncomingMessage, response: ServerResponse) {
  const query = Object.fromEntries(url.searchParams);
  const port = Number(url.port || request.socket.localPort);
  try {
    const json = server.transact((world) => JSON.stringify(route(world, { query, host: url.hostname, port })));
    response.writeHead(200, { "Content-Type": "application/json; charset=utf-8", "Cache-Control": "no-store" });
    response.end(json);
  } catch (error) {
    const refused = error instanceof Refusal;
    server.log(refused ? "refused" : "fault", `${url.pathname}: ${refused ? error.message : describeError(error)}`);
    response.writeHead(refused ? 400 : 500).end();
  }
}
