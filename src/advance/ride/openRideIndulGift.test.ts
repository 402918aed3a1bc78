/*
 * Runs openRideIndulGift against a table of pack lists and compares the popups and tips it causes.
 * The packs and the bought slot are set once for all cases, while the ids, the disabled switches
 * and the recorded calls are set anew in each.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { App } from "@/core/App";
import conditionsFeature from "@/core/conditions/feature";
import { giftPackBoughtSlot } from "@/core/conditions/giftPackConditions";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { defineFeature } from "@/core/features/defineFeature";
import { SwitchStore } from "@/core/switches/SwitchStore";
import { Language } from "@/core/text/Language";
import { UIManager } from "@/core/ui/UIManager";
import { GIFT_PACKS_SWITCH } from "@/shop/packs/rules";
import { openRideIndulGift } from "./openRideIndulGift";

/**
 * The one pack that the filled slot reports as bought.
 */
const BOUGHT = 1;

const SOLD_FROM_CHAPTER = 20;

/**
 * Awaited at the top level, because the setup below already needs App.
 */
const app = await startTestApp(conditionsFeature, defineFeature({ models: () => ({ ui: UIManager.instance }) }));
App.playerVo.chapter = SOLD_FROM_CHAPTER;
const pack = (tid: number) => ({ tid, mastype: 1, sontype: 1 });
IndulgenceGiftCate.instance.setup({ 1: pack(1), 2: pack(2), 3: pack(3) });
giftPackBoughtSlot.fill((_type, tid) => tid === BOUGHT);

// For [1, 3, 2], pack 1 is bought and skipped, 3 is offered, and 2 is never reached. In [1, 9, 2],
// 9 has no row and ends the search without a popup or a tip. An empty list gives no tip either,
// since nothing was sold out.
it.each([
  ["the first pack that is left", [1, 3, 2], [], [3], []],
  ["a tip when all are bought", [1], [], [], ["s28"]],
  ["nothing beyond an unknown pack", [1, 9, 2], [], [], []],
  ["nothing without packs", [], [], [], []],
  ["no pack while they are switched off", [2], [GIFT_PACKS_SWITCH], [], ["switch_disabled"]],
])("offers %s", (_name, ids, disabled, offered, tips) => {
  // Spying again on a method already spied on returns the same spy, so the calls of the case
  // before must be cleared.
  const showPopup = vi.spyOn(App.ui, "showPopupByName").mockClear().mockResolvedValue(undefined);
  // Answers with the ids whatever name is asked for.
  vi.spyOn(App.config, "getDataByName").mockReturnValue(ids);
  SwitchStore.instance.setDisabled(disabled);
  // The list is shared by all cases; emptying it in place keeps the reference.
  app.shown.length = 0;

  openRideIndulGift();
  expect(showPopup.mock.calls).toEqual(offered.map((tid) => ["PushPackFrame", [pack(tid)]]));
  expect(app.shown).toEqual(tips.map((key) => Language.getString(key)));
});
