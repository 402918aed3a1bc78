/*
 * Exercises a `GameSocket` from the server's end, over links that exist only in memory. Each test
 * starts with a fresh socket that has already been told to connect. The test opens, feeds or
 * breaks the link through `FakeServer` and moves the fake time on, then finds the frames sent in
 * `received` and the link events in `announced`. The far end does nothing by itself, so a
 * handshake is completed only by `accept` or `resume`.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { atOnce, DisplayObject, ticker } from "@/engine";
import { dispatchTouch } from "@/engine/touch/dispatchTouch";
import { App } from "../App";
import { GEvent } from "../events/GEvent";
import { GEventHandler } from "../events/GEventHandler";
import { QVEvent } from "../events/QVEvent";
import { Curtain } from "../features/Curtain";
import { GameSocket, MOST_RECORDED_PUSHES } from "./GameSocket";
import { JsonWebSocketTransport } from "./JsonWebSocketTransport";
import { MessageProxy } from "./MessageProxy";
import { MessageProxyManager } from "./MessageProxyManager";
import { push, request } from "./messages";
import type { Link, TransportEvents, WireData } from "./Transport";
import { CloseCode, LinkPush, PING_INTERVAL_MS } from "./wire";

/**
 * The code that a WebSocket reports when the connection broke without a closing handshake.
 */
const ABNORMAL_CLOSE = 1006;
const buy = request<[shop: number | null, count?: number, note?: string]>(83);
const stock = push<{ count: number }>(87);

/** The real encoding over links whose far end the test plays. */
class FakeServer extends JsonWebSocketTransport {
  readonly links: TransportEvents[] = [];
  readonly received: WireData[] = [];

  /**
   * `close` does nothing here, so a link reports its end only when a test calls `closed`.
   */
  override open(events: TransportEvents): Link {
    this.links.push(events);
    return { send: (data) => this.received.push(data), close() {} };
  }

  get link(): TransportEvents | undefined {
    return this.links.at(-1);
  }

  push(...frame: unknown[]): void {
    this.link?.received(JSON.stringify(frame));
  }

  accept(): void {
    this.link?.opened();
    this.push(LinkPush.welcome, "first");
  }

  resume(heard: number, answered: number): void {
    this.link?.opened();
    this.push(LinkPush.resumed, { heard, answered });
  }
}

const listeners = new GEventHandler();
let server: FakeServer;
let socket: GameSocket;
let announced: string[];

beforeEach(() => {
  // Comes before `connect`, so that any timer the socket starts is already under the test's
  // control.
  vi.useFakeTimers();
  vi.spyOn(console, "log").mockImplementation(() => {});
  announced = [];
  listeners.addGevent(GEvent.LINK_LOST, () => announced.push("lost"));
  listeners.addGevent(QVEvent.GAME_RECONNECTION, () => announced.push("back"));
  listeners.addGevent(GEvent.LINK_RESUMED, () => announced.push("resumed"));
  listeners.addGevent(GEvent.LINK_ENDED, (reason) => announced.push(reason));
  server = new FakeServer("localhost", 0);
  socket = new GameSocket();
  App.socket = socket;
  socket.connect(server, { uid: 7, loginKey: "key" });
});

afterEach(() => {
  listeners.dispose();
  vi.clearAllTimers();
});

it("holds early requests until the handshake, and keeps empty positions in place", () => {
  socket.sendArgs(buy, null, undefined, "gift");
  server.accept();
  // JSON writes an `undefined` array element as `null`, which keeps "gift" in third place.
  expect(server.received).toEqual(['[0,7,"key"]', '[83,null,null,"gift"]']);
});

it("delivers past bad frames, failing handlers and missing payloads", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  const counts: number[] = [];
  socket.addEventListener(stock, (payload) => {
    throw new Error(`cannot show ${payload.count}`);
  });
  socket.addEventListener(stock, ({ count }) => counts.push(count));
  server.accept();
  // `push` can only produce valid JSON, so broken text is handed to the link directly.
  server.link?.received("{not json");
  server.push("87");
  server.push(stock, null);
  server.push(stock, { count: 3 });
  expect(counts).toEqual([3]);
  expect(error).toHaveBeenCalledTimes(3);
});

it("delivers a payload without the keys that name a class", () => {
  const error = vi
    .spyOn(console, "error")
    .mockReset()
    .mockImplementation(() => {});
  const heard: unknown[] = [];
  socket.addEventListener(stock, (payload) => heard.push(payload));
  server.accept();
  // Written as raw text, because in an object literal `__proto__` would set the prototype, and
  // `JSON.stringify` would leave it out.
  server.link?.received('[87, { "count": 3, "constructor": 1, "rows": [{ "__proto__": { "count": 9 } }] }]');
  expect(JSON.stringify(heard)).toBe('[{"count":3,"rows":[{}]}]');
  expect(error).toHaveBeenCalledOnce();
});

