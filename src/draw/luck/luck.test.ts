/*
 * Checks the order of the reward rows and the limits at which rewards become claimable.
 */
import { expect, it } from "vitest";
import { ClaimState } from "@/widgets/kit/claimState";
import { LuckCondition } from "./protocol";
import { luckRows, luckState, stageState } from "./rules";

const gift = (tid: number, type1: number = LuckCondition.Lucky, value1 = 30) => ({
  tid,
  mastype: 55,
  sontype: 1,
  type1,
  value1,
});

// Seven of the ten are open, which leaves one place for a claimed one: 9, the last of 2, 5 and 9.
it("lists eight rewards: the open ones, then the claimed from the last back", () => {
  const gifts = Array.from({ length: 10 }, (_, index) => gift(index + 1));
  const mma = { 2: true, 5: true, 9: true };
  expect(luckRows(gifts, { mma }).map(({ tid }) => tid)).toEqual([1, 3, 4, 6, 7, 8, 10, 9]);
  expect(luckRows(gifts.slice(0, 3))).toHaveLength(3);
});

it("rewards the best and the worst luck, and many draws", () => {
  expect(luckState(gift(1), { mhma: 30 })).toBe(ClaimState.Claimable);
  expect(luckState(gift(1), { mhma: 30, mma: { 1: true } })).toBe(ClaimState.Claimed);
  // The limit is 30 from above here: 10 qualifies and 31 does not, while 0 counts as unreached
  // although it is lower.
  expect([0, 10, 31].map((mhmi) => luckState(gift(1, LuckCondition.Unlucky), { mhmi }))).toEqual([
    ClaimState.Unreached,
    ClaimState.Claimable,
    ClaimState.Unreached,
  ]);
  // The limit itself suffices: 50 of 50 is claimable, 30 is not.
  expect([30, 50].map((rc) => stageState(gift(1, 0, 50), { rc }))).toEqual([
    ClaimState.Unreached,
    ClaimState.Claimable,
  ]);
});
