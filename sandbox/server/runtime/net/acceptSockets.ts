import type { Server } from "node:http";
import type { Duplex } from "node:stream";
import { type WebSocket, WebSocketServer } from "ws";
import { GAME_PATH, SERVER_IDLE_LIMIT_MS, SILENT_LINK } from "@/core/net/wire";
import type { GameServer } from "../GameServer";
import { BARRIER } from "./barrier";
import { Connection } from "./Connection";

export const MAX_FRAME_BYTES = 64 * 1024;
const GOING_AWAY = 1001;
/** How a socket ends that nobody has closed. */
const ABNORMAL_CLOSE = 1006;
/** The initial data are hundreds of pushes that resemble one another, so they share one dictionary. */
const PACKING = { threshold: 64, zlibDeflateOptions: { level: 6 } };

/** Serves the game connection on an HTTP server's port. */
export function acceptSockets(http: Server, server: GameServer): WebSocketServer {
  const sockets = new WebSocketServer({ noServer: true, maxPayload: MAX_FRAME_BYTES, perMessageDeflate: PACKING });
  http.on("upgrade", (request, stream, head) => {
    if (request.url === GAME_PATH)
      sockets.handleUpgrade(request, stream, head, (socket) => serve(socket, stream, server));
    // The development server has a socket of its own on this port.
    else if (http.listenerCount("upgrade") === 1) stream.destroy();
  });
  return sockets;
}

function serve(socket: WebSocket, stream: Duplex, server: GameServer): void {
  const connection = new Connection(server, {
    send(frame) {
      sendTogether(stream);
      socket.send(frame);
    },
    close: (code) => socket.close(code),
  });
  const idle = setTimeout(() => connection.close(GOING_AWAY), SERVER_IDLE_LIMIT_MS);
  socket.on("message", (data) => {
    idle.refresh();
    const text = data.toString();
    if (text === BARRIER) socket.send(BARRIER);
    else connection.receive(text);
  });
  socket.on("error", (error) => {
    server.log("rejected", error.message);
    // Another link would only hear the same again.
    connection.close(GOING_AWAY);
  });
  socket.on("close", (code) => {
    clearTimeout(idle);
    if (code === ABNORMAL_CLOSE || code === SILENT_LINK) connection.lose();
    else connection.close(GOING_AWAY);
  });
}

/**
 * Lets what is sent in one go leave in one go: a login is hundreds of pushes, and each packet costs both sides. Packed
 * ones still leave one by one, as each is ready.
 */
function sendTogether(stream: Duplex): void {
  if (stream.writableCorked > 0) return;
  stream.cork();
  process.nextTick(() => stream.uncork());
}
