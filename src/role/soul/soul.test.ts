/*
 * Runs the soul's models against the loaded config tables, feeding them state through the same
 * pushes that their proxies take in. One app serves the whole file, so what a test pushes may
 * still be there for the next. The first test reads the moves that would dress a body, the second
 * the orders of two lists as pushes change them, and the last compares table values alone.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { powerOf, starAttrs } from "@/advance/shared/rules/cardAttrs";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { defineFeature } from "@/core/features/defineFeature";
import { BagType } from "@/core/goods/BagType";
import { pieceId } from "@/core/goods/goodsKinds";
import { GoodsPush } from "@/core/goods/protocol";
import { SoulPush, SoulType } from "./protocol";
import { SoulManager } from "./SoulManager";
import { SoulGuideMsgProxy, SoulMsgProxy } from "./SoulMsgProxy";

const app = await startTestApp(
  defineFeature({ models: () => ({ soul: SoulManager.instance }), proxies: [SoulMsgProxy, SoulGuideMsgProxy] }),
);
const WORN = 36;
/**
 * Without an explicit bag, a piece goes to the one that its template names, or to 0 if there is no
 * template.
 */
const held = (id: number, tid: number, btype = TemplateManager.getGoodsTempsById(tid)?.nbtype ?? 0) => ({
  id,
  tid,
  btype,
  count: 1,
  time: 0,
});

it("dresses a body by part with the strongest spare, the first of equals, and never with a mere equal", () => {
  app.push(GoodsPush.all, [
    ...[2, 3, 3, 1].map((grade, index) => held(index + 1, pieceId(2082, grade))),
    held(5, pieceId(2081, 1)),
    held(6, pieceId(2083, 2)),
    held(7, pieceId(2083, 2), WORN),
  ]);
  // Part 2081 is bare, so 5 goes on. For part 2082, ids 2 and 3 share the top grade 3, and the
  // earlier wins. Spare 6 merely equals worn 7, so part 2083 yields no move.
  const moves = App.soul.getSoulBodyChangeListBySub(1, WORN);
  expect(moves).toEqual([5, 2].map((id) => ({ fb: BagType.SoulBody, tb: WORN, id })));
});

it("lists what can rise, then what is owned from the best down, then the rest from the plainest up", () => {
  const { guide, bones } = App.soul;
  app.push(GoodsPush.all, [held(11, itemOf(SoulType.guideCard, 2))]);
  app.push(SoulPush.guide, { grd_1: 1, grd_5: 1 });
  const cards = rowsOf(SoulType.guideCard).toSorted(guide.cardSort);
  // Card 2 leads because its item is held, though it has no grade. Cards 5 and 1 are owned, and
  // the rest follow in ascending order.
  expect(cards.map(({ sonType }) => sonType)).toEqual([2, 5, 1, 3, 4, 6, 7, 8, 9]);

  const suits = () =>
    rowsOf(SoulType.boneSuit)
      .toSorted(bones.boneSort)
      .map(({ sonType }) => sonType);
  expect(suits()).toEqual([1, 2, 3, 4]);
  app.push(SoulPush.bones, { fet_2: 1, fet_3: 1 });
  expect(suits()).toEqual([3, 2, 1, 4]);
  app.push(GoodsPush.all, [held(12, itemOf(SoulType.bone, 1))]);
  // The item of bone 1 lifts suit 1 over suits 3 and 2, which have grades of their own.
  expect(suits()).toEqual([1, 3, 2, 4]);
});

it("promises the power that a bone gives", () => {
  const bones = rowsOf(SoulType.bone);
  const promised = bones.map(({ sonType }) => TemplateManager.getGoodsTempsById(itemOf(SoulType.bone, sonType))?.p2);
  // The tip of a bone shows `p2` as its power above attributes worked out from the row, so the two
  // tables must agree at star 1.
  expect(promised).toEqual(bones.map((bone) => powerOf(starAttrs(bone, 1))));
});
