/*
 * Tests how the maze's income depends on its pack, the pack's switch and the player's level. The
 * packs and the privilege are set up once, while each case sets its own purchase, switch and
 * level, so nothing carries over from the case before.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { ConditionType } from "@/core/conditions/ConditionType";
import conditions from "@/core/conditions/feature";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { defineFeature } from "@/core/features/defineFeature";
import { SwitchStore } from "@/core/switches/SwitchStore";
import { DirectBuyManager } from "@/shop/packs/DirectBuyManager";
import { PackType } from "@/shop/packs/rules";
import { getMinoTaozMazeIncome } from "./mazeIncome";

const MAZE_PACK = 7;
const PACK_SWITCH = 255;

const models = () => ({ directBuy: DirectBuyManager.instance });
await startTestApp(conditions, defineFeature({ models }));
// With this flag on, the switch alone decides whether a missing pack holds back the raise.
Object.assign(App, { platform: { isOpenChange: true } });

/**
 * Gives tids 1 to 7, all of the same type, so the lookup has to pick the maze's pack out of its
 * neighbours.
 */
const campPacks = Array.from({ length: MAZE_PACK }, (_, at) => ({ tid: at + 1, mastype: PackType.Camp, sontype: 3 }));
IndulgenceGiftCate.instance.setup(Object.fromEntries(campPacks.map((pack) => [pack.tid, pack])));
const privilege = { id: 1, masterType: 32, sonType: 19, condictionType: ConditionType.Level, condictionValue: 50 };
PrivilegeTempCate.instance.setup({ 1: privilege });

it.each([
  ["the pack and the privilege", { bought: MAZE_PACK, level: 50, onSale: true }, 156],
  ["another camp's pack", { bought: 1, level: 50, onSale: true }, 101],
  ["no pack where none is sold", { bought: 0, level: 50, onSale: false }, 156],
  ["the pack but no privilege", { bought: MAZE_PACK, level: 49, onSale: true }, 101],
])("pays the maze's income with %s", (_name, { bought, level, onSale }, income) => {
  // Reports just one tid as bought; 0 matches none of the packs.
  vi.spyOn(App.directBuy, "getGoodPackageStatus").mockImplementation((_type, tid) => tid === bought);
  SwitchStore.instance.setDisabled(onSale ? [] : [PACK_SWITCH]);
  App.playerVo.grade = level;
  // Half as much again of 101 is 151.5; with the extra 5 and without the fraction that makes 156.
  expect(getMinoTaozMazeIncome(101, 5)).toBe(income);
});
