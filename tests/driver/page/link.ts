import { BARRIER } from "@sandbox/server/runtime/net/barrier";
import { LinkPush, type PushFrame, type RequestFrame, SILENT_LINK } from "@/core/net/wire";
import { ticker } from "@/engine/time/ticker";
import { stopwatch } from "./stopwatch";
import { noteActivity, track } from "./work";

type SocketData = Parameters<WebSocket["send"]>[0];

const sockets = new Set<WatchedSocket>();
let heldFrames: (() => void)[] | undefined;
let isUnanswered = false;
let networkDown = false;
let plannedCut: Cut | undefined;
let pushDelay = 0;
const delayed: { socket: WebSocket; data: string; at: number }[] = [];

/** The frame at which the network fails: the first on that side whose id is in `only`, or is not in `except`. */
export interface Cut {
  at: "request" | "push";
  only?: readonly number[];
  except?: readonly number[];
  /** The frame gets through after all, and so do at most this many pushes that follow it at once. */
  pushesAfter?: number;
  isBrief?: boolean;
}

function takeCut(at: Cut["at"], id: number): Cut | undefined {
  const cut = plannedCut;
  if (cut?.at !== at || cut.only?.includes(id) === false || cut.except?.includes(id)) return undefined;
  plannedCut = undefined;
  return cut;
}

export const traffic = { requests: [] as RequestFrame[], pushes: [] as PushFrame[] };

/** The game connection as the client knows it, with its frames recorded and its timing in the driver's hands. */
class WatchedSocket extends WebSocket {
  welcomed = false;
  private pushesLeft = Number.POSITIVE_INFINITY;
  private failsBriefly = false;
  private readonly barriers: (() => void)[] = [];

  constructor(url: string | URL) {
    super(url);
    sockets.add(this);
    this.addEventListener("message", (event) => this.onMessage(event));
    // By then the client has its listener, so this one comes after it.
    this.addEventListener("open", () => this.addEventListener("message", stopwatch.pause));
    this.addEventListener("close", () => {
      sockets.delete(this);
      for (const pass of this.barriers) pass();
    });
    void track(Promise.race([this.next("open"), this.next("close")]));
    if (networkDown) this.close();
  }

  override send(data: SocketData): void {
    noteActivity();
    isUnanswered = true;
    const frame: RequestFrame = JSON.parse(String(data));
    traffic.requests.push(frame);
    const transmit = () => {
      this.meet(takeCut("request", frame[0]));
      if (this.readyState === WebSocket.OPEN) super.send(data);
    };
    if (heldFrames) heldFrames.push(transmit);
    else transmit();
  }

  next(type: "open" | "close"): Promise<unknown> {
    return new Promise((resolve) => this.addEventListener(type, resolve));
  }

  barrier(): Promise<void> {
    return new Promise((resolve) => {
      this.barriers.push(resolve);
      if (this.readyState === WebSocket.OPEN) super.send(BARRIER);
      else if (this.readyState === WebSocket.CONNECTING) this.barriers.pop()?.();
    });
  }

  private meet(cut: Cut | undefined): void {
    if (cut) this.failsBriefly = cut.isBrief === true;
    if (cut?.pushesAfter !== undefined) this.pushesLeft = cut.pushesAfter;
    else if (cut) this.fail();
  }

  private fail(): void {
    void track(setNetworkDown(true, this.failsBriefly));
  }

  private onMessage(event: MessageEvent<string>): void {
    if (!event.isTrusted) return;
    if (event.data === BARRIER) {
      event.stopImmediatePropagation();
      this.barriers.shift()?.();
      if (Number.isFinite(this.pushesLeft)) this.fail();
      return;
    }
    noteActivity();
    const frame: PushFrame = JSON.parse(event.data);
    if (this.pushesLeft-- === 0) this.fail();
    else this.meet(takeCut("push", frame[0]));
    if (this.readyState !== WebSocket.OPEN) {
      event.stopImmediatePropagation();
      return;
    }
    traffic.pushes.push(frame);
    this.welcomed ||= frame[0] === LinkPush.welcome || frame[0] === LinkPush.resumed;
    if (pushDelay > 0 || delayed.length > 0) {
      event.stopImmediatePropagation();
      delayed.push({ socket: this, data: event.data, at: ticker.now + pushDelay });
      return;
    }
    stopwatch.resume();
  }
}

export function watchSockets(): void {
  window.WebSocket = WatchedSocket;
}

export function isOnline(): boolean {
  return [...sockets].some((socket) => socket.welcomed);
}

/** Hands the client a frame as if the server had sent it. It is left out of `traffic`. */
export function forgeFrame(data: string): void {
  for (const socket of sockets) socket.dispatchEvent(new MessageEvent("message", { data }));
}

/** From now on every push takes so long, as on a slow line. */
export function delayPushes(ms: number): void {
  pushDelay = ms;
}

/** Delivers the delayed pushes that are due by now. */
export function deliverDelayed(): void {
  for (let push = delayed[0]; push && push.at <= ticker.now; push = delayed[0]) {
    delayed.shift();
    push.socket.dispatchEvent(new MessageEvent("message", { data: push.data }));
  }
}

/** Keeps requests back, so that they reach the server only when its clock has caught up with the client's. */
export function holdRequests(): void {
  heldFrames ??= [];
}

export function stopHolding(): void {
  for (const send of heldFrames ?? []) send();
  heldFrames = undefined;
}

/** Whether a request was made since the last `exchange` began. */
export function hasUnanswered(): boolean {
  return isUnanswered;
}

/** Waits until the server has answered everything. */
export async function exchange(): Promise<void> {
  isUnanswered = false;
  await Promise.all([...sockets].map((socket) => socket.barrier()));
}

/** @param isBrief Whether the server still knows the session when the network is back. */
export async function setNetworkDown(down: boolean, isBrief = false): Promise<void> {
  networkDown = down;
  if (!down) return;
  const closed = [...sockets].map((socket) => socket.next("close"));
  for (const socket of sockets) socket.close(isBrief ? SILENT_LINK : undefined);
  await Promise.all(closed);
}

export function planCut(cut: Cut | undefined): void {
  plannedCut = cut;
}
