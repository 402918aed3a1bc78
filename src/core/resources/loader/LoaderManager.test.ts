/*
 * Exercises the loader against a fake file server: shared fetches, queue order, withdrawal,
 * timeouts, remembered failures and versioned URLs. Each test gets a new manager, so links and
 * failures do not carry over. The last table checks how a type is derived from a URL.
 */
import { serveFiles } from "@tests/support/serveFiles";
import { beforeEach, expect, it, vi } from "vitest";
import { resources, ticker } from "@/engine";
import { DispatcherManager } from "../../events/DispatcherManager";
import { QVEvent } from "../../events/QVEvent";
import { GConfig } from "../../GConfig";
import { UrlUtil } from "../UrlUtil";
import { LoaderConst } from "./LoaderConst";
import { LoaderManager } from "./LoaderManager";

let loader: LoaderManager;
let server: ReturnType<typeof serveFiles>;

beforeEach(() => {
  server = serveFiles(resources, Object.fromEntries([..."abcde"].map((name) => [`${name}.txt`, name])));
  // A single slot makes the order of fetches visible. It is set before the manager is built, which
  // creates its slots in the constructor.
  GConfig.LOADER_MAX = 1;
  GConfig.VER = "7";
  loader = new LoaderManager();
});

it("answers all requests of a URL from one fetch, oldest first, past a callback that throws", async () => {
  const answers: unknown[] = [];
  const note = ({ args, data }: { args: unknown; data?: unknown }) => answers.push([args, data]);
  loader.load("a.txt", note, undefined, LoaderConst.PRIORITY_DEFAULT, "first");
  // The parse error is thrown inside the callback, and must not keep "last" from its answer.
  loader.load("a.txt", () => JSON.parse("{"));
  loader.load("a.txt", note, undefined, LoaderConst.PRIORITY_DEFAULT, "last");
  await server.settle();
  expect(server.requests).toHaveLength(1);
  expect(answers).toEqual([
    ["first", "a"],
    ["last", "a"],
  ]);
});

it("serves urgent requests newest first, and fetches nothing for a withdrawn one", async () => {
  let order = "";
  const note = ({ data }: { data?: unknown }) => {
    order += data;
  };
  for (const url of ["a.txt", "b.txt", "e.txt"]) loader.load(url, note);
  for (const url of ["c.txt", "d.txt"]) loader.load(url, note, undefined, LoaderConst.PRIORITY_HIGHT);
  loader.clearLoad("e.txt", note);
  await server.settle();
  // "a.txt" takes the only slot at once. "c.txt" and then "d.txt" go to the front of the queue,
  // ahead of "b.txt", which gives a, d, c, b; without "e.txt" four fetches remain.
  expect([order, server.requests.length]).toEqual(["adcb", 4]);
});

it("gives up on a slow fetch, ignores its late answer, and remembers only the failures of unlisted files", async () => {
  const complete = vi.fn();
  server.hold();
  loader.load("a.txt", ({ data }) => complete(data));
  await server.settle();
  ticker.step(GConfig.LOADER_TIMEOUT_TIME + 100);
  // Moving the clock ends nothing by itself, as a slot compares times only on a heartbeat.
  DispatcherManager.dispatch(QVEvent.HEARTBEAT);
  await server.release();
  expect(complete.mock.calls).toEqual([[undefined]]);

  // "a.txt" is listed, so its timeout was not remembered and it is fetched again. The second
  // request for the unlisted URL is answered with undefined inside `load`, without a fetch.
  for (const url of ["a.txt", "//host/gone.txt", "//host/gone.txt"]) {
    loader.load(url, ({ data }) => complete(data));
    await server.settle();
  }
  expect(complete.mock.calls.flat()).toEqual([undefined, "a", undefined, undefined]);
  expect(server.requests.filter((url) => url.includes("gone"))).toHaveLength(1);
});

// The version joins with "?", or with "&" where the URL already has a query.
it.each([
  ["//host/a.png", true, "//host/a.png?v=7"],
  ["//host/a.png?size=2", true, "//host/a.png?size=2&v=7"],
  ["//host/a.png", false, "//host/a.png"],
])("fetches %s (versioned: %s) as %s", async (url, ver, fetched) => {
  loader.load(url, () => {}, undefined, LoaderConst.PRIORITY_DEFAULT, undefined, "text", ver);
  await server.settle();
  expect(server.requests).toEqual([fetched]);
});

// Case does not matter, a dot inside the query is not taken for the ending, and a name without an
// ending counts as "bin".
it.each([
  ["a.PNG", "image"],
  ["a.json?at=1.5", "json"],
  ["a.fnt", "bitmapFont"],
  ["a.bin", "bin"],
  ["plain", "bin"],
])("takes %s for %s", (url, type) => {
  expect(UrlUtil.getTypeByUrl(url)).toBe(type);
});
