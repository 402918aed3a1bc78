/*
 * Checks when goods call for attention, whether they can be used, how they are named and where
 * they come from, all against one started app. The tests share App.playerVo, so those that depend
 * on a chapter or grade set it just before they ask.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { PEERLESS_WINGS } from "@sandbox/content/advance/wings";
import { equipmentId, SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { OutputPills } from "@sandbox/content/items/pills";
import { SampleBoxes } from "@sandbox/content/items/sampleBoxes";
import { runeId } from "@sandbox/content/role/runes/goods";
import { startTestApp } from "@tests/unit/startTestApp";
import { describe, expect, it, vi } from "vitest";
import { wingSystem } from "@/advance/wings/wingSystem";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { BagType } from "@/core/goods/BagType";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { pieceId } from "@/core/goods/goodsKinds";
import { GoodsPush } from "@/core/goods/protocol";
import { TaskHelp } from "@/core/links/TaskHelp";
import { levelRow } from "@/core/player/rules";
import { Language } from "@/core/text/Language";
import { checkBoxGoodsCanUse } from "./boxes/redPoints";
import { equipName } from "./equipment/equipName";
import tips from "./feature";
import { tellOfUse } from "./goods/tellOfUse";
import { judgeTitleUse } from "./goods/titleUse";
import { SourceJump } from "./protocol";
import { routes } from "./routes";

const app = await startTestApp();

describe("the red dot of a box", () => {
  it.each([
    ["an everyday box up to chapter 35", SampleGoods.goldPouch, 35, true],
    ["an everyday box after it", SampleGoods.goldPouch, 36, false],
    ["a mystery box after it", SampleGoods.treasureChest, 36, true],
    ["a box whose condition is not met", SampleBoxes.levelBox, 1, false],
    ["a key box without keys", SampleBoxes.lockedBox, 1, false],
    ["a choice box", SampleBoxes.weaponChoice, 1, false],
    ["goods for sale", SampleBoxes.goldIngot, 1, false],
  ])("%s", (_name, tid, chapter, dotted) => {
    App.playerVo.chapter = chapter;
    expect(checkBoxGoodsCanUse(new GoodsInfo(tid, 1))).toBe(dotted);
    // Asking is silent: even a box that cannot be opened leaves nothing in app.shown.
    expect(app.shown).toEqual([]);
  });

  it("calls for experience only while there is a further level", () => {
    const callsAt = (grade: number) => {
      App.playerVo.grade = grade;
      return checkBoxGoodsCanUse(new GoodsInfo(OutputPills.experience, 1));
    };
    // The pill calls at one grade below the maximum of the level row and stops at the maximum
    // itself.
    const top = levelRow(1)?.maxgrade ?? 0;
    expect([callsAt(top - 1), callsAt(top)]).toEqual([true, false]);
  });
});

describe("using a title goods", () => {
  const [ACTIVATES, RAISES] = [1, 2];

  it.each([
    [ACTIVATES, { isact: false }, "single"],
    [RAISES, { isact: true, grade: 2 }, "single"],
    [RAISES, { isact: true, grade: 3 }, "refused"],
    [ACTIVATES, { isact: true, grade: 1 }, "chosen"],
    [ACTIVATES, { isact: true, grade: 3 }, "refused"],
  ])("goods %i on %o: %s", (tid, state, verdict) => {
    // An active title refuses either goods once its grade equals maxGrade, here 3. Below that the
    // raising goods gives "single", while the activating goods, useless for a second activation,
    // gives "chosen".
    expect(judgeTitleUse({ tid: 9, maxGrade: 3, p4: RAISES, p5: `${ACTIVATES},1`, ...state }, tid)).toBe(verdict);
  });
});

it("tells of attributes where a goods has some, and not where its numbers mean something else", () => {
  const goods = [runeId(7001, 5), SampleBoxes.levelBox, OutputPills.experience];
  expect(goods.map((tid) => routes.GemGoodsTips?.serves(new GoodsInfo(tid, 1)))).toEqual([true, false, false]);
});

// Runs while vitest collects the file, so the feature is registered before the first test body,
// including those written above.
tips.register?.();

it("names the chapters' bosses as a source until the last one has fallen", () => {
  const isNamedIn = (chapter: number) => {
    App.playerVo.chapter = chapter;
    return TaskHelp.sourcesOf(TemplateManager.getGoodsTempsById(SampleGoods.travelChest)).includes(
      SourceJump.ChapterBoss,
    );
  };
  // A chapter one beyond MAX_CHAPTER stands for the last boss having fallen.
  expect([isNamedIn(StaticData.MAX_CHAPTER), isNamedIn(StaticData.MAX_CHAPTER + 1)]).toEqual([true, false]);
});

it("says that goods have been used only once some of them are gone", () => {
  const hold = (count: number) => {
    // The id stays 1, so each push changes the count of the same stack instead of adding another.
    app.push(GoodsPush.changed, [{ id: 1, tid: SampleGoods.goldPouch, btype: BagType.Props, time: 0, count }]);
    return [...app.shown];
  };
  hold(5);
  const [stack = new GoodsInfo()] = App.goods.getGoodsListByBagType(BagType.Props);
  tellOfUse(stack);
  // From 5 held, 6 is a gain and says nothing, 3 is the first loss and brings the message, and 2
  // is a further loss that nobody waits for any more.
  expect([6, 3, 2].map(hold)).toEqual([[], [Language.getString("addbagcapacitysucc")], []]);
});

it("names a worn piece after the stone levels of its own part", () => {
  // The mock writes the son type it is asked for into both names, so the 6 in the expected results
  // proves that the necklace's own part was looked up. Level 0 keeps the name with the piece's
  // level, and 12 in p1 becomes +12%.
  vi.spyOn(UpgradeTempCate, "getTempByParams").mockImplementation((masType, sonType) => {
    return { tid: 1, masType, sonType, maxgrade: 2, p5: `${sonType}凡,${sonType}灵` };
  });
  const necklace = Object.assign(new GoodsInfo(equipmentId(2006, 4, 2)), { p1: 12 });
  expect([0, 1, 2].map((level) => equipName(necklace, level))).toEqual([
    "30级·玄铁项链 +12%",
    "6灵·玄铁项链 +12%",
    "6灵·玄铁项链 +12%",
  ]);
});

const FIRE_GEM = 4101;

it("says from which chapter the road has what somebody looks for, or what that is merged from", () => {
  const reasonIn = (chapter: number, tid: number) => {
    App.playerVo.chapter = chapter;
    return TaskHelp.whyNoSource(SourceJump.Road, tid);
  };
  const wings = itemOf(wingSystem.types.card, PEERLESS_WINGS);
  // The boundary is inclusive: chapter 53 still gets a reason that names 54, and chapter 54 gets
  // undefined, which means no obstacle.
  expect([reasonIn(53, wings), reasonIn(54, wings)]).toEqual([Language.getString("public044", 54), undefined]);
  // A second-level gem is made by merging, so the chapter named, 11, is the one for what it is
  // merged from.
  const secondGem = pieceId(FIRE_GEM, 2);
  expect([reasonIn(10, secondGem), reasonIn(11, secondGem)]).toEqual([Language.getString("public044", 11), undefined]);
});
