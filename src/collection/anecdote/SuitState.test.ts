/*
 * Checks three rules of `SuitState` on real game data: when a hidden suit is listed, which star a
 * talent still waits for, and what reached steps add. Each case builds a fresh state from a small
 * record and a counting function, so no server or stock of goods is needed.
 */
import { addUpgradeRow } from "@tests/shikigami/addRows";
import { loadGameData } from "@tests/unit/loadGameData";
import { beforeAll, expect, it } from "vitest";
import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import { AnecdoteMaster } from "./protocol";
import { SuitState, stepsOf } from "./SuitState";

const MASTERS = { card: AnecdoteMaster.RelicCard, suit: AnecdoteMaster.RelicSuit };

let suit: UpgradeTemp;
let card: UpgradeTemp;

beforeAll(() => {
  loadGameData();
  [suit, card] = [rowsOf(MASTERS.suit)[0], rowsOf(MASTERS.card)[0]] as [UpgradeTemp, UpgradeTemp];
  // The tests change `hide` on this row and look for it with `includes`, which compares by
  // identity, so `suit` must be the very object that `rowsOf` returns.
  suit = addUpgradeRow(suit.masType, suit.sonType, suit);
});

it("shows a hidden suit once the player has, or could have, a card of it", () => {
  const listed = (held: number, star: number) =>
    new SuitState(MASTERS, (tid) => (tid === costOf(card).tid ? held : 0), { [`star_${card.sonType}`]: star })
      .getSuitTempArrByType()
      .includes(suit);
  suit.hide = 1;
  expect([listed(0, 0), listed(1, 0), listed(0, 1)]).toEqual([false, true, true]);
  // The row is shared between the tests, so the flag is set back, which also checks that a visible
  // suit needs no card.
  suit.hide = 0;
  expect(listed(0, 0)).toBe(true);
});

it("learns a talent when the card has the stars of all its conditions", () => {
  const talent = { ...(rowOf(AnecdoteMaster.Talent, 1) as UpgradeTemp), p5: "3|5" };
  const missingAt = (star: number) =>
    new SuitState(MASTERS, () => 0, { [`star_${card.sonType}`]: star }).missingStar(card.sonType, talent);
  // With conditions at 3 and 5, star 2 waits for 3, star 4 has passed that and waits for 5, and
  // star 5 meets both.
  expect([2, 4, 5].map(missingAt)).toEqual([3, 5, undefined]);
});

it("adds up what the reached steps give to an attribute of the cards", () => {
  const last = stepsOf(suit).length;
  const [, perMille] = String(stepsOf(suit).at(-1)?.p7).split(",");
  const added = (grade: number) =>
    new SuitState(MASTERS, () => 0, { [`grp_${suit.sonType}`]: grade }).getAnecdoteSuitAddValue(MASTERS.suit, "atk");
  // One step short gives 0, so the last step alone adds to "atk" here; its per mille becomes a
  // fraction, as 50 would become 0.05.
  expect([last - 1, last].map(added)).toEqual([0, Number(perMille) / 1000]);
});
