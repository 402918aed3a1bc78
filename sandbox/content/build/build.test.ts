/*
 * Builds tiny contents into a temporary folder and checks the files that come out. Most tests hand
 * one content per module to `build`, which summarises each, reads it back, plans them together and
 * writes the plan; `json`, `bytes` and `pixel` then look into the results. Output and cache lie
 * side by side in a folder that is new for each test, so a second build within a test meets what
 * the first one left. Later tests go past `build` and drive `FileMaker`, `ModuleSummaries`,
 * `RecipeCache` or `withLock` directly.
 */
import { mkdtemp, readFile, rm, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { setTimeout as sleep } from "node:timers/promises";
import sharp from "sharp";
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from "vitest";
import { addSecondWave, installGameData } from "@/core/config/GameData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type Manifest, type SheetData, stampOf } from "@/engine/resources/formats";
import { atOnce } from "@/engine/time/inSlices";
import { atResolution, nineSlice, picture } from "../art/picture";
import { pictureFaults } from "../art/pictureFaults";
import { rect } from "../art/svg";
import type { CodeTexts } from "./characters";
import type { Content } from "./defineContent";
import { FileMaker } from "./FileMaker";
import { listFiles } from "./files";
import { ModuleSummaries } from "./ModuleSummaries";
import { readBack, summarise } from "./PlannedContent";
import { planContent } from "./planContent";
import { quickPictures } from "./quickPictures";
import { RecipeCache } from "./RecipeCache";
import { toResource, toRow, toText } from "./references";
import { withLock } from "./withLock";
import { writePlan } from "./writePlan";

const RED = [255, 0, 0, 255];
const BLUE = [0, 0, 255, 255];
/**
 * The side is in drawing units. Sheets and strips come out at two pixels to a unit here, so the
 * default square of 8 fills 16 by 16 pixels.
 */
const square = (fill: number, side = 8) => picture(side, side, () => rect(0, 0, side, side, { fill }));
const [red, blue] = [square(0xff0000), square(0x0000ff)];

let folder: string;
beforeEach(async () => {
  folder = await mkdtemp(join(tmpdir(), "content-"));
});
afterEach(() => rm(folder, { recursive: true }));

/**
 * Each call gives a new object on the same folder. What one has stored another finds on disk, but
 * they share nothing in memory.
 */
const cache = () => new RecipeCache(join(folder, "cache"), "");
/** The first module belongs to the first wave, the next to the second, and the last to the login screens. */
const FILES = ["sandbox/content/core/a.ts", "b.ts", "sandbox/content/login/c.ts"];
/**
 * Stands for every module while its drawings are hashed. The module names that merging reports
 * come from `FILES` instead, by position.
 */
const MODULE = { file: "a.ts", hash: "" };
/**
 * The round trip through JSON is deliberate: planning sees what a summary holds, and `readBack`
 * takes the drawings and the `references` functions from the original content. The position of a
 * content decides its wave, so a test that needs the second wave passes an empty object first.
 */
const plan = async (contents: Content[], codeTexts?: CodeTexts) => {
  const planned = contents.map((content) => readBack(summarise(content, MODULE), async () => content));
  const sources = (await Promise.all(planned)).map((content, index) => ({ file: FILES[index] ?? "", content }));
  return planContent(sources, cache(), codeTexts);
};
const build = async (...contents: Content[]) => writePlan(await plan(contents), join(folder, "out"));
const bytes = (path: string) => readFile(join(folder, "out", path));
const json = async <T>(path: string): Promise<T> => JSON.parse(String(await bytes(path)));

/**
 * An alpha channel is added where the format has none, so that a pixel of a JPEG can also equal
 * the four values of `RED` or `BLUE`.
 */
async function pixel(path: string, left: number, top: number): Promise<number[]> {
  const image = sharp(await bytes(path)).extract({ left, top, width: 1, height: 1 });
  // To the nearest extreme, as some formats are lossy.
  return [...(await image.ensureAlpha().raw().toBuffer())].map((value) => (value > 127 ? 255 : 0));
}

describe("merging", () => {
  // Group 8 must vanish from the login manifest because it also needs `b_png`, which another
  // module brings. Group 7 needs `c_png` alone and stays.
  it("lists the login screens' files apart, with the groups that need no others", async () => {
    const login = {
      loginTexts: { a: "甲" },
      images: { "c.png": blue },
      groups: { 7: ["c_png"], 8: ["b_png", "c_png"] },
    };
    await build({ texts: { b: "乙" } }, { images: { "b.png": red } }, login);
    const { files, named, groups } = await json<Manifest>("login_manifest.json");
    // The manifest nests its files by folder, while `named` is a flat list. Joining folder and
    // name must give the same paths in the same order.
    expect(Object.entries(files).flatMap(([folder, names]) => Object.keys(names).map((name) => folder + name))).toEqual(
      named,
    );
    expect(named).toEqual(["data/login_language.json", "ui/c.png"]);
    expect(groups).toEqual({ 7: ["c_png"], login: ["login_language_json"] });
  });

  it("leaves the pictures of screens out of the first fight's list, but none that a fight could ask for", async () => {
    const icon = (folder: string) => ({ [`icons/${folder}/1.png`]: red });
    await build({}, { files: { ...icon("goods"), ...icon("banner") }, images: { "b.png": red } });
    const listed = Object.keys((await json<Manifest>("fight_manifest.json")).files);
    expect(listed).toContain("icons/goods/");
    expect(listed).not.toContain("icons/banner/");
    expect(listed).not.toContain("ui/");
  });

  // Of what the second module gives, only the table rows and the plain texts wait for the second
  // wave. Its login text, configuration, static data and JSON must be there from the start, merged
  // with those of the first module.
  it("joins what several features add to one table, resource or group, wave by wave", async () => {
    await build(
      { texts: { a: "甲" }, tables: { previewtemp: { 1: "x" } }, json: { plot: { scenes: { 1: [1] } } } },
      {
        loginTexts: { b: "乙" },
        texts: { c: "丙" },
        tables: { previewtemp: { 2: "y" } },
        config: { LIMIT: 3 },
        staticData: { BANSHU: true },
        json: { plot: { scenes: { 2: [2] } } },
        groups: { 7: ["plot_json"] },
      },
    );
    expect(await json("data/config_data.json")).toEqual({
      tables: { previewtemp: { 1: "x" } },
      config: { LIMIT: 3 },
      StaticData: { BANSHU: true },
    });
    expect(await json("data/plot.json")).toEqual({ scenes: { 1: [1], 2: [2] } });
    expect(await json("data/language.json")).toEqual({ a: "甲", b: "乙" });
    // The file holds one JSON value to a line, so it is parsed line by line and not as a whole.
    const secondWave = String(await bytes("data/second_wave.txt")).split("\n");
    expect(secondWave.map((line) => JSON.parse(line))).toEqual([
      { tables: { previewtemp: { 2: "y" } } },
      { texts: { c: "丙" } },
    ]);
    expect((await json<Manifest>("manifest.json")).groups).toEqual({
      7: ["plot_json"],
      login: ["login_language_json"],
      data: ["language_json", "config_data_json"],
      secondWave: ["second_wave_txt"],
    });
  });

  // The row is fetched once, before the second wave, and never again. The last check therefore
  // holds only if the description is written into that same object; a replaced row would leave
  // holders of the old one with an empty text.
  it("describes goods only with the second wave, in the very rows that the first has brought", async () => {
    const sword = { tid: 1, name: "剑", qua: 4, nbtype: 1, icon: 1, desc: "锋利无比" };
    await build({}, { tables: { goodstemp: { 1: sword } } });
    installGameData(await json("data/config_data.json"));
    const row = TemplateManager.getGoodsTempsById(1);
    expect(row).toEqual({ ...sword, desc: "" });
    atOnce(addSecondWave(String(await bytes("data/second_wave.txt"))));
    expect(row).toEqual(sword);
  });

  // The same content is built as first and second module, so every key in it is given twice.
  // Several values are empty on purpose: a key counts as taken even if its value is an empty
  // string or list.
  it.each<[string, Content]>([
    ['text "a"', { texts: { a: "" } }],
    ['previewtemp row "1"', { tables: { previewtemp: { 1: "" } } }],
    ['configuration value "A"', { config: { A: 1 } }],
    ["config_data.StaticData.BANSHU", { staticData: { BANSHU: true } }],
    ["plot.scenes.1", { json: { plot: { scenes: { 1: [] } } } }],
    ['frame of sheet core "dot_png"', { sheets: { core: { frames: { dot: red } } } }],
    ['file "a.png"', { files: { "a.png": red } }],
  ])("refuses a second %s, naming both places", async (what, content) => {
    await expect(build(content, content)).rejects.toThrow(`b.ts: ${what} is already defined in ${FILES[0]}`);
  });

  // The first module declares the references, yet the faults must name `b.ts`, where the bad row
  // stands. The row with an empty value names nothing and raises no fault, and the other one
  // resolves as row, resource and text alike. Comparing the `message` property demands the whole
  // text, where `toThrow` would accept a part of it.
  it("reports every dangling reference with the module of its row", async () => {
    const owner: Content = {
      references: { previewtemp: (row) => [toRow("previewtemp", row), toResource(row), toText(row)] },
      tables: { previewtemp: { empty: "", "core_json.dot_png": "core_json.dot_png" } },
      texts: { "core_json.dot_png": "" },
      sheets: { core: { frames: { dot: red } } },
    };
    const failure = build(owner, { tables: { previewtemp: { 5: "lost" } }, groups: { main: ["gone_json"] } });
    await expect(failure).rejects.toHaveProperty(
      "message",
      [
        'b.ts: previewtemp row "5" names the missing previewtemp row "lost"',
        'b.ts: previewtemp row "5" names the missing resource "lost"',
        'b.ts: previewtemp row "5" names the missing text "lost"',
        'b.ts: group "main" names the missing resource "gone_json"',
      ].join("\n"),
    );
  });
});

describe("pictures", () => {
  // At two pixels to a unit, the rectangle at 5, 6 of size 4 by 3 becomes a frame of 8 by 6 with
  // offsets 10 and 12, out of a source of 40 by 40. The insets 4 and 6 give a grid that starts at
  // 12, 8 and leaves 40 - 24 = 16 by 40 - 16 = 24 for the middle.
  it("packs frames trimmed, but keeps nine-slice frames whole", async () => {
    const inset = picture(20, 20, () => rect(5, 6, 4, 3, { fill: 0xff0000 }));
    const panel = nineSlice(
      picture(20, 20, () => rect(2, 2, 16, 16, { fill: 0x0000ff })),
      4,
      6,
    );
    await build({ sheets: { ui: { frames: { inset } } } }, { sheets: { ui: { group: 7, frames: { panel } } } });

    const { frames, file } = await json<SheetData>("sheets/ui.json");
    const { inset_png: trimmed = { x: 0, y: 0 }, panel_png: whole = { x: 0, y: 0 } } = frames;
    expect(trimmed).toMatchObject({ w: 8, h: 6, offX: 10, offY: 12, sourceW: 40, sourceH: 40 });
    expect(whole).toMatchObject({ w: 40, h: 40, scale9grid: "12,8,16,24" });
    expect(await pixel(`sheets/${file}`, trimmed.x, trimmed.y)).toEqual(RED);
    // The panel's empty margin of 2 units is kept, so its blue begins 4 pixels inside the frame.
    expect(await pixel(`sheets/${file}`, whole.x + 4, whole.y + 4)).toEqual(BLUE);
    expect((await json<Manifest>("manifest.json")).groups[7]).toEqual(["ui_json"]);
  });

  // The table row still says `ui_json.blue_png`, although that frame now lies in `ui_later`. The
  // build would reject the row if the old name no longer led to the frame.
  it("keeps what the second wave adds to the first fight's sheet in a file of its own, under the old name", async () => {
    await build(
      { sheets: { ui: { group: "main", frames: { red } } } },
      {
        sheets: { ui: { frames: { blue } } },
        tables: { previewtemp: { 1: "ui_json.blue_png" } },
        references: { previewtemp: (row) => [toResource(row)] },
      },
    );
    const { sheets, groups } = await json<Manifest>("manifest.json");
    expect(sheets).toEqual({ "sheets/ui.json": ["red_png"], "sheets/ui_later.json": ["blue_png"] });
    expect(groups).toMatchObject({ main: expect.arrayContaining(["ui_json"]) });
    expect(groups.secondWave).toContain("ui_later_json");
  });

  // The first strip picture ends at pixel 15 and the second begins at 16. On the map, the blue
  // starts at 512, 256, which with tiles of 256 units is column 2 of row 1, counted from 0; hence
  // the name `1_2`.
  it("lays strips left to right and names map tiles by row, then column", async () => {
    const ground = picture(600, 300, () => [square(0xff0000, 600).body, rect(512, 256, 88, 44, { fill: 0x0000ff })]);
    await build({ strips: { blink: [red, blue] }, maps: { 9: ground } });
    expect([await pixel("uieffect/blink.png", 15, 0), await pixel("uieffect/blink.png", 16, 0)]).toEqual([RED, BLUE]);
    expect(await pixel("map/9/1_2.jpg", 255, 255)).toEqual(BLUE);
    expect(await pixel("map_pc/9/1_1.jpg", 200, 20)).toEqual(RED);
  });

  it("draws for tests only an animation's first frame, but all that might not fit into a texture", async () => {
    quickPictures.areWanted = true;
    // The flag is shared by the whole test file. Resetting it here works even when an expectation
    // below fails.
    onTestFinished(() => {
      quickPictures.areWanted = false;
    });
    await build({ animations: { blink: { frames: [red, blue], resolution: 2 } } });
    const { frames } = await json<SheetData>("blink.json");
    expect(frames[1]).toEqual(frames[0]);
    expect(await pixel("blink.webp", 6, 6)).toEqual(RED);

    // This frame is not the first, so quick drawing would pass it over. It still fails, because
    // `summarise` reads the body of every picture to hash it.
    const faulty = picture(4, 4, () => {
      throw new Error("No such icon");
    });
    await expect(build({ animations: { blink: { frames: [red, faulty] } } })).rejects.toThrow("No such icon");
    // The bracket at index 2 opens no element, so the message quotes the body from there on: `<
    // 2`.
    const torn = picture(4, 4, "1 < 2");
    await expect(build({ animations: { blink: { frames: [red, torn] } } })).rejects.toThrow("No SVG: < 2");

    // The black square fills each frame to its edges, so trimming cannot make the pictures small
    // enough to fit.
    const large = [red, blue].map(({ body }) => picture(3000, 3000, () => [square(0, 3000).body, body]));
    await expect(build({ animations: { large: { frames: large } } })).rejects.toThrow("split it");
  });

  // Six pixels are no multiple of the four that an ETC1 block measures, so both sides grow to 8.
  // In a KTX header, offset 28 holds the internal format, and 36 and 40 hold width and height.
  it("writes ETC1 in whole blocks, with the alpha beside it", async () => {
    await build({ files: { "icons/a.ktx": atResolution(square(0xff0000, 6), 1) } });
    const ETC1_RGB8 = 0x8d64;
    for (const file of [await bytes("icons/a.ktx"), await bytes("icons/a_alpha.ktx")]) {
      expect([28, 36, 40].map((offset) => file.readUInt32LE(offset))).toEqual([ETC1_RGB8, 8, 8]);
    }
  });
});

describe("fonts", () => {
  // Only plans are made here, and the versions in their manifests compared. The first case
  // reorders characters and adds one that the login texts already have, which changes no font:
  // what counts is the set of characters, not the texts.
  it("cuts the first screen's part to the login texts alone, and the first fight's to the first wave", async () => {
    const fonts = async (content: Content, main: string[] = [], later: Content = {}) =>
      (await plan([content, later], { login: [], main, later: [] })).manifest().files["fonts/"] ?? {};
    const before = await fonts({ loginTexts: { a: "登录" }, texts: { b: "背包" } });
    // Lists the fonts that are new or have another version than `before`. One that had disappeared
    // would not show up.
    const changedBy = async (...content: Parameters<typeof fonts>) => {
      const after = await fonts(...content);
      return Object.keys(after).filter((key) => after[key] !== before[key]);
    };
    const mainParts = ["regular_map.woff2", "bold_map.woff2", "serif_screens.woff2"];

    expect(await changedBy({ loginTexts: { a: "登录" }, texts: { b: "包背", c: "登" } })).toEqual([]);
    expect(await changedBy({ loginTexts: { a: "登录" }, texts: { b: "背包" } }, ["刀"])).toEqual(mainParts);
    expect(await changedBy({ loginTexts: { a: "登录" }, json: { story: ["刀"] } })).toEqual([
      "regular_map.woff2",
      "bold_secondWave.woff2",
      "serif_screens.woff2",
    ]);
    expect(await changedBy({ loginTexts: { a: "登录" }, texts: { b: "背包" } }, [], { texts: { c: "刀" } })).toEqual([
      "regular_secondWave.woff2",
      "bold_secondWave.woff2",
      "serif_screens.woff2",
    ]);
  });
});

describe("rebuilding", () => {
  it("writes only what changed or went missing, and removes what is no longer wanted", async () => {
    await build({ files: { "a.png": red, "b.png": red, "c.png": red, "d.png": red } });
    const before = (await json<Manifest>("manifest.json")).files[""];
    await rm(join(folder, "out/c.png"));

    // The two are `b.png`, whose picture changed, and `c.png`, which was deleted by hand. The
    // manifest changes as well but is not in the count.
    expect(await build({ files: { "a.png": red, "b.png": blue, "c.png": red } })).toBe(2);
    const after = (await json<Manifest>("manifest.json")).files[""];
    expect(after?.["a.png"]).toBe(before?.["a.png"]);
    expect(after?.["b.png"]).not.toBe(before?.["b.png"]);
    expect(listFiles(join(folder, "out")).filter((path) => path.endsWith(".png"))).toEqual(["a.png", "b.png", "c.png"]);
  });

  // The first picture stays the same in both builds, so its new stamp can only come from its
  // neighbour in the folder.
  it("gives the files of a figure one version, which changes with any of them", async () => {
    const stamps = async (body: typeof red) => {
      await build({ files: { "avatar/1/a.png": red, "avatar/1/b.png": body } });
      const manifest = await json<Manifest>("manifest.json");
      return ["avatar/1/a.png", "avatar/1/b.png"].map((path) => stampOf(manifest, path));
    };
    const [before, after] = [await stamps(red), await stamps(blue)];
    expect(before[0]).toBe(before[1]);
    expect(after[0]).not.toBe(before[0]);
  });

  // An unclosed `<g>` gets past the check for stray brackets, which looks at single tags and not
  // at their nesting. The failure thus comes when files are made, not while planning, and even
  // then the good new `a.png` must not replace the old one.
  it("leaves the last build whole when a recipe cannot be drawn", async () => {
    await build({ files: { "a.png": red } });
    await expect(build({ files: { "a.png": blue, "b.png": picture(4, 4, () => "<g>") } })).rejects.toThrow(
      'a.ts: "b.png"',
    );
    expect(await pixel("a.png", 0, 0)).toEqual(RED);
  });

  it("lets no old file pass for a new one on demand, survives a picture that fails, and goes on where it was", async () => {
    await build({ files: { "a.png": red, "b.png": red, "c.png": red } });
    const content: Content = {
      texts: { a: "甲" },
      files: { "a.png": blue, "b.png": red, "d.png": picture(4, 4, () => "<g>") },
    };
    const open = async () => FileMaker.open(await plan([content]), join(folder, "out"));

    const maker = await open();
    const present = () => listFiles(join(folder, "out")).filter((path) => path.endsWith(".png"));
    // Opening alone removes `a.png`, which is out of date, and `c.png`, which nobody wants any
    // more. It keeps the unchanged `b.png` and has already written the texts.
    expect([present(), await json("data/language.json")]).toEqual([["b.png"], { a: "甲" }]);
    await maker.ask("a.png");
    expect(await pixel("a.png", 0, 0)).toEqual(BLUE);

    const remaining: number[] = [];
    const complaint = vi.spyOn(console, "error").mockReturnValue();
    // A second maker finds `a.png` and `b.png` in place, so only `d.png` is left and the total is
    // 1. Its failure is reported to the console and turns the result to false, but does not
    // reject.
    expect(await (await open()).makeRest(["a.png", "b.png", "d.png"], (_done, total) => remaining.push(total))).toBe(
      false,
    );
    expect(complaint).toHaveBeenCalledWith(expect.stringContaining(`${FILES[0]}: "d.png"`));
    expect([present(), remaining]).toEqual([["a.png", "b.png"], [1]]);
  });

  it("loads a module again only after a change, to draw its pictures, or to find its faults again", async () => {
    const loadModule = vi.fn(async () => ({ default: { files: { "a.png": red } } }));
    const load = async (hash: string) => {
      // A new `ModuleSummaries` each time means that only the cache on disk can save a load.
      const { default: content } = await new ModuleSummaries(new Map([["a.ts", hash]]), cache(), loadModule).load(
        "a.ts",
      );
      return content;
    };
    const loads = async (hash: string) => {
      loadModule.mockClear();
      await load(hash);
      return loadModule.mock.calls.length;
    };
    // The elements are awaited in order, which matters: the second "before" needs no load because
    // the first has left its summary.
    expect([await loads("before"), await loads("before"), await loads("after")]).toEqual([1, 0, 1]);
    expect(await (await load("after"))?.files?.["a.png"]?.drawing()).toEqual(red);

    // While faults are counted, a summary must not spare the next load, or the faults would go
    // unreported. The counter is shared, so it is set back for the tests that follow.
    pictureFaults.count = 1;
    expect([await loads("faulty"), await loads("faulty")]).toEqual([1, 1]);
    pictureFaults.count = 0;
  });

  it("plans a changed module for play without drawing, and makes the same files of it", async () => {
    const draw = vi.fn(() => red.body);
    // The left picture is used twice, as a file and as a frame. A sketch numbers pictures by place
    // and so gives it two versions, while a summary gives it one hash; the files must not differ
    // for that.
    const twins = { left: picture(8, 8, draw), right: atResolution(picture(8, 8, draw), 2) };
    const content: Content = { files: { "a.png": twins.left }, sheets: { ui: { frames: twins } } };
    const summaries = new ModuleSummaries(new Map([["a.ts", "new"]]), cache(), async () => ({ default: content }));
    const planFrom = async (load: typeof summaries.load) =>
      planContent([{ file: "a.ts", content: (await load("a.ts")).default ?? {} }], cache()).outputs.entries();
    const bytesOf = (outputs: Awaited<ReturnType<typeof planFrom>>) =>
      Promise.all(outputs.map(async ({ key, value }) => [key, await value.artifact.bytes()]));

    const sketched = await planFrom(summaries.loadSketch);
    // This has to come before any bytes are asked for and before the plan from `load`, since both
    // of them draw.
    expect(draw).not.toHaveBeenCalled();
    expect(await bytesOf(sketched)).toEqual(await bytesOf(await planFrom(summaries.load)));
  });

  it("makes a recipe once for all who share the cache", async () => {
    let made = 0;
    // Each call opens a cache of its own, so the second answer can only come from disk. Made anew,
    // it would read "take 2".
    const ask = () => cache().artifact("recipe", async () => Buffer.from(`take ${++made}`));
    expect([String(await ask().bytes()), String(await ask().bytes())]).toEqual(["take 1", "take 1"]);
  });

  it("lets builds take turns, and takes over the lock of a dead process", async () => {
    const lock = join(folder, "lock");
    // The lock file names the process that holds it. Linux gives out no process id above 2 ** 22,
    // so none that runs can have this one.
    await writeFile(lock, String(2 ** 30));
    const log: string[] = [];
    const run = () =>
      withLock(lock, async () => {
        log.push("start");
        await sleep(30);
        log.push("end");
      });
    await run();
    // The pause inside the lock gives the other run time to break in. Without turns, the log would
    // show two starts in a row.
    await Promise.all([run(), run()]);
    expect(log.join()).toBe("start,end,start,end,start,end");
  });
});
