/*
 * Drives `PieceWatcher` through stubbed card systems and a hand-stepped clock, and counts what it
 * queues. The first test runs a table of single cards through two rounds of arrivals, and the
 * second sends three different cards shortly after one another. Both replace `addAction`, so no
 * presentation really plays. The stub's answers live in variables of the module, which each test
 * must set before it steps the clock.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { SetPart } from "@/core/config/cardTypes";
import { TemplateManager } from "@/core/config/TemplateManager";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { defineFeature } from "@/core/features/defineFeature";
import { BagType } from "@/core/goods/BagType";
import { GoodsPush } from "@/core/goods/protocol";
import { TaskHelp } from "@/core/links/TaskHelp";
import { ActionQueueManager } from "@/core/ui/actions/ActionQueueManager";
import { ticker } from "@/engine";
import { CardCopyAction } from "../notices/CardCopyAction";
import { FoundCardAction } from "../notices/FoundCardAction";
import { cardStarsSlot, PieceWatcher } from "./PieceWatcher";

const app = await startTestApp(defineFeature({ models: () => ({ aqueue: ActionQueueManager.instance }) }));
const PIECE = SampleGoods.curio(3);
/**
 * A card that just qualifies: ten pieces of the ten needed, not active yet, in the first chapter
 * after the quiet ones. Each row of the table changes only what it is about.
 */
const USUAL = {
  masType: 170,
  pieces: 10,
  star: 0,
  chapter: 4,
  showClipTip: true,
  isMustPop: false,
  known: false,
  worn: false,
  needed: 10,
  closed: false,
};

let stars = 0;
let { needed } = USUAL;
let isWearable = false;
// Filled once for both tests. The functions read the variables when they are called, so a test
// changes the answers by assigning to them.
cardStarsSlot.fill({
  getGoodsUpStarGrade: () => stars,
  isWearable: () => isWearable,
  // The cost reads "goods,count", so "7,10" gives 10.
  copiesNeeded: ({ cost = "" }) => Number(cost.split(",")[1]),
  // `needed` is kept apart from the cost, so that a system's own rule can differ from it. With
  // `needed` at 11, ten pieces cover the cost and still raise nothing.
  canRaise: () => stars < 5 && App.goods.getCountByTId(PIECE) >= needed,
});

function makeCard(tid: number, masttype: number, sontype: number): void {
  // Copies the template and changes only the two types by which the watcher looks up the card's
  // row.
  const template = { ...TemplateManager.getGoodsTempsById(tid), masttype, sontype };
  Object.assign(TemplateManager.getTable("goodstemp"), { [tid]: template });
}