it("backs off while the link is down, and troubles no new session with old requests", () => {
  server.accept();
  socket.sendArgs(buy, 1);
  const waits = Array.from({ length: 8 }, () => {
    const start = Date.now();
    server.link?.closed(ABNORMAL_CLOSE);
    socket.sendArgs(buy, 2);
    vi.advanceTimersToNextTimer();
    return Date.now() - start;
  });
  server.accept();
  socket.sendArgs(buy, 3);

  // The waits grow from half a second at most to between 7.5 and 15 seconds at the eighth failure.
  expect(waits[0]).toBeLessThanOrEqual(500);
  expect(waits[7]).toBeGreaterThanOrEqual(7500);
  expect(waits[7]).toBeLessThanOrEqual(15_000);
  // Of the eight new links only the last is opened, so one more handshake follows. It names the
  // old session, but a welcome begins a new one, and neither 1 nor 2 is sent to it.
  expect(server.received.slice(1)).toEqual(["[83,1]", '[0,7,"key","first",0]', "[83,3]"]);
  expect(announced).toEqual(["lost", "back"]);
});

it("goes on where the link broke, with each request that was missed, and no tap twice", () => {
  // Leaves a new link that is not open yet, and an empty `received`, so that the next handshake
  // comes first in it.
  const cut = () => {
    server.link?.closed(ABNORMAL_CLOSE);
    vi.advanceTimersToNextTimer();
    server.received.length = 0;
  };
  server.accept();
  for (const shop of [1, 1, 2]) socket.sendArgs(buy, shop);
  server.push(stock, { count: 4 });
  // The answers to the last request are lost, and so is what follows.
  for (const shop of [2, 3]) socket.sendArgs(buy, shop);
  cut();
  for (const shop of [3, 1, 2]) socket.sendArgs(buy, shop);
  // The requests so far are 1, 1, 2, 2, 3 and, offline, 3, 1, 2. Two are answered and a third was
  // heard, a 2. Of the rest the last of equal ones stay, 3, 1, 2, and the 2 drops out because the
  // server knows it.
  server.resume(3, 2);
  expect(server.received).toEqual(['[0,7,"key","first",1]', "[83,3]", "[83,1]"]);

  cut();
  for (const shop of [3, 4, 3]) socket.sendArgs(buy, shop);
  // After the first two answers 2, 3, 1 were left, and 3, 4, 3 have joined them. Four answers take
  // away 2 and 3, so 1, 3, 4, 3 remain, and the earlier 3 gives way to the later one.
  server.resume(4, 4);
  expect(server.received.slice(1)).toEqual(["[83,1]", "[83,4]", "[83,3]"]);
  expect(announced).toEqual(["lost", "resumed", "lost", "resumed"]);
});

it("sends every quick tap, but none that only repeats what a slow line has yet to answer", async () => {
  const button = new DisplayObject();
  let shop = 1;
  button.on("tap", () => socket.sendArgs(buy, shop));
  const tap = async (pauseMs: number) => {
    ticker.step(pauseMs);
    const before = server.received.length;
    dispatchTouch("tap", button, { stageX: 0, stageY: 0, touchId: 0 });
    // Lets queued microtasks run, such as the ping by which `Answers` closes a task, so that each
    // tap counts as a task of its own.
    await Promise.resolve();
    return server.received.slice(before).includes(`[83,${shop}]`);
  };
  server.accept();
  // These taps fall at 0, 150 and 300 ms, before the first answer is late at 500 ms. The next two,
  // at 600 and 5600 ms, come after that.
  for (const pauseMs of [0, 150, 150]) expect(await tap(pauseMs)).toBe(true);
  for (const pauseMs of [300, 5000]) expect(await tap(pauseMs)).toBe(false);
  shop = 2;
  // A different request passes even on a slow line; only its repetition is held back.
  expect(await tap(0)).toBe(true);
  expect(await tap(0)).toBe(false);
  // One for each tap that was sent.
  for (let pongs = 0; pongs < 4; pongs++) server.push(LinkPush.pong, 0);
  expect(await tap(0)).toBe(true);

  ticker.step(1000);
  server.link?.closed(ABNORMAL_CLOSE);
  vi.advanceTimersToNextTimer();
  // Five taps reached the server, three for shop 1 and two for shop 2. With the old link gone, no
  // late answer holds back the next tap.
  server.resume(5, 5);
  expect(await tap(0)).toBe(true);
});

it("pings, and gives up a link that has gone silent", () => {
  server.accept();
  vi.advanceTimersByTime(PING_INTERVAL_MS);
  expect(server.received.at(-1)).toBe("[-1,0]");
  server.push(LinkPush.pong, 0);
  vi.advanceTimersByTime(PING_INTERVAL_MS);
  expect(announced).toEqual([]);
  // The second ping got no pong, so the link is given up when the next one would be due.
  vi.advanceTimersByTime(PING_INTERVAL_MS);
  expect(announced).toEqual(["lost"]);
});

