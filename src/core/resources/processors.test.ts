/*
 * Checks the resource processors, the URL table of native shells and the error path of theme
 * loading. The processor tests register on a `ResourceManager` of their own, so the shared
 * `resources` keeps its processors; the theme test serves its files through the shared one.
 */
import { serveFiles } from "@tests/support/serveFiles";
import { expect, it, vi } from "vitest";
import { type ResourceItem, ResourceManager, resources, Texture } from "@/engine";
import { PNGKTXProcessor } from "./compressed/PNGKTXProcessor";
import { ProcessorType } from "./compressed/ProcessorType";
import { SheetWithETCProcessor } from "./compressed/SheetWithETCProcessor";
import { NativeUrlController } from "./NativeUrlController";
import { ThemeAdapter } from "./ThemeAdapter";
import { VyrJsonProcessor } from "./VyrJsonProcessor";

it("takes the ETC1 files of icons, and of the sheets that have them", async () => {
  const manager = new ResourceManager();
  // The second dot shows that the name is cut at the first one: "ui.x.png" leads to "ui.ktx".
  const sheet = { file: "ui.x.png", frames: {} };
  const files = { "etc.json": { ...sheet, etc: true }, "plain.json": sheet, "ui.x.png": "8x8", "a.ktx": "" };
  const server = serveFiles(manager, files);
  const loaded: unknown[] = [];
  manager.registerProcessor("sheet", new SheetWithETCProcessor(".ktx", ProcessorType.ETC1_KTX));
  manager.registerProcessor(ProcessorType.KTX_PNG, new PNGKTXProcessor());
  // Takes the place of real decoding and records the URLs. Sheets and icons both end here, because
  // the icon processor passes its item on under this same type.
  manager.registerProcessor(ProcessorType.ETC1_KTX, {
    async onLoadStart(_host, item: ResourceItem) {
      loaded.push(item.url, item.etc1_alpha_url);
      return Texture.blank(4, 4);
    },
  });

  await manager.load("etc.json", "sheet");
  await manager.load("plain.json", "sheet");
  await manager.load("a.ktx", ProcessorType.KTX_PNG);
  expect(loaded).toEqual(["/res/ui.ktx", "/res/ui_alpha.ktx", "/res/a.ktx", "/res/a_alpha.ktx"]);
  // Both sheets name "ui.x.png", but only "plain.json" may fetch it; the one with `etc` set takes
  // the compressed pair instead.
  expect(server.requests.filter((url) => url.includes(".png"))).toHaveLength(1);
});

it("turns quote marks into quotes, and fails on text that does not parse", async () => {
  const manager = new ResourceManager();
  // Each "/-q-/" stands for one quote mark, so the first file reads as {"a":1} once they are
  // replaced.
  serveFiles(manager, { "marked.json": "{/-q-/a/-q-/:1}", "broken.json": "{" });
  manager.registerProcessor("json", new VyrJsonProcessor(true));
  expect(await manager.load("marked.json")).toEqual({ a: 1 });
  await expect(manager.load("broken.json")).rejects.toThrow();
});

it("maps only the paths of a native shell's table, keeping the query", () => {
  NativeUrlController.versionInfo = { "ui/a.png": "9f.png" };
  const controller = Object.assign(new NativeUrlController(), { resRoot: "res/" });
  // The backslash counts as a slash in the lookup, so the path matches the key "ui/a.png"; the
  // root and the query are then kept around the stored name.
  expect(controller.getVirtualUrl("res/ui\\a.png?v=3")).toBe("res/9f.png?v=3");
  expect(controller.getVirtualUrl("res/ui/b.png")).toBe("res/ui/b.png");
});

it("tells of a theme that fails to load", async () => {
  // The group names a file that the empty table does not hold, so loading it fails and only
  // `onError` may be called.
  const server = serveFiles(resources, {}, { groups: { theme: ["gone_json"] } });
  const [onSuccess, onError] = [vi.fn(), vi.fn()];
  new ThemeAdapter().getTheme("theme", onSuccess, onError);
  await server.settle();
  expect([onSuccess.mock.calls.length, onError.mock.calls.length]).toEqual([0, 1]);
});
