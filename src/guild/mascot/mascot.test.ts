/*
 * Checks the growth rules over two small stages, and where two mascots of a given size stand and
 * meet.
 */
import { expect, it } from "vitest";
import type { TierDefinition } from "@/activity/model/protocol";
import { battlePoints } from "./battlePoints";
import { MascotOp } from "./protocol";
import { fedWith, mascotNeed, mascotNext, steppedUp } from "./rules";

/**
 * Only the last grade and the price matter to the rules: `stage(1, 5)` ends at grade 5 and costs
 * two of item 77.
 */
const stage = (sort: number, value: number): TierDefinition => ({
  id: sort,
  sort,
  bagTitle: "",
  totalGet: 1,
  totalFinish: sort + 1,
  rewardList: [],
  conditionList: [{ value, p7: `77,${sort + 1}` }],
});
const activity = { p1: 5, p2: 66, bagList: [stage(0, 2), stage(1, 5)] };

it("feeds the mascot up to the end of a stage, and only then leads it into the next", () => {
  // Grades 0 and 1 take 100 and 120 of the 9999; at grade 2 the rest is cut to the 140 that fill
  // it.
  const fed = fedWith(activity.bagList, { step: 0, grade: 0, exp: 0 }, 9999);
  expect(fed).toEqual({ step: 0, grade: 2, exp: mascotNeed(2) });
  expect(mascotNext(activity, { ...fed, exp: fed.exp - 1 })).toEqual({
    op: MascotOp.Feed,
    cost: { tid: 66, count: 1 },
  });
  expect(mascotNext(activity, fed)).toEqual({ op: MascotOp.StepUp, cost: { tid: 77, count: 1 } });

  const last = fedWith(activity.bagList, steppedUp(fed), 9999);
  expect(last).toMatchObject({ step: 1, grade: activity.p1 });
  expect(mascotNext(activity, last)?.cost).toEqual({ tid: 77, count: 2 });
  expect(mascotNext(activity, steppedUp(last))).toBeUndefined();
});

it("lets two mascots stand apart and run into each other between them", () => {
  // The clash lies midway between the mascots' centres: (414, 374) and (70, 100) give (242, 237).
  expect(battlePoints({ width: 120, height: 100 })).toMatchObject({
    own: { x: 354, y: 324 },
    other: { x: 10, y: 50 },
    clash: { x: 242, y: 237 },
  });
});
