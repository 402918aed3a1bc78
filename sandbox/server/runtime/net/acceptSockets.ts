import type { Server } from "node:http";
import { type WebSocket, WebSocketServer } from "ws";
import { GAME_PATH, SERVER_IDLE_LIMIT_MS } from "@/core/net/wire";
import type { GameServer } from "../GameServer";
import { BARRIER } from "./barrier";
import { Connection } from "./Connection";

export const MAX_FRAME_BYTES = 64 * 1024;
const GOING_AWAY = 1001;
/** The initial data are hundreds of pushes that resemble one another, so they share one dictionary. */
const PACKING = { threshold: 64, zlibDeflateOptions: { level: 6 } };

/** Serves the game connection on an HTTP server's port. */
export function acceptSockets(http: Server, server: GameServer): WebSocketServer {
  const sockets = new WebSocketServer({ noServer: true, maxPayload: MAX_FRAME_BYTES, perMessageDeflate: PACKING });
  http.on("upgrade", (request, stream, head) => {
    if (request.url === GAME_PATH) sockets.handleUpgrade(request, stream, head, (socket) => serve(socket, server));
    // The development server has a socket of its own on this port.
    else if (http.listenerCount("upgrade") === 1) stream.destroy();
  });
  return sockets;
}

function serve(socket: WebSocket, server: GameServer): void {
  const connection = new Connection(server, socket);
  const idle = setTimeout(() => connection.close(GOING_AWAY), SERVER_IDLE_LIMIT_MS);
  socket.on("message", (data) => {
    idle.refresh();
    const text = data.toString();
    if (text === BARRIER) socket.send(BARRIER);
    else connection.receive(text);
  });
  socket.on("error", (error) => server.log("rejected", error.message));
  socket.on("close", () => {
    clearTimeout(idle);
    connection.close(GOING_AWAY);
  });
}
