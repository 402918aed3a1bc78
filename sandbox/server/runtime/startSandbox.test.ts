/*
 * Runs a whole sandbox for each test, on a free port with a database in memory and a temporary
 * folder as its site, and talks to it over real WebSockets and plain HTTP. `start` sets this up
 * and hands out the helpers, and its cleanup stops the server before the folder is removed. One
 * small feature gives the tests a request that stores a line, a request that fails and a route.
 * The tests compare what came back over the wire with the log and the stored state.
 */
import { once } from "node:events";
import { mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { get, type IncomingMessage } from "node:http";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { text } from "node:stream/consumers";
import { expect, it, onTestFinished } from "vitest";
import { WebSocket } from "ws";
import { request } from "@/core/net/messages";
import { CloseCode, GAME_PATH, LinkPush, LinkRequest } from "@/core/net/wire";
import { arg, defineServerFeature, found, on, playerRecord } from ".";
import { MAX_FRAME_BYTES } from "./net/acceptSockets";
import { startSandbox } from "./startSandbox";
import { admit } from "./testing/controls";

/**
 * The WebSocket standard's close code for a message that is too large.
 */
const TOO_BIG = 1009;
const Write = request<[line: string]>(1);
const diary = playerRecord("diary", () => ({ lines: [] as string[] }));
const feature = defineServerFeature({
  requests: [
    on(Write, [arg.text()], (player, line) => {
      // Stored before the throw below, so a failed "bug" shows whether the change is undone.
      diary.of(player).lines.push(line);
      if (line === "bug") throw new Error("a handler's bug");
    }),
  ],
  routes: { "/who": (world, { query }) => ({ id: found(world.accounts.byName(query.name ?? ""), "unknown").id }) },
});

async function start() {
  const folder = mkdtempSync(join(tmpdir(), "sandbox-test-"));
  const site = join(folder, "site");
  mkdirSync(site);
  writeFileSync(join(site, "index.html"), "the page");
  // Lies beside the site, and its name begins with the site's, so a comparison of path prefixes
  // without the separator would take it for a file inside.
  writeFileSync(join(folder, "site-secret"), "secret");
  symlinkSync(join(folder, "site-secret"), join(site, "link"));

  const log: string[] = [];
  const sandbox = await startSandbox({
    features: { feature },
    databaseFile: ":memory:",
    resourceDir: site,
    // The file does not exist until it is asked for. Any other path writes nothing.
    prepareResource: async (path) => path === "made.txt" && writeFileSync(join(site, path), "on demand"),
    client: site,
    log: (kind) => log.push(kind),
  });
  onTestFinished(() => sandbox.stop().then(() => rmSync(folder, { recursive: true })));

  /** Sends the frames on a new connection; gives what came back, then the close code if the server hung up. */
  async function talk(...frames: unknown[]): Promise<unknown[]> {
    const socket = new WebSocket(`ws://${sandbox.host}:${sandbox.port}${GAME_PATH}`);
    await once(socket, "open");
    for (const frame of frames) socket.send(typeof frame === "string" ? frame : JSON.stringify(frame));
    // The ping goes last, so its pong marks the end of the answers to the frames before it. Frames
    // that get no answer would otherwise leave nothing to wait for.
    socket.send(JSON.stringify([LinkRequest.ping]));
    const heard: unknown[] = [];
    return new Promise((resolve) => {
      // After a pong the socket stays open until the sandbox stops; the promise is settled by
      // then, so this late call changes nothing.
      socket.on("close", (code) => resolve([...heard, code]));
      socket.on("message", (data) => {
        const [id] = JSON.parse(String(data));
        if (id === LinkPush.pong) resolve(heard);
        else heard.push(id);
      });
    });
  }

  /** Unlike `fetch`, this sends the path as it is written. */
  async function download(path: string): Promise<string> {
    const { host, port } = sandbox;
    const response = await new Promise<IncomingMessage>((resolve) => get({ host, port, path }, resolve));
    // An answer without a body leaves a space after the status, which the trim removes: "404 "
    // becomes "404".
    return `${response.statusCode} ${await text(response)}`.trim();
  }

  return { server: sandbox.server, url: sandbox.url, log, talk, download, ...admit(sandbox.server, "ann") };
}

it("admits only the holder of the account's own key, and stores no key", async () => {
  const { server, talk, account, loginKey } = await start();
  const strangersKey = admit(server, "bob").loginKey;
  // A made-up key, a valid key of another account, a request before the login, and text that is
  // not JSON.
  for (const first of [[0, account.id, "guess"], [0, account.id, strangersKey], [Write, "hi"], "rubbish"]) {
    // The correct login that follows each of them no longer helps: no welcome arrives, only the
    // close code.
    expect(await talk(first, [0, account.id, loginKey])).toEqual([CloseCode.Refused]);
  }
  expect(await talk([0, account.id, loginKey])).toEqual([LinkPush.welcome]);
  expect(JSON.stringify(server.database.rows("SELECT * FROM loginKeys"))).not.toContain(loginKey);
});

it("logs bad frames, stores nothing of them and carries on", async () => {
  const { server, log, talk, account, loginKey } = await start();
  const hello = [LinkRequest.hello, account.id, loginKey];
  // In turn: broken JSON, an object, no id, null, an id given as text, an unknown id and an
  // argument of the wrong type.
  const bad = ["{", "{}", "[]", "null", ["1", "x"], [404], [Write, 5]];

  // The line alone has the full permitted length, so the JSON around it takes the frame over the
  // limit.
  expect(await talk(hello, [Write, "x".repeat(MAX_FRAME_BYTES)])).toEqual([LinkPush.welcome, TOO_BIG]);
  expect(server.sessions.size).toBe(0);
  expect(await talk(hello, ...bad, [Write, "bug"], [Write, "good"])).toEqual([LinkPush.welcome]);
  // Nine entries: one for the oversized frame, seven for the bad ones and a fault for the handler
  // that threw. "good" adds none.
  expect(log).toEqual(["rejected", ...bad.map(() => "rejected"), "fault"]);
  expect(server.transact((world) => diary.of(world.player(account.id)).lines)).toEqual(["good"]);
});

it("serves files and routes, and nothing outside its folders", async () => {
  const { download, account } = await start();
  expect(await download("/?openId=ann")).toBe("200 the page");
  expect(await download("/resource/index.html?v=1")).toBe("200 the page");
  expect(await download("/resource/made.txt")).toBe("200 on demand");
  expect(await download("/who?name=ann")).toBe(`200 {"id":${account.id}}`);
  expect(await download("/who")).toBe("400");
  // Parent folders written plainly and in two encodings, a symbolic link that leads out, a null
  // character and an escape that cannot be decoded.
  for (const path of [
    "/../site-secret",
    "/..%2fsite-secret",
    "/resource/%2e%2e%2fsite-secret",
    "/link",
    "/%00",
    "/%",
  ]) {
    expect(await download(path), path).toBe("404");
  }
});

it("lets a browser keep only a file whose address names its version", async () => {
  const { url } = await start();
  const caching = async (path: string) => (await fetch(url + path, { method: "HEAD" })).headers.get("Cache-Control");
  // Accepts any lifetime above zero, so the number of seconds can change without touching this
  // test.
  expect(await caching("/resource/index.html?v=1")).toMatch(/^max-age=[1-9]/);
  expect(await caching("/resource/index.html")).toBe("no-cache");
});
