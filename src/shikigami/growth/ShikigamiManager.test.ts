/*
 * Runs the companions' model and growth features in a test app and checks them through pushes, as
 * the game would feed them. The cards added at the top are shared by the tests, and so is the app,
 * so records pushed by one test are still there for the next unless a later push replaces them.
 * Tests that depend on a record therefore push it themselves.
 */
import { addUpgradeRow } from "@tests/shikigami/addRows";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { nextGain } from "@/advance/shared/nextGain";
import { ToolManager } from "@/advance/shared/ToolManager";
import { worthOf } from "@/advance/show/cardFacts";
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { PlayerPush } from "@/core/player/protocol";
import { sequence } from "@/core/utils/lists";
import { random, resources } from "@/engine";
import { SceneManager } from "@/world/scene/SceneManager";
import model from "../model/feature";
import { ShikigamiPush, SkgmType } from "../model/protocol";
import { cardRow } from "../model/rules";
import growth from "./feature";

const others = defineFeature({ models: () => ({ tool: ToolManager.instance, scene: new SceneManager() }) });
/**
 * The app must be up before the next line, since App.shikigami comes from the growth feature's
 * models.
 */
const app = await startTestApp(others, model, growth);
const companions = App.shikigami;

const ATTRS = 990_000;
const HELD_PIECE = 991;
// The cards name ATTRS in attrid, while the attribute record they use stands one higher.
Object.assign(TemplateManager.getTable("attrtemp"), { [ATTRS + 1]: { atk: 1, attrcap: 100, god_force: 10 } });

const card = (sonType: number, columns: Partial<UpgradeTemp>) =>
  addUpgradeRow(SkgmType.Card, sonType, { p1: 1, qua: 4, sort: sonType, attrid: ATTRS, cost: "990,1", ...columns });
/**
 * These two differ only in their number and sort, so orders that compare them show how ties are
 * broken.
 */
const plain = card(91, {});
const twin = card(92, {});
const legend = card(93, { qua: 6, p4: 1 });
const withinReach = card(94, { qua: 7, cost: `${HELD_PIECE},1` });

const order = (rows: UpgradeTemp[]) => rows.map(({ sonType }) => sonType);

it("announces what a push has changed, and nothing else", () => {
  const heard = app.record(GEvent.SHIKIGAMI_STAR_UPDATE, GEvent.SHIKIGAMI_STEP_UPDATE, GEvent.SHIKIGAMI_POINT);
  app.push(ShikigamiPush.records, { upstarInfo: { 91: 1 }, lifeGrades: {} });
  // The step event is recorded too, so its absence from this list proves that it was not sent.
  expect(heard).toEqual([[GEvent.SHIKIGAMI_STAR_UPDATE], [GEvent.SHIKIGAMI_POINT]]);
  expect(App.tool.getUpStarGrade(SkgmType.Card, 91)).toBe(1);
});

it("orders the cards and picks the best of a slot", () => {
  // One piece of 991 is held and nothing else, so card 94 can be paid for while the cards that
  // cost 990 cannot.
  vi.spyOn(App.goods, "getCountByTId").mockImplementation((tid) => Number(tid === HELD_PIECE));
  app.push(ShikigamiPush.records, { upstarInfo: { 91: 1, 92: 1 }, upgradeInfo: { 1: { grade: 1, gp: 0, s: 92 } } });
  // Card 92 stands in the slot, yet 91 wins: being in use is no key of bestFirst, and with equal
  // quality and power the lower tid decides.
  expect(companions.getOneKeyUpBattleArr()).toEqual({ 1: plain });

  app.push(ShikigamiPush.records, { upstarInfo: { 91: 1, 92: 1, 93: 1 } });
  expect(companions.getOneKeyUpBattleArr()).toEqual({ 1: legend });
  // Card 93 scores 20,000 + 100 + 6 = 20,106 as an owned legend, and 94 scores 10,000 - 7 = 9,993
  // as an affordable new card. Cards 91 and 92 both score 104, so the lower sort goes first.
  expect(order([twin, plain, withinReach, legend].sort(companions.cardSort))).toEqual([93, 94, 91, 92]);
  // Only 94 can be activated and stands at 1; the three owned cards stand at 0 and follow by their
  // sort, legend or not.
  expect(order([legend, twin, withinReach, plain].sort(companions.shikiSort))).toEqual([94, 91, 92, 93]);
  // Card 92 leads because the slot record from the earlier push still has it in use. Then quality
  // 6 goes before quality 4.
  expect(order([plain, legend, twin].sort(companions.sortUpArr))).toEqual([92, 93, 91]);
});

