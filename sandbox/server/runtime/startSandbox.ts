import { once } from "node:events";
import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { GameServer, type GameServerOptions } from "./GameServer";
import { acceptSockets } from "./net/acceptSockets";
import { httpHandler, type Site } from "./net/httpHandler";

const LOOPBACK = "127.0.0.1";
const TICK_MS = 100;

export interface SandboxOptions extends GameServerOptions, Site {
  /** 0, the default, takes a free port. */
  port?: number;
  /** An HTTP server that something else has hooked into already. It may be listening. */
  http?: Server;
}

export interface Sandbox {
  readonly server: GameServer;
  readonly host: string;
  readonly port: number;
  readonly url: string;
  stop(): Promise<void>;
}

/** Serves the client, its resources, the features' routes and the game connection on one loopback port. */
export async function startSandbox(options: SandboxOptions): Promise<Sandbox> {
  const server = await GameServer.start(options);
  const http = (options.http ?? createServer()).on("request", httpHandler(server, options));
  const sockets = acceptSockets(http, server);
  if (!http.listening) await once(http.listen(options.port ?? 0, LOOPBACK), "listening");
  const { port } = http.address() as AddressInfo;
  // Whoever supplies the time also says when it has moved.
  const ticking = options.time ? undefined : setInterval(() => server.tick(), TICK_MS);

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
