/*
 * Runs a `ResourceManager` against the few files that `serveFiles` answers for, and checks which
 * URLs are requested, which textures come back and what stays loaded after a release. A new
 * manager and server precede each test, so caches, holds and recorded requests start empty. The
 * later tests set the ways of keeping a resource against one another: being shown by a bitmap and
 * being listed by a held group.
 */
import { serveFiles } from "@tests/support/serveFiles";
import { beforeEach, describe, expect, it } from "vitest";
import { Bitmap } from "../display/Bitmap";
import type { SheetData } from "./formats";
import { missingAssets } from "./missingAssets";
import { ResourceManager } from "./ResourceManager";

/**
 * Numbers are image pixels, two to a design pixel: `ok_png` measures 40 / 2 by 30 / 2, from its
 * untrimmed size rather than its 20 by 20 cut.
 */
const sheet: SheetData = {
  file: "ui.png",
  resolution: 2,
  frames: {
    ok_png: { x: 0, y: 0, w: 20, h: 20, offX: 4, offY: 4, sourceW: 40, sourceH: 30 },
    panel_png: { x: 20, y: 0, w: 40, h: 40, scale9grid: "10,10,20,20" },
  },
};
const FILES = { "sheets/ui.json": sheet, "sheets/ui.png": "64x64", "data/a.json": { a: 1 }, "icons/1.png": "96x48" };

let resources: ResourceManager;
let server: ReturnType<typeof serveFiles>;

beforeEach(() => {
  resources = new ResourceManager();
  server = serveFiles(resources, FILES, {
    sheets: { "sheets/ui.json": ["ok_png", "panel_png"] },
    named: ["data/a.json"],
    groups: { bag: ["ui_json", "a_json"], shop: ["a_json"] },
  });
  // The list is shared by the whole module, so one test's reports would otherwise turn up in
  // another's exact comparison.
  missingAssets.clear();
});

describe("sources", () => {
  it.each([
    ["a_json", true],
    ["ok_png", true],
    ["ui_json.ok_png", true],
    ["ui_json.gone_png", false],
    ["icons/1.png", true],
    ["/res/icons/1.png?v=old", true],
    ["/res/icons/2.png", false],
  ])("knows whether %s exists", (source, exists) => {
    expect(resources.has(source)).toBe(exists);
  });

  it("loads a sheet once for its frames, which measure in design pixels", async () => {
    const [ok, panel] = await Promise.all([
      resources.loadTexture("ok_png"),
      resources.loadTexture("ui_json.panel_png"),
    ]);
    expect(server.requests).toEqual(["/res/sheets/ui.json?v=hash", "/res/sheets/ui.png?v=hash"]);
    expect([ok.width, ok.height]).toEqual([20, 15]);
    expect(panel.scale9Grid).toMatchObject({ x: 5, y: 5, width: 10, height: 10 });
    expect(resources.getTexture("ui_json.ok_png")).toBe(ok);
  });

  it("takes a picture's version and resolution from the manifest", async () => {
    const icon = await resources.loadTexture("/res/icons/1.png?v=old");
    expect(server.requests).toEqual(["/res/icons/1.png?v=hash"]);
    expect([icon.width, icon.height]).toEqual([48, 24]);
    expect(resources.getTexture("icons/1.png")).toBe(icon);
  });

  it.each(["gone_png", "ui_json.gone_png", "icons/2.png", "/res/icons/2.png"])(
    "reports %s and stands in for it",
    async (source) => {
      expect((await resources.loadTexture(source)).width).toBeGreaterThan(0);
      expect(missingAssets.list()).toEqual([{ kind: "picture", name: source }]);
      expect(server.requests.join()).not.toContain("2.png");
    },
  );
});

describe("groups", () => {
  it("completes an empty group", async () => {
    // `groups` has no such name, which counts as a group without members: nothing to wait for, and
    // `every` holds on an empty list.
    await resources.loadGroup("no art");
    expect(resources.isGroupLoaded("no art")).toBe(true);
  });

  it("fails when a member fails, and then loads only what is lacking", async () => {
    server.failing.add("data/a.json");
    await expect(resources.loadGroup("bag")).rejects.toThrow(/a\.json/);
    expect([resources.isGroupLoaded("bag"), resources.inFlight]).toEqual([false, 0]);

    server.failing.clear();
    server.requests.length = 0;
    const progress: number[] = [];
    await resources.loadGroup("bag", (loaded, total) => progress.push(loaded / total));
    // The sheet kept its store entry while the failed JSON was forgotten, so one request is
    // enough. Progress still counts both members: 1 / 2, then 2 / 2.
    expect(server.requests).toEqual(["/res/data/a.json?v=hash"]);
    expect(progress).toEqual([0.5, 1]);
    expect(resources.getJson("a_json")).toEqual({ a: 1 });
  });

  it("keeps to the parallel limit", async () => {
    resources.parallelLimit = 1;
    server.hold();
    const load = resources.loadGroup("bag");
    await server.settle();
    // `inFlight` counts the two members, queued or not. The sheet's own text and image go through
    // `process`, which adds nothing to it.
    expect([server.requests.length, resources.inFlight]).toEqual([1, 2]);
    await server.release();
    await load;
  });

  it("holds a group whose members came with another", async () => {
    expect(resources.holdGroup("shop")).toBe(false);
    await resources.loadGroup("bag");
    // The name enters `heldGroups` before `holdGroup` returns, so the release that follows already
    // spares `a_json`.
    expect(resources.holdGroup("shop")).toBe(true);
    resources.releaseGroup("bag");
    expect([resources.get("ok_png"), resources.get("a_json")]).toEqual([undefined, { a: 1 }]);
  });

  it("releases neither what is shown nor what another group holds", async () => {
    await Promise.all([resources.loadGroup("bag"), resources.loadGroup("shop")]);
    const bitmap = new Bitmap(resources.getTexture("ok_png"));
    resources.releaseGroup("bag");
    // `a_json` stays because `shop` lists it; the sheet is retired but stays while its image is
    // shown.
    expect(resources.isGroupLoaded("bag")).toBe(true);

    bitmap.dispose();
    // `shop` does not list the sheet, yet releasing `a_json` sweeps every store, and the retired
    // sheet, no longer shown, goes too.
    resources.releaseGroup("shop");
    expect([resources.get("ok_png"), resources.get("a_json")]).toEqual([undefined, undefined]);
  });
});

it("releases the pictures that were loaded on demand once nothing shows them and no group holds them", async () => {
  const sources = ["icons/1.png", "ok_png"];
  const [icon] = await Promise.all(sources.map((source) => resources.loadTexture(source)));
  const leftOver = () => {
    resources.releaseUnshown();
    return sources.filter((source) => resources.getTexture(source));
  };
  const bitmap = new Bitmap(icon);
  await resources.loadGroup("bag");
  // The bitmap keeps the icon, and `bag` keeps the sheet behind `ok_png`, which nothing shows.
  expect(leftOver()).toEqual(sources);
  bitmap.dispose();
  expect(leftOver()).toEqual(["ok_png"]);
});
