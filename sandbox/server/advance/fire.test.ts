/*
 * Tests the fire's track: which fuel it picks, how exp becomes grades, and how a step lifts the
 * cap on them. A helper logs in one player with given goods and offers feeding, stepping up and a
 * look at the state. Most cases then send real requests and compare grade, exp, step and what is
 * left in the bag. The last one works out the attributes directly.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { countOf, give } from "@sandbox/server/core/goods/inventory";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { gradeAttrs } from "@/advance/shared/rules/cardAttrs";
import { Currency } from "@/core/goods/currencies";
import { goodsByCounts } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { fireOf } from "./fire";

/** Worth 10, 50 and 200 exp. Grade 1 takes 30, and grade 10 takes 450. */
const [TINDER, CRYSTAL, MARROW] = [itemOf(175, 1), itemOf(175, 2), itemOf(175, 3)];
/**
 * The stone is part of what a step costs, and the feather stands for goods that do not burn.
 */
const [STONE, FEATHER] = [itemOf(366), itemOf(152)];

/**
 * Chapter 20 is set before the goods are given, so each test starts with the same progress and
 * exactly the goods it names.
 */
async function playerWith(goods: Record<number, number>) {
  const ann = (await startTestServer()).login("ann");
  const gifts = goodsByCounts(goods);
  ann.onServer((player) => {
    updateProfile(player, { chapter: 20 });
    give(player, gifts, GoodsReason.Quiet);
  });
  return Object.assign(ann, {
    feed: (...tids: number[]) => ann.attempt(834, 175, 1, 1, tids),
    stepUp: () => ann.attempt(834, 366, 1),
    held: (tid: number) => ann.onServer((player) => countOf(player, tid)),
    progress: () =>
      ann.onServer((player) => {
        const { account } = fireOf(player);
        return { grade: account.getGrade(), exp: account.getGradeExp(), step: account.getStep() };
      }),
  });
}

// Grade 1 takes 30 exp. One crystal gives 50 and is enough, three pieces of tinder give just 30,
// and two give 20, so all are used and the dot stays off.
it.each([
  ["the richest fuel alone, where it is enough", { [TINDER]: 9, [CRYSTAL]: 2 }, [{ tid: CRYSTAL, count: 1 }], true],
  ["no more than the grade takes", { [TINDER]: 9 }, [{ tid: TINDER, count: 3 }], true],
  ["all there is, where it is too little", { [TINDER]: 2 }, [{ tid: TINDER, count: 2 }], false],
])("chooses %s", async (_name, goods, cost, hasDot) => {
  const ann = await playerWith(goods);
  // Asks the track without naming fuel, which leaves the choice to it, and spends nothing.
  const track = ann.onServer((player) => [fireOf(player).track.feed(), fireOf(player).track.reachesNextGrade()]);
  expect(track).toEqual([{ ok: true, cost }, hasDot]);
});

it("burns nothing but fuel, and a kind that is named twice only once", async () => {
  const ann = await playerWith({ [TINDER]: 1, [FEATHER]: 5 });
  // Feathers alone leave nothing to burn, so the request is refused instead of passing with no
  // effect.
  expect(ann.feed(FEATHER)).toContain("public015");
  ann.feed(TINDER, TINDER, FEATHER);
  // One piece of tinder gives 10 exp although it was named twice, and the five feathers named with
  // it are still there.
  expect([ann.progress(), ann.held(FEATHER)]).toEqual([{ grade: 0, exp: 10, step: 0 }, 5]);
});

it("holds the grade at the cap until both costs of the step are paid, and keeps the exp beyond it", async () => {
  const ann = await playerWith({ [MARROW]: 4, [STONE]: 2 });
  expect(ann.stepUp()).toContain("fire_step_early");
  // Three feeds of 200 exp make 600, past the 450 of grade 10, where the first cap lies.
  for (let fed = 0; fed < 3; fed++) ann.feed(MARROW);
  // At the cap a further feed is refused, and the fourth marrow stays in the bag.
  expect(ann.feed(MARROW)).toContain("fire_5");
  // The stones are there but the gold is not. Neither is taken, as the two stones in the next line
  // show.
  expect(ann.stepUp()).toContain("public015");
  expect([ann.progress(), ann.held(MARROW), ann.held(STONE)]).toEqual([{ grade: 10, exp: 600, step: 1 }, 1, 2]);

  ann.onServer((player) => give(player, `${Currency.gold},10000`, GoodsReason.Quiet));
  ann.stepUp();
  // With the cap lifted, the same 600 exp reaches grade 11 without another feed.
  expect([ann.progress(), ann.held(STONE)]).toEqual([{ grade: 11, exp: 600, step: 2 }, 0]);
});

it("gives attributes by the fire's own curve", async () => {
  const ann = await playerWith({});
  // The grade is passed in, so the curve can be read at any point without feeding the fire up to
  // it.
  const attackAt = (grade: number) =>
    ann.onServer((player) => {
      const { account } = fireOf(player);
      const track = account.trackRow();
      return track && gradeAttrs(account, track, grade)?.atk;
    });
  // 12 at first; ten grades sum to 12.3 times that, where the usual curve has 11.8.
  expect([0, 1, 10].map(attackAt)).toEqual([0, 12, 148]);
});
