/*
 * Runs the icon, strip and picture caches against a fake file server, and checks what is
 * requested, when it is freed and how failures are retried. Time moves only when a test steps the
 * ticker, and `server.settle` then lets the loads finish. The caches are shared instances that
 * outlive a test, so the tests give back what they took where later ones use the same files.
 */
import { serveFiles } from "@tests/support/serveFiles";
import { beforeEach, expect, it, vi } from "vitest";
import { Image, resources, type Texture, ticker } from "@/engine";
import { GApp } from "../../GApp";
import { GConfig } from "../../GConfig";
import { EnterFrameManager } from "../../time/EnterFrameManager";
import { BitmapIcon } from "../BitmapIcon";
import { ImageIcon } from "../ImageIcon";
import { EffectUICache } from "./EffectUICache";
import { IconCache } from "./IconCache";
import { ImageIconCache } from "./ImageIconCache";

GApp.enterFrameMgr = new EnterFrameManager();
GConfig.UI_EFFECT_DICT = { glow: 6 };
let server: ReturnType<typeof serveFiles>;

beforeEach(() => {
  // Pictures show at half their file size: "b.png" is 40 wide and gives an icon of 20. The strip
  // gives 1200 / 6 = 200 per frame, shown as 100.
  const files = { "a.png": "20x20", "b.png": "40x40", "bg.png": "80x80", "uieffect/glow.png": "1200x100" };
  server = serveFiles(resources, files, { named: ["bg.png"] });
});

/**
 * The step runs the work that `IconCache` deferred, and only then are there requests to settle.
 */
function nextFrame(): Promise<void> {
  ticker.step();
  return server.settle();
}

const iconOf = (source: string) => new BitmapIcon().set({ source });

/**
 * Gives a strip the `width` and `dispose` of a display object, so that the retry test can treat
 * all its rows alike. Empty frames leave the width at 0.
 */
function stripOf(name: string) {
  const user = { width: 0, dispose: () => EffectUICache.instance.delCache(name) };
  EffectUICache.instance.getEffectSheet(name, ([frame]) => {
    user.width = frame?.width ?? 0;
  });
  return user;
}

it("loads only the icon that is still wanted a frame later", async () => {
  const icon = iconOf("a.png").set({ source: "b.png" });
  await nextFrame();
  expect([server.requests, icon.width]).toEqual([["/res/b.png?v=hash"], 20]);
  icon.dispose();
});

it("frees an icon in the first clean-up after its last holder has gone", async () => {
  const holders = [iconOf("a.png"), iconOf("a.png")];
  await nextFrame();
  const isKept: boolean[] = [];
  for (const holder of holders) {
    holder.dispose();
    IconCache.instance.gc();
    await nextFrame();
    isKept.push(resources.getTexture("a.png") !== undefined);
  }
  expect(isKept).toEqual([true, false]);

  const again = iconOf("a.png");
  await nextFrame();
  // Two requests in all: one shared by both first holders, and one after the icon was freed.
  expect([server.requests.length, again.width]).toEqual([2, 10]);
});

it("keeps an icon in a routine clean-up if somebody has shown it since the one before", async () => {
  const isKeptAfter = async (isRoutine: boolean) => {
    IconCache.instance.gc(isRoutine);
    await nextFrame();
    return resources.getTexture("b.png") !== undefined;
  };
  const showBriefly = async () => {
    const icon = iconOf("b.png");
    await nextFrame();
    icon.dispose();
  };
  await showBriefly();
  // The first routine pass spares the icon because its last user left since the pass before; the
  // second finds no use in between and frees it.
  expect([await isKeptAfter(true), await isKeptAfter(true)]).toEqual([true, false]);
  await showBriefly();
  expect(await isKeptAfter(false)).toBe(false);
});

it("cuts a strip into its frames and frees it with its last user", async () => {
  const onFrames = vi.fn<(frames: readonly Texture[]) => void>();
  EffectUICache.instance.getEffectSheet("glow", onFrames);
  await server.settle();
  expect(onFrames.mock.lastCall?.[0].map((frame) => frame.width)).toEqual(Array(6).fill(100));
  EffectUICache.instance.delCache("glow");
  expect(resources.getTexture("uieffect/glow.png")).toBeUndefined();
});

it("answers for a missing strip, so that its effect can end", async () => {
  const onFrames = vi.fn();
  EffectUICache.instance.getEffectSheet("gone", onFrames);
  await server.settle();
  expect(onFrames.mock.calls).toEqual([[[], "gone"]]);
});

it("frees named pictures that nobody shows, at most once in five minutes", async () => {
  const image = new ImageIcon("bg_png");
  await server.settle();
  ImageIconCache.instance.gc();
  expect(image.width).toBe(40);
  image.dispose();
  // Falls within the interval that the first `gc` started, so it does nothing although the picture
  // is now unused.
  ImageIconCache.instance.gc();
  expect(resources.getTexture("bg_png")).toBeDefined();
  ticker.step(300_100);
  ImageIconCache.instance.gc();
  expect(resources.getTexture("bg_png")).toBeUndefined();
});

// Each row gives a label, the file that fails, a way to show it and the width expected once it
// loads.
it.each([
  ["an icon", "b.png", () => iconOf("b.png"), 20],
  ["a large picture", "bg.png", () => new ImageIcon("bg_png"), 40],
  ["an image", "bg.png", () => new Image("bg_png"), 40],
  ["an effect", "uieffect/glow.png", () => stripOf("glow"), 100],
])("asks ever more rarely for %s that fails, until it comes or nobody shows it", async (_, file, show, width) => {
  async function fetchesIn(seconds: number): Promise<number> {
    server.requests.length = 0;
    // Steps by single seconds, because the next retry is scheduled only after the previous one has
    // failed and settled.
    for (let second = 0; second < seconds; second++) {
      ticker.step(1000);
      await server.settle();
    }
    return server.requests.length;
  }
  IconCache.instance.gc();
  await nextFrame();
  server.failing.add(file);
  const abandoned = show();
  await nextFrame();
  // The first load was made before the count was reset, so these three are retries.
  expect(await fetchesIn(25)).toBe(3);
  abandoned.dispose();
  expect(await fetchesIn(60)).toBe(0);

  const shown = show();
  await nextFrame();
  server.failing.clear();
  // One retry succeeds and ends the series, so the rest of the minute brings no more requests.
  expect([await fetchesIn(60), shown.width]).toEqual([1, width]);
  shown.dispose();
  // Two rows share "bg.png", so it is released here for the next row to load it anew.
  ImageIconCache.instance.destoryRes(`/res/${file}`);
});
