/*
 * Plays the choose-and-draw boxes from the tap on a box to the prize, checking the client's choice
 * and the server's pushed result against each other. The first journey runs once per hall and
 * compares coins held before and after. The second plants an undelivered prize on the server,
 * reloads, and draws again on top of it.
 */
import { draws } from "@sandbox/server/draw/shared/draws";
import { expect, journey } from "@tests/driver";
import { closeRewards } from "@tests/pve/worldSteps";
import { held } from "@tests/support/steps";
import { formatPrize, parsePrize } from "@/draw/shared/prizes";
import { DrawPush } from "@/draw/shared/protocol";
import { BoxHalls, MAP_TAB } from "@/draw/things/protocol";

const HALLS = [
  { hall: BoxHalls.draws, tab: 1, box: "LskgmBoxItem[0]", pop: "NewLskgmThingPop" },
  { hall: BoxHalls.tasks, tab: MAP_TAB, box: "TrMapBoxItem[0]", pop: "TrMapLotteryPop" },
];

for (const { hall, tab, box, pop } of HALLS) {
  journey(`a box of ${hall.screen} fills with coins, and one of the chosen goods is won`, async ({ game }) => {
    await game.login("veteran");
    await game.openFrame(hall.screen, tab);
    await game.advance(800);
    const coins = await held(game, hall.coin);
    await game.tap(box);
    await game.until(pop);
    await game.advance(400);
    // Five taps must still leave four goods chosen, as the length check below demands.
    for (const index of [0, 1, 2, 3, 4]) await game.tap(`LskgmBoxSelItem[${index}] > selBox`);
    const chosen = await game.evaluate(({ App }) => App.lottery.selectedArr);
    expect(chosen).toHaveLength(4);

    await game.tap("openBtn");
    await game.until("RewardBoxFrame");
    expect(await held(game, hall.coin)).toBe(coins - 10);
    const results = (await game.pushes(DrawPush.result)).filter(({ t }) => t === hall.source);
    // Comparing with a one-element list also pins the number of results: none would give [], and
    // two would give [true, true].
    expect(results.map(({ i }) => chosen.includes(parsePrize(i[0] ?? "").tid))).toEqual([true]);
  });
}

journey("a prize whose wheel is gone is shown at once, and not taken for the next one", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => {
    const { source } = BoxHalls.draws;
    const prize = { tid: BoxHalls.draws.coin, count: 1, luck: 0, backs: [3], isNew: false };
    // lastResult equals the entry's n, so the planted prize counts as the latest result.
    Object.assign(draws.of(player), { unseen: [{ t: source, n: 1, i: [formatPrize(prize)] }], lastResult: 1 });
  });
  await game.reload();
  await closeRewards(game);
  await game.tap("LskgmBoxItem[0]");
  await game.until("LskgmBoxSelItem[0]");
  await game.advance(400);

  for (const index of [0, 1, 2, 3]) await game.tap(`LskgmBoxSelItem[${index}] > selBox`);
  await game.tap("openBtn");
  await game.advance(1000);
  // Closes the pop-up one second after the draw, without waiting for RewardBoxFrame as the first
  // journey does.
  await game.tap("NewLskgmThingPop > closeBtn");
  await closeRewards(game);
  expect(await game.onServer((player) => draws.of(player).unseen)).toEqual([]);
});
