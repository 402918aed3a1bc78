/*
 * Plays requests on a test server as the veteran and checks the suit rules where they meet the
 * bag, the worn pieces, the campaign and the packs. `send` carries the steps that should be
 * granted, `attempt` gives the refusal as text or undefined when there was none, and `onServer`
 * reads the player's state directly. Each test logs in on a server of its own, so nothing raised
 * in one carries over to the next.
 */
import { materialsOf } from "@sandbox/content/role/suits/stepSuits";
import { charge, countOf } from "@sandbox/server/core/goods/inventory";
import { stacksIn } from "@sandbox/server/core/goods/stacks";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { BagType } from "@/core/goods/BagType";
import { pieceId } from "@/core/goods/goodsKinds";
import { GoodsReason, GoodsRequest } from "@/core/goods/protocol";
import { Line, packLineOf } from "@/role/suits/luohou/lines";
import { EquipRequest, NewGodSuitOp } from "@/role/suits/protocol";
import { GOD_SUIT, QISHA_SUIT } from "@/role/suits/steps/families";
import { lowerLineGrade } from "@/role/suits/steps/lowerLineGrade";
import { PackRequest } from "@/shop/packs/protocol";
import { PackType } from "@/shop/packs/rules";
import { suitLineOf } from "./newGodSuit";
import { stepSuitOf } from "./stepSuits";

const loginVeteran = async () => (await startTestServer()).login("veteran");

it("steps the lowest parts first, by son type, as far as the material goes", async () => {
  const veteran = await loginVeteran();
  veteran.send(GoodsRequest.composeWorn, pieceId(2071, 2), BagType.WornQisha);
  const list = veteran.onServer((player) => {
    const tid = materialsOf(QISHA_SUIT).step;
    // Charges all but 25 of the step material, which has to leave enough for two steps and not for
    // a third.
    charge(player, [{ tid, count: countOf(player, tid) - 25 }], GoodsReason.Quiet);
    return stepSuitOf(player, QISHA_SUIT).getAllStepTypeVec();
  });
  // Part 2071 was raised beforehand, so it no longer counts among the lowest and the list starts
  // at 2072.
  expect(list).toEqual([pieceId(2072, 2), pieceId(2073, 2)]);
});

it("gives a line the grade of its lowest part", async () => {
  const veteran = await loginVeteran();
  const grade = () => veteran.onServer((player) => lowerLineGrade([stepSuitOf(player, GOD_SUIT)], "1,2"));
  expect(grade()).toBe(0);
  // One piece is raised, yet the line goes from 0 to 1, so whatever else it counts was at 1 or
  // more already.
  veteran.send(GoodsRequest.composeWornBatch, null, null, null, [pieceId(2011, 1)]);
  expect(grade()).toBe(1);
});

it("refuses steps that are skipped or repeated, and casts of empty parts", async () => {
  const veteran = await loginVeteran();
  const step = (to: number) => veteran.attempt(GoodsRequest.composeWorn, pieceId(2012, to), BagType.WornGodSuit);
  // The calls run from left to right, and that order matters: 3 skips a grade, the first 2 is
  // granted, and the second 2 repeats it. True stands for a refusal.
  expect([step(3), step(2), step(2)].map(Boolean)).toEqual([true, false, true]);
  expect(veteran.attempt(EquipRequest.castGodPart, 1, 1)).toContain("empty");
  expect(veteran.onServer((player) => stepSuitOf(player, GOD_SUIT).cast.oneKeyList())).toEqual([]);
});

it("lets activation seals be decomposed once every part is active", async () => {
  const veteran = await loginVeteran();
  const { firstCast } = materialsOf(QISHA_SUIT);
  const { parts, castType } = QISHA_SUIT;
  const decompose = () => veteran.attempt(GoodsRequest.compose, firstCast, 1);
  // The seal is in the bag before the first try, so that the refusal comes from the lock and not
  // from a lack of seals.
  veteran.gm(`give ${firstCast} 1`);
  expect(decompose()).toContain("locked");
  // `keys()` counts from 0 and the request counts parts from 1.
  for (const index of parts.keys()) veteran.send(EquipRequest.raisePart, castType, index + 1);
  expect(decompose()).toBeUndefined();
});

it("keeps the campaign's gates on every road", async () => {
  const veteran = await loginVeteran();
  veteran.gm("suitcamp 0");
  veteran.gm(`give ${pieceId(2016, 3)} 1`);
  // Relies on the piece just given being the last stack in the bag.
  const id = veteran.onServer((player) => stacksIn(player, BagType.Equipment).at(-1)?.id ?? 0);
  expect(veteran.attempt(EquipRequest.wear, null, null, null, id)).toContain("godsuit_part_locked");
  expect(veteran.attempt(GoodsRequest.move, BagType.Equipment, BagType.WornGodSuit, id)).toContain("part_locked");
  expect(veteran.attempt(GoodsRequest.composeWorn, pieceId(2016, 2), BagType.WornGodSuit)).toContain("cannot step");
  expect(veteran.attempt(EquipRequest.quenchGodPart, 1, 1)).toContain("campaign");
});

it("dresses an empty part of a line in the strongest spare, not the last", async () => {
  const veteran = await loginVeteran();
  // The weaker piece comes second, so a choice of the latest spare would give grade 2 and fail the
  // test.
  for (const grade of [3, 2]) veteran.gm(`give ${pieceId(2091, grade)} 1`);
  expect(veteran.attempt(EquipRequest.newGodSuit, NewGodSuitOp.RaiseSkill, Line.Luohou)).toContain("fall short");
  const moves = () => veteran.onServer((player) => suitLineOf(player, Line.Luohou).getNGsuitChangeListBySub());
  veteran.send(GoodsRequest.moveBatch, null, null, null, moves());
  expect(veteran.onServer((player) => suitLineOf(player, Line.Luohou).wornPiece(2091)?.tid)).toBe(pieceId(2091, 3));
  // Once the best spare is worn there is nothing left to move, so asking again must not swap
  // pieces back and forth.
  expect(moves()).toEqual([]);
});

it("rewards the upgrades of a line with a pack", async () => {
  const veteran = await loginVeteran();
  const firstPack = PackType.Target * 1000 + packLineOf(Line.Luohou) * 10 + 1;
  const take = () => veteran.attempt(PackRequest.buy, null, firstPack);
  expect(take()).toContain("pack_locked");
  const moves = veteran.onServer((player) => suitLineOf(player, Line.Luohou).getNGsuitChangeListBySub());
  veteran.send(GoodsRequest.moveBatch, null, null, null, moves);
  veteran.send(EquipRequest.newGodSuit, NewGodSuitOp.UpgradeAll, Line.Luohou);
  // The first call takes the pack and the second finds it gone, so the two must run in this order.
  expect([take(), take()]).toEqual([undefined, expect.stringContaining("pack_sold_out")]);
});