// The counts cover both rounds. A new card is shown in the first and is known in the second, which
// leaves a banner for the copy. One known from the start gets two banners. Cards kept for a draw
// are not remembered as told, so the same one is kept twice.
it.each<[string, Partial<typeof USUAL>, { shown: number; copies?: number; kept: number }]>([
  ["enough pieces, once only", {}, { shown: 1, copies: 1, kept: 0 }],
  ["pieces that were enough at login", { known: true }, { shown: 0, copies: 2, kept: 0 }],
  ["a look that came with the system", { worn: true }, { shown: 0, copies: 2, kept: 0 }],
  ["a card whose system is still closed", { closed: true }, { shown: 1, kept: 0 }],
  ["one piece short", { pieces: 9 }, { shown: 0, kept: 0 }],
  ["in the first chapters", { chapter: 3 }, { shown: 0, kept: 0 }],
  ["a card that is active already", { star: 1 }, { shown: 0, copies: 2, kept: 0 }],
  ["an active card whose system asks for more", { star: 1, needed: 11 }, { shown: 0, kept: 0 }],
  ["an active card whose system asks for less", { star: 1, pieces: 1, needed: 1 }, { shown: 0, copies: 2, kept: 0 }],
  ["the same where it is asked for", { star: 1, isMustPop: true }, { shown: 2, kept: 0 }],
  ["a card with all its stars", { star: 5 }, { shown: 0, kept: 0 }],
  ["a part of a set", { masType: SetPart.Pyx }, { shown: 0, kept: 0 }],
  ["during a draw", { showClipTip: false }, { shown: 0, kept: 0 }],
  ["a shikigami during a draw", { masType: 149, showClipTip: false }, { shown: 0, kept: 2 }],
])("presents a card over two rounds of arrivals: %s", (_, changes, expected) => {
  const { masType, pieces, star, chapter, showClipTip, isMustPop, known, worn, closed } = { ...USUAL, ...changes };
  // The reset drops the calls of the previous row, which would otherwise be counted again.
  const addAction = vi.spyOn(App.aqueue, "addAction").mockReset().mockImplementation(vi.fn());
  makeCard(PIECE, masType, 1);
  vi.spyOn(TaskHelp, "whyClosed").mockReturnValue(closed ? "chapter 44" : undefined);
  const row = { tid: 1, masType, sonType: 1, maxgrade: 5, cost: `${PIECE},10` };
  vi.spyOn(UpgradeTempCate, "getTempByParams").mockReturnValue(row);
  app.push(GoodsPush.all, [{ id: 1, tid: PIECE, count: pieces, btype: BagType.Cards, time: 0 }]);
  // Taken after the push, so the stock at login equals the present one and the card counts as
  // known.
  const broughtAlong = known ? App.goods.store.allCounts() : new Map();
  Object.assign(App.goods, { showClipTip, isMustPop, broughtAlong });
  App.playerVo.chapter = chapter;
  App.common.inWorld = true;
  stars = star;
  isWearable = worn;
  needed = changes.needed ?? USUAL.needed;

  const watcher = new PieceWatcher();
  // Notes fall at 0, 300, 600 and 900 ms. The first starts a wait of 500 that takes in the second,
  // and the third starts another that ends at 1100 and takes in the fourth. Four notes thus make
  // two rounds.
  for (const pause of [300, 300, 300, 300]) {
    watcher.note([1]);
    ticker.step(pause);
  }
  const queued = (action: unknown) => addAction.mock.calls.filter(([each]) => each === action).length;
  const seen = { shown: queued(FoundCardAction), copies: queued(CardCopyAction), kept: watcher.needShowTips.length };
  // Rows that name no `copies` expect 0.
  expect(seen).toEqual({ copies: 0, ...expected });
});

it("presents no further find within minutes, unless it is rarer", () => {
  const addAction = vi.spyOn(App.aqueue, "addAction").mockReset().mockImplementation(vi.fn());
  const [common = 0, another = 0, rare = 0] = [3, 4, 5].map(SampleGoods.curio);
  const finds = [common, another, rare];
  for (const [index, tid] of finds.entries()) {
    // A son type for each card, so that the mock below can tell the third apart.
    makeCard(tid, 310, index + 1);
  }
  // One piece is enough for each card, and only the third has quality 5 instead of 4.
  vi.spyOn(UpgradeTempCate, "getTempByParams").mockImplementation((masType, sonType) => ({
    tid: 1,
    masType: Number(masType),
    sonType: Number(sonType),
    maxgrade: 5,
    cost: `${common},1`,
    qua: sonType === 3 ? 5 : 4,
  }));
  app.push(
    GoodsPush.all,
    finds.map((tid, index) => ({ id: index + 1, tid, count: 1, btype: BagType.Cards, time: 0 })),
  );
  Object.assign(App.goods, { showClipTip: true, isMustPop: false });
  App.playerVo.chapter = 30;
  stars = 0;
  isWearable = false;

  const watcher = new PieceWatcher();
  for (const id of [1, 2, 3]) {
    watcher.note([id]);
    // Longer than the gathering time, so each card is looked at alone, yet all three fall well
    // within the ten minutes' pause.
    ticker.step(600);
  }
  // Quality 4 beats the initial 0 and is shown. The second 4 is no higher than the last show, so
  // it gets a banner, and 5 beats 4 and is shown despite the pause.
  expect(addAction.mock.calls.map(([action]) => action)).toEqual([FoundCardAction, CardCopyAction, FoundCardAction]);
});
