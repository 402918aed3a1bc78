/*
 * Checks the growth features around houses, star spirits, roots, fairies and generals. Some tests
 * log a veteran in to a fresh server and send real requests, with game master commands to lift his
 * rebirth where a condition needs it. The others call the shared rules directly with small rows
 * whose results can be worked out by hand. Refusals are matched by a part of their message, so
 * rewording one in the server breaks a test here.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { GoodsReason } from "@/core/goods/protocol";
import { HouseOp, TurnupGoods, TurnupPush, TurnupRequest } from "@/cultivation/turnup/protocol";
import { eventsOfFairy, maxSearches } from "@/cultivation/turnup/rules/fairies";
import { bonusBox, cardOfKey, collectInterval, houseRow, yieldOf } from "@/cultivation/turnup/rules/houses";
import { spiritAttributes, spiritRows } from "@/cultivation/turnup/rules/spirits";
import { eventsOfGeneral, generalNodes, maxMissions } from "@/fairy/finding/rules/generals";
import { countOf, give } from "../core/goods/inventory";
import { shikigami } from "../shikigami/shikigami";

it("pays a house once in its interval, and stations a companion in one house only", async () => {
  const veteran = (await startTestServer()).login("veteran");
  // Takes the first companion the veteran owns. The default of 0 merely satisfies the type, and
  // would not pass as an owned companion below.
  const [first = 0] = veteran.onServer((player) => Object.keys(shikigami.of(player).upstarInfo).map(Number));
  // A card key is the card type and the card's number, joined by a comma.
  const card = `149,${first}`;
  expect(cardOfKey(card)).toBeDefined();
  expect(veteran.attempt(TurnupRequest.house, HouseOp.Collect, 1, null)).toContain("the house is locked");
  veteran.onServer((player) => player.runGmCommand("rebirth 4 2"));

  // The field i_1 holds what fighters and the rebirth add to the first house's own yield, so
  // stationing someone must raise it.
  const before = veteran.last(TurnupPush.houses)?.i_1 ?? 0;
  expect(
    veteran.send(TurnupRequest.house, HouseOp.Station, 1, null, [card]).last(TurnupPush.houses)?.i_1,
  ).toBeGreaterThan(before);
  expect(veteran.attempt(TurnupRequest.house, HouseOp.Station, 2, null, [card])).toContain("in another house");
  expect(veteran.attempt(TurnupRequest.house, HouseOp.Station, 1, null, [card, card])).toContain("stands there once");
  expect(veteran.attempt(TurnupRequest.house, HouseOp.Station, 1, null, ["170,1"])).toContain("not a companion");
  // The extra zero reads as the same number but is spelt differently. It must be refused, or one
  // companion could pass the checks for duplicates twice.
  expect(veteran.attempt(TurnupRequest.house, HouseOp.Station, 1, null, [`149,0${first}`])).toContain("no such card");

  veteran.send(TurnupRequest.house, HouseOp.Collect, 1, null);
  expect(veteran.onServer((player) => countOf(player, TurnupGoods.essence))).toBeGreaterThan(0);
  // No time to speak of has gone by since the last collection, so the interval has not run out.
  expect(veteran.attempt(TurnupRequest.house, HouseOp.Collect, 1, null)).toContain("nothing to collect");
});

it("works out a house's interval, yield and box from its row", () => {
  const row = { id: 1, masterType: 78, sonType: 1, reward: 100, p1: 120, p5: "10,5", p6: "7,600" };
  // Chapter 10 still has the short interval of 300 seconds. From chapter 11 the row counts: its p1
  // of 120 times 60 gives 7200.
  expect([10, 11].map((chapter) => collectInterval(row, chapter))).toEqual([300, 7200]);
  // A base of 100 at vein 1 with a bonus of 25 percent gives 125.
  expect(yieldOf({ ...houseRow(1), ...row }, 1, 25)).toBe(125);
  expect(bonusBox(row, 80)).toEqual({ tid: 7, chance: 100 });
});

it("lets a star spirit that gives for each other grow with them", () => {
  // Grades are keyed from 1 while the list of rows starts at 0, hence the added 1 below.
  const growing = spiritRows().findIndex(({ attrext }) => attrext);
  const lifeWith = (grades: Record<number, number>) => spiritAttributes({ [growing + 1]: 2, ...grades })[growing]?.hp;
  const alone = lifeWith({}) ?? 0;
  expect(alone).toBeGreaterThan(0);
  // Together with the two others three spirits are owned, so the life is three times that of the
  // spirit alone. The others' grades of 1 and 5 make no difference.
  expect(lifeWith({ 1: 1, 2: 5 })).toBe(3 * alone);
});

it("breaks a root through only when its conditions are met, and then lets it grow ten steps", async () => {
  const veteran = (await startTestServer()).login("veteran");
  // The pills are given beforehand, so the first refusal comes from the conditions and not from a
  // lack of goods.
  veteran.onServer((player) => give(player, [{ tid: TurnupGoods.breakPill, count: 9 }], GoodsReason.Quiet));
  expect(veteran.attempt(TurnupRequest.breakRoot, null, 1)).toContain("a condition is not met");
  veteran.onServer((player) => player.runGmCommand("rebirth 1 1"));
  veteran.send(TurnupRequest.breakRoot, null, 1);
  // Ten growths bring the step to 10, and the eleventh is refused until something else changes.
  for (let step = 1; step <= 10; step++) veteran.send(TurnupRequest.cultivateRoot, null, 1);
  expect(veteran.last(TurnupPush.roots)?.roots?.[1]).toEqual({ grade: 11, step: 10, star: 1 });
  expect(veteran.attempt(TurnupRequest.cultivateRoot, null, 1)).toContain("it cannot grow now");
  expect(veteran.attempt(TurnupRequest.unlockFairy, 6)).toContain("out of reach");
});

it("has questions enough that nobody who is called on all day asks one twice", () => {
  for (const node of generalNodes()) {
    for (const [calls, events] of [
      [maxSearches(), eventsOfFairy(node)],
      [maxMissions(), eventsOfGeneral(node)],
    ] as const) {
      // Strictly more events than calls leaves at least one over, even on a day when the whole
      // allowance is used.
      expect(events.length).toBeGreaterThan(calls);
      // Half of the events must have a p4 and a wording of their own. Of 12 events, that means 6
      // different texts, so a repeated question makes the set too small.
      expect(new Set(events.flatMap(({ p4, desc }) => (p4 ? desc : []))).size).toBe(events.length / 2);
    }
  }
});