it("tries the link at once when the player comes back", () => {
  server.accept();
  socket.wake();
  expect(server.received.at(-1)).toBe("[-1,0]");
  // Half an interval is enough here: the ping sent on waking is given less time than a regular
  // one.
  vi.advanceTimersByTime(PING_INTERVAL_MS / 2);
  expect(announced).toEqual(["lost"]);

  for (let attempts = 0; attempts < 8; attempts++) {
    vi.advanceTimersToNextTimer();
    server.link?.closed(ABNORMAL_CLOSE);
  }
  // After eight failures the next attempt is waiting for its timer, and waking must start it
  // without that wait.
  const tried = server.links.length;
  socket.wake();
  // The attempt is under way now.
  socket.wake();
  expect(server.links).toHaveLength(tried + 1);
  server.accept();
  expect(announced).toEqual(["lost", "back"]);
});

// The table is built before `beforeEach` runs, so each entry has to be a function that looks up
// `server` when called.
it.each([
  ["replaced", () => server.push(LinkPush.replaced)],
  ["forcedOffline", () => server.push(LinkPush.forcedOffline)],
  ["refused", () => server.link?.closed(CloseCode.Refused)],
])("stays away once it is %s", (reason, end) => {
  server.accept();
  end();
  // A further close must not set off a retry, hence no timer may be left.
  server.link?.closed(ABNORMAL_CLOSE);
  expect(vi.getTimerCount()).toBe(0);
  expect(announced).toEqual([reason]);
  expect(server.links).toHaveLength(1);
});

it("gives up a server that it never reached", () => {
  // This comes to an end only because the socket stops setting timers once it gives up.
  vi.runAllTimers();
  expect(announced).toEqual(["unreachable"]);
});

describe("a proxy", () => {
  it("hears each push once while it is open, with its own fields ready", () => {
    const model = { count: 0, name: "pill" };
    const heard: number[] = [];
    class ShopProxy extends MessageProxy {
      /**
       * A subclass's fields are set after the base constructor returns, so `addEvent` must run
       * later than that, or `onStock` would still be undefined.
       */
      private readonly onStock = ({ count }: { count: number }) => heard.push(count);

      protected override addEvent(): void {
        this.mirror(stock, model);
        this.listen(stock, this.onStock);
      }
    }
    const proxies = MessageProxyManager.instance;
    // Opening twice gives one proxy with one subscription, and a single `close` ends it.
    expect(proxies.open(ShopProxy)).toBe(proxies.open(ShopProxy));
    server.push(stock, { count: 1 });
    proxies.close(ShopProxy);
    server.push(stock, { count: 2 });
    proxies.open(ShopProxy);
    server.push(stock, { count: 3 });
    expect(heard).toEqual([1, 3]);
    expect(model).toEqual({ count: 3, name: "pill" });
  });
});

function joinLate(subscribe: () => void): Generator<void> {
  function* steps() {
    yield subscribe();
    yield* socket.replayPushes();
  }
  return Curtain.behind(steps());
}

function finish(replay: Generator<void>): void {
  atOnce(replay);
  // Recording goes on until the replay is through, since pushes that arrive meanwhile have to be
  // replayed too.
  socket.stopRecording();
  Curtain.lift();
}

it("replays the recorded pushes in order, once, and only to those who came late", () => {
  const heard = { early: [] as number[], late: [] as number[] };
  socket.recordPushes();
  socket.addEventListener(stock, ({ count }) => heard.early.push(count));
  server.accept();
  for (const count of [1, 2]) server.push(stock, { count });

  const replay = joinLate(() => socket.addEventListener(stock, ({ count }) => heard.late.push(count)));
  // The welcome is recorded like any push, so the third step is the one that delivers count 1.
  // Count 3 then arrives midway and has to wait for its turn behind 2.
  for (const _ of ["subscribe", "hear the welcome", "hear the first"]) replay.next();
  server.push(stock, { count: 3 });
  expect(heard).toEqual({ early: [1, 2, 3], late: [1] });
  finish(replay);
  server.push(stock, { count: 4 });
  expect(heard).toEqual({ early: [1, 2, 3, 4], late: [1, 2, 3, 4] });
});

it("renews the link rather than record without end, and replays only the latest link", () => {
  socket.recordPushes();
  server.accept();
  // Counting from 1 leaves room for the welcome, which is recorded as well, so the last of these
  // pushes reaches the limit.
  for (let sent = 1; sent < MOST_RECORDED_PUSHES; sent++) server.push(stock, { count: 1 });
  expect(announced).toEqual(["lost"]);
  vi.advanceTimersToNextTimer();
  server.accept();
  server.push(stock, { count: 2 });

  const heard: number[] = [];
  finish(joinLate(() => socket.addEventListener(stock, ({ count }) => heard.push(count))));
  expect(heard).toEqual([2]);
});
