/*
 * Drives the item widgets through one started test app, with real pushes, touches and ticks. The
 * app and the spy on `App.ui` are shared by the whole module. Only the spy is reset here after
 * each test, so popup counts start from zero, while routes and jump conditions registered in a
 * test are not taken back here. Widgets are put on a fresh `Stage`, and their effects, popups or
 * listeners are then counted.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { startTestApp } from "@tests/unit/startTestApp";
import { afterEach, expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { Currency } from "@/core/goods/currencies";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { PlayerPush } from "@/core/player/protocol";
import { Color } from "@/core/utils/Color";
import { census, Stage, ticker } from "@/engine";
import { MeanEffect } from "../effects/MeanEffect";
import { heldCounts } from "./BaseGoodsCountView";
import { type CountOptions, countText } from "./countText";
import { goodsItem } from "./GoodsItemView";
import { chooseJump, jumpConditions } from "./jumpChoice";
import { cloudOf } from "./qualityCloud";
import { TipsManager, tipRoutes } from "./TipsManager";
import { MarkCorner } from "./typeMarks";

const app = await startTestApp();
const showPopupByName = vi.fn();
// Tips reach the screen through `App.ui`, so this spy catches them; nothing else of the UI exists
// for the widgets under test.
Object.assign(App, { ui: { showPopupByName } });
const gold = (fields: Partial<GoodsInfo>) => Object.assign(new GoodsInfo(Currency.gold), fields);

afterEach(() => showPopupByName.mockClear());

// With 3 held, a need of 3 is met and turns green, while 25,000 or a lone 4 is short and takes
// `Color.D`. Large numbers are cut, not rounded: 199,999 reads "19万", and 99,999 is still written
// in full. A needed count wins over `special`.
it.each<[Partial<GoodsInfo>, CountOptions, string, number]>([
  [{ count: 1 }, {}, "", Color.B],
  [{ count: 0 }, { showZero: true }, "0", Color.B],
  [{ count: 99_999 }, {}, "99999", Color.B],
  [{ count: 199_999 }, {}, "19万", Color.B],
  [{ count: 9 }, { special: "+3" }, "+3", Color.B],
  [{ needCount: 3 }, { special: "+3" }, "3/3", Color.x4eff28],
  [{ needCount: 25_000, showOnlyNum: 1 }, {}, "3/2.5万", Color.D],
  [{ showOnlyNum: 3 }, {}, "3", Color.B],
  [{ showOnlyNum: 4 }, {}, "4", Color.D],
  [{ showAllCount: 2, needCount: 1 }, {}, "0/2", Color.D],
  [{ showAllCount: 2, showCount: 1 }, {}, "1/2", Color.x4eff28],
])("writes the count of %j with %j as %j while 3 are held", (fields, options, text, color) => {
  app.push(PlayerPush.info, { gold: 3 });
  expect(countText(gold(fields), options)).toEqual({ text, color });
});

it("gives white clouds to qualities 9 and 10, and coloured ones above, but none to 99", () => {
  // 8 and 99 lie just outside the range at either end: the lower bound is included, the upper one
  // is not.
  expect([8, 9, 10, 11, 99].map(cloudOf)).toEqual([undefined, "qua_baiyun", "qua_baiyun", "qua_caiyun", undefined]);
});

it("plays one effect over a mark, and ends it with the mark", () => {
  const icon = new Stage().addChild(goodsItem({ data: gold({}) }));
  const playing = () => icon.parts.maskGroup.children.filter((layer) => layer instanceof MeanEffect).length;
  const mark = { icon: "sample", dir: MarkCorner.TopLeft, effect: "sample" };
  icon.addTypeIcon(mark);
  // Adding the same mark again must not stack a second effect on the first.
  icon.addTypeIcon(mark);
  expect(playing()).toBe(1);
  icon.data = gold({});
  expect(playing()).toBe(0);
  icon.dispose();
});

// The columns are the name, `longTouchShowTips`, the time held in ms, the distance strayed, and
// the tips expected. The last two rows pin the tolerance: 4 still counts as holding still, 5 does
// not.
it.each([
  ["a tap", false, 0, 0, 1],
  ["a tap, where it asks to be held", true, 0, 0, 0],
  ["a press of 600 ms", true, 600, 0, 0],
  ["a long press", true, 2000, 4, 1],
  ["a long press that strays", true, 2000, 5, 0],
])("opens an icon's tip as it should on %s", (_name, longTouchShowTips, ms, stray, tips) => {
  const stage = new Stage();
  const icon = stage.addChild(goodsItem({ data: gold({}), longTouchShowTips }));
  ticker.step();
  stage.touches.begin(30, 30);
  stage.touches.move(30 + stray, 30);
  ticker.step(ms);
  stage.touches.end(30 + stray, 30);
  // Time runs on after the release, so a tip that came late would be counted too. The 600 ms press
  // thus shows that letting go ends the wait.
  ticker.step(1000);
  expect(showPopupByName).toHaveBeenCalledTimes(tips);
  icon.dispose();
});

it("routes a tip to the highest route that serves it, else to the ordinary one", () => {
  tipRoutes.register("Curios", { serves: ({ masterType }) => masterType === 3 });
  tipRoutes.register("RareCurios", { serves: ({ quality }) => quality > 8, priority: 1 });
  const unknownGoods = 1;
  // The curio of quality 9 is served by both routes, and the priority of 1 decides for
  // "RareCurios". Four goods are shown but three popups expected, as the unknown id opens none.
  for (const tid of [SampleGoods.curio(3), SampleGoods.curio(9), Currency.gold, unknownGoods]) {
    TipsManager.instance.show(new GoodsInfo(tid));
  }
  expect(showPopupByName.mock.calls.map(([id]) => id)).toEqual(["Curios", "RareCurios", "GoodsDetailsTipFrame"]);
});

it("leaves no listener of the count rows that it replaces", () => {
  const view = new Stage().addChild(heldCounts({ gidArr: [Currency.gold, Currency.point] }));
  // The baseline is taken with two rows in place and two rows replace them, so the numbers match
  // only if the old rows let go of their listeners.
  const { listeners } = census();
  view.gidArr = [Currency.lingqi, Currency.gold];
  expect(census().listeners).toBe(listeners);
});

it("links a jump icon to its first unfinished condition, else to its last", () => {
  jumpConditions.register(200, () => true);
  jumpConditions.register(263, () => true);
  const linkOf = (optypeList?: number[]) =>
    chooseJump({ jumpid: 1, icon: 1, optypeList, jumpidList: [11, 12, 13], iconList: [1, 2, 3] }).jumpid;
  // Without conditions the index is -1, which finds no link and falls back to `jumpid` 1. In the
  // second list 200 is finished and 201 has no entry, so index 1 gives 12. In the third both are
  // finished, and the last, again index 1, gives 12.
  expect([undefined, [200, 201, 264], [200, 263]].map(linkOf)).toEqual([1, 12, 12]);
});
