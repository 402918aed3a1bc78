/*
 * Feeds loot to the announcer and records the event that it dispatches, first with no screen open
 * and then with one. `App.ui` is replaced by a plain object, so that the test can switch `existUI`
 * itself.
 */
import { equipmentId, SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { GoodsPush } from "@/core/goods/protocol";
import { announceFinds } from "./announceFinds";

const app = await startTestApp();
const ui = { existUI: false };
Object.assign(App, { ui });
const [SWORD, HELMET] = [2001, 2002];

it("celebrates only rare equipment that is finer than what is worn, and never over a screen", () => {
  app.push(GoodsPush.all, [{ id: 1, tid: equipmentId(HELMET, 6, 1), count: 1, btype: BagType.WornEquipment, time: 0 }]);
  const found = app.record(GEvent.YOUKAI_DROP);
  const loot = [equipmentId(SWORD, 5, 1), equipmentId(SWORD, 6, 1), equipmentId(HELMET, 6, 2), SampleGoods.goldPouch];
  announceFinds(loot.map((id) => ({ id, count: 1 })));
  // One of four passes: the first sword's quality is too low, the helmet is no finer than the worn
  // one, and the pouch is not equipment.
  expect(found.splice(0)).toEqual([["YOUKAI_DROP", [{ tid: equipmentId(SWORD, 6, 1) }]]]);

  ui.existUI = true;
  announceFinds(loot.map((id) => ({ id, count: 1 })));
  expect(found).toEqual([]);
});