it("rates a legend card by the quality of its life grade", () => {
  app.push(ShikigamiPush.records, { upstarInfo: { 91: 2, 93: 2 }, lifeGrades: { 93: 3 } });
  // Both cards have two stars and the same attribute record, so the difference between 16 and 32
  // comes from how each card is rated.
  expect([companions.getSkgmGodForce(91), companions.getSkgmGodForce(93)]).toEqual([16, 32]);
});

it("gives the player the very god force that its cards show, and the list of all god force too", () => {
  // The rate of the top star leaves a fraction that would round up.
  app.push(ShikigamiPush.records, { upstarInfo: { 91: 10, 93: 2 }, lifeGrades: { 93: 3 } });
  // The single figures are added as the cards show them, and both totals must equal that sum, so a
  // total that rounds at another point would fail.
  const shown = companions.getSkgmGodForce(91) + companions.getSkgmGodForce(93);
  expect([sumAttrs(companions.allAttrs()).god_force, App.tool.getGodGorce(SkgmType.Card)]).toEqual([shown, shown]);
});

it.each([
  ["a common companion", 1],
  ["a legend", 15],
])("promises of each star of %s just what it then gives", (_kind, sonType) => {
  const row = cardRow(sonType);
  if (!row) throw new Error("no such companion");
  // Replaces the records before each question, so every answer belongs to exactly the star asked
  // for.
  const askAt = (star: number, ask: () => number | undefined) => {
    app.push(ShikigamiPush.records, { upstarInfo: { [sonType]: star }, lifeGrades: {} });
    return ask();
  };
  const capAt = (star: number) => askAt(star, () => companions.getCardCap(row)) ?? 0;
  // The top star is left out because it has no next star to promise anything.
  const stars = sequence(row.maxgrade - 1, 1);
  // A card without stars is shown with the power of its first star.
  expect([capAt(0), askAt(0, () => worthOf(row).power)]).toEqual([capAt(1), capAt(1)]);
  expect(stars.map((star) => askAt(star, () => nextGain(row)?.power))).toEqual(
    stars.map((star) => capAt(star + 1) - capAt(star)),
  );
});

it("gives each element its own attributes", () => {
  app.push(PlayerPush.attributes, { attrs: { burnchance: 5, poisnchance: 7, poisntime: 300 }, totalCap: 1 });
  // Elements before poison have 100 of their chance by themselves, so 5 becomes 105. Poison keeps
  // its 7, but its time is 5000 + 300 = 5300.
  expect(companions.getAttrByType(1)).toMatchObject({ chance: 105, time: undefined });
  expect(companions.getAttrByType(4)).toMatchObject({ chance: 7, time: 5300 });
  expect(companions.getAttrByType(7)).toEqual({});
});

it("loads the small talk once, and offers the lines of the scene or of the chapters reached", async () => {
  const load = vi.spyOn(resources, "loadJson").mockResolvedValue({
    shikigami: { 91: { txts: ["own"] }, 92: { txts: ["own"], maps: { [App.scene.sceneType]: ["here"] } } },
    position: { 1: [{ txts: ["always"] }, { chapter: 999, txts: ["later"] }] },
  });
  // Both calls come before the load has finished: each gives undefined, and together they start a
  // single load.
  expect([companions.getChatPop(1, 91), companions.getChatPop(1, 91)]).toEqual([undefined, undefined]);
  // The line for the current scene is taken in place of the card's own.
  await vi.waitFor(() => expect(companions.getChatPop(1, 92)).toBe("here"));
  expect(load).toHaveBeenCalledOnce();

  const pick = vi.spyOn(random, "pick");
  companions.getChatPop(1, 91);
  // Without lines for the scene, the card's own lines are joined by those of its position; the one
  // for chapter 999 is held back.
  expect(pick).toHaveBeenLastCalledWith(["own", "always"]);
});
