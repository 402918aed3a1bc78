/*
 * Carries game messages as JSON text over a browser WebSocket. `dial` can start a socket ahead of
 * time; the next `open` takes it over or reaches for a new one, and passes its events on until the
 * link is closed.
 */
import type { Link, Transport, TransportEvents, WireData } from "./Transport";
import { GAME_PATH } from "./wire";

/** JSON lists over a WebSocket: `[id, ...args]` up and `[id, payload]` down. */
export class JsonWebSocketTransport implements Transport {
  private early?: WebSocket;

  constructor(
    private readonly host: string,
    private readonly port: number,
  ) {}

  /** Makes the first link's way ready, which takes several trips, while the game has yet to become so. */
  dial(): void {
    this.early ??= this.reach();
  }

  open(events: TransportEvents): Link {
    // The early socket may have ended while it waited: CONNECTING (0) and OPEN (1) pass, CLOSING
    // (2) and CLOSED (3) lead to a new one.
    const socket = this.early && this.early.readyState <= WebSocket.OPEN ? this.early : this.reach();
    this.early = undefined;
    const listening = new AbortController();
    const { signal } = listening;
    socket.addEventListener("open", () => events.opened(), { signal });
    socket.addEventListener("message", (event) => events.received(event.data), { signal });
    socket.addEventListener("close", (event) => events.closed(event.code), { signal });
    // An early socket may have opened before anyone listened. The microtask lets the caller store
    // the returned link before `opened` runs.
    if (socket.readyState === WebSocket.OPEN) queueMicrotask(() => !signal.aborted && events.opened());
    return {
      send: (data) => socket.send(data),
      close(code) {
        // Comes first, so that the socket's own close event no longer reaches `closed`.
        listening.abort();
        socket.close(code);
      },
    };
  }

  encode(id: number, args: readonly unknown[]): WireData {
    return JSON.stringify([id, ...args]);
  }

  decode(data: WireData): { id: number; payload: unknown } {
    const frame: unknown = typeof data === "string" ? JSON.parse(data) : undefined;
    if (!Array.isArray(frame) || !Number.isInteger(frame[0])) throw new Error("Not a push frame");
    return { id: frame[0], payload: frame[1] };
  }

  private reach(): WebSocket {
    const scheme = location.protocol === "https:" ? "wss" : "ws";
    return new WebSocket(`${scheme}://${this.host}:${this.port}${GAME_PATH}`);
  }
}
