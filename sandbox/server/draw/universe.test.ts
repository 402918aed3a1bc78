/*
 * Tests the stepped lottery from two sides. The first test calls drawInSteps directly, a hundred
 * thousand times and without payment, and compares the outcome with the stated terms. The second
 * sends requests, to see the daily limit and the counts that may be bought for currency.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { DrawPush, type PrizeInfo } from "@/draw/shared/protocol";
import { LotteryCost, LotteryGoods, LotteryKind, LotteryPush, LotteryRequest } from "@/draw/universe/protocol";
import { grandPrizes, lotteryTerms } from "@/draw/universe/rules";
import { drawInSteps } from "./universe";

it("brings a grand prize in time and as often as stated, each once a step, and goes up the steps", async () => {
  const ann = (await startTestServer()).login("ann");
  const kind = LotteryKind.Universe;
  const terms = lotteryTerms(kind);
  const prizes = grandPrizes(kind);
  // An empty record is a valid start: drawInSteps takes it as step 1 with nothing won and the full
  // wait ahead.
  const info: PrizeInfo = {};
  const steps: number[] = [];
  let [wait, longestWait, byChance, drawn] = [0, 0, 0, 0];

  ann.onServer(({ world }) => {
    for (; drawn < 100_000; drawn++) {
      // Read before the draw, which changes info; afterwards the step and the list may already be
      // the next ones.
      const { layer: step = 1, ar_items: won = [] } = info;
      const prize = drawInSteps(world, kind, info, terms);
      wait++;
      if (prize.luck === 0) continue;
      if (won.includes(prize.tid) || !prizes[step - 1]?.includes(prize.tid))
        throw new Error(`a wrong prize at ${step}`);
      longestWait = Math.max(longestWait, wait);
      wait = 0;
      if (!prize.isCertain) byChance++;
      // A win that stays on the last step adds nothing here, so the list holds only the steps that
      // were left behind.
      if ((info.layer ?? 1) !== step) steps.push(step);
    }
  });
  // The chance that luck alone brings no grand prize in one draw.
  const certain = 1 - terms.chance / 1000;
  // Of the draws that are not certain, each is as likely as stated; a certain one ends every full wait.
  const fullWait = certain ** (terms.guarantee - 1);
  // The mean number of draws up to a grand prize. With a chance of 100 in 1000 and a guarantee of
  // 3, the full wait has 0.9 ** 2 = 0.81 and the mean is (1 - 0.729) / 0.1 = 2.71, so 0.19 / 2.71,
  // about 0.07 of the draws, win by chance.
  const meanWait = (1 - certain ** terms.guarantee) / (1 - certain);
  expect(longestWait).toBe(terms.guarantee);
  expect(steps).toEqual([1, 2, 3, 4]);
  expect(byChance / drawn).toBeCloseTo((1 - fullWait) / meanWait, 2);
});

it("sells draws for items or jade, within the day's limit", async () => {
  const ann = (await startTestServer()).login("ann");
  const gm = (line: string) => ann.onServer((player) => player.runGmCommand(line));
  gm("unlock");
  gm(`give ${LotteryGoods.universe} 6000`);
  const draw = [LotteryRequest.draw, 10, LotteryKind.Universe, LotteryCost.Item] as const;
  for (let round = 1; round <= 5; round++) {
    expect(ann.send(...draw).last(LotteryPush.prizes)?.[LotteryKind.Universe]?.used).toBe(10 * round);
  }
  expect(ann.last(DrawPush.result)?.i).toHaveLength(10);
  expect(ann.attempt(...draw)).toContain("no draws left today");
  // Three is a valid count for the request but not for this currency. The other lottery is used
  // because its day's count is still untouched.
  expect(ann.attempt(LotteryRequest.draw, 3, LotteryKind.GodSuit, LotteryCost.Currency)).toContain("one or ten");
});
