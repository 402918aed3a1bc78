import { once } from "node:events";
import { createServer, type IncomingMessage, type Server, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import { GameServer, type GameServerOptions } from "./GameServer";
import { acceptSockets } from "./net/acceptSockets";
import { answerEarly, httpHandler, type Site } from "./net/httpHandler";

const LOOPBACK = "127.0.0.1";
const TICK_MS = 100;

export interface PlaceOptions extends Site {
  /** 0, the default, takes a free port. */
  port?: number;
  /** An HTTP server that something else has hooked into already. It may be listening. */
  http?: Server;
}

export type SandboxOptions = GameServerOptions & PlaceOptions;

export interface Sandbox {
  readonly server: GameServer;
  readonly host: string;
  readonly port: number;
  readonly url: string;
  stop(): Promise<void>;
}

/** A sandbox that knows its players, and waits for the game data and the client. */
export interface OpenedSandbox {
  /** Answers what can be answered by now. Gives whether it has. */
  answerEarly(request: IncomingMessage, response: ServerResponse): boolean;
  /** Serves the client, its resources, the features' routes and the game connection on one loopback port. */
  start(options: PlaceOptions): Promise<Sandbox>;
}

export function openSandbox(options: GameServerOptions): OpenedSandbox {
  const server = new GameServer(options);
  return {
    answerEarly: (request, response) => answerEarly(server, request, response),
    start: (place) => start(server, place, options.time === undefined),
  };
}

export const startSandbox = (options: SandboxOptions): Promise<Sandbox> => openSandbox(options).start(options);

/** @param ticks Whoever supplies the time also says when it has moved. */
async function start(server: GameServer, options: PlaceOptions, ticks: boolean): Promise<Sandbox> {
  await server.begin(options.resourceDir);
  const http = (options.http ?? createServer()).on("request", httpHandler(server, options));
  const sockets = acceptSockets(http, server);
  if (!http.listening) await once(http.listen(options.port ?? 0, LOOPBACK), "listening");
  const { port } = http.address() as AddressInfo;
  const ticking = ticks ? setInterval(() => server.tick(), TICK_MS) : undefined;

  async function stop(): Promise<void> {
    clearInterval(ticking);
    http.close();
    http.closeAllConnections();
    const closed = [...sockets.clients].map((socket) => once(socket, "close"));
    for (const socket of sockets.clients) socket.terminate();
    await Promise.all(closed);
    server.close();
  }

  return { server, host: LOOPBACK, port, url: `http://${LOOPBACK}:${port}`, stop };
}
