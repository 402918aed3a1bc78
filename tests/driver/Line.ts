import { once } from "node:events";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { type WebSocket, WebSocketServer } from "ws";
import { fromLine, toLine } from "./lineText";

interface Call {
  resolve(answer: unknown): void;
  reject(error: Error): void;
}

const HOST = "127.0.0.1";
const lines = new Map<string, Line>();
let exchange: Promise<string> | undefined;

/** Serves the lines to all tabs of a worker, for as long as that runs. */
async function openExchange(): Promise<string> {
  const http = createServer();
  new WebSocketServer({ server: http }).on("connection", (socket, { url = "" }) => lines.get(url)?.connect(socket));
  await once(http.listen(0, HOST).unref(), "listening");
  return `ws://${HOST}:${(http.address() as AddressInfo).port}`;
}

/** The driver's own connection to the hook in one tab. Each page that the tab loads connects anew. */
export class Line {
  private socket: WebSocket | undefined;
  private readonly calls = new Map<number, Call>();
  private lastId = 0;

  private constructor(readonly url: string) {}

  static async open(): Promise<Line> {
    exchange ??= openExchange();
    const address = await exchange;
    const path = `/${lines.size}`;
    const line = new Line(address + path);
    lines.set(path, line);
    return line;
  }

  get isConnected(): boolean {
    return this.socket !== undefined;
  }

  ask(...call: unknown[]): Promise<unknown> {
    const id = ++this.lastId;
    return new Promise((resolve, reject) => {
      this.calls.set(id, { resolve, reject });
      this.socket?.send(toLine([id, ...call]));
    });
  }

  connect(socket: WebSocket): void {
    this.hangUp();
    this.socket = socket;
    socket.on("close", () => {
      if (this.socket === socket) this.hangUp();
    });
    socket.on("message", (data) => {
      const [id, answer] = fromLine(String(data)) as [number, unknown];
      this.calls.get(id)?.resolve(answer);
      this.calls.delete(id);
    });
  }

  /** Call it before the page is left, as its end may take a while to be noticed. */
  hangUp(): void {
    this.socket = undefined;
    for (const { reject } of this.calls.values()) reject(new Error("The page's context was destroyed"));
    this.calls.clear();
  }
}
