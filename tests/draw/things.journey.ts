import { expect, journey } from "@tests/driver";
import { held } from "@tests/support/steps";
import { parsePrize } from "@/draw/shared/prizes";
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
    for (const index of [0, 1, 2, 3, 4]) await game.tap(`LskgmBoxSelItem[${index}] > selBox`);
    const chosen = await game.evaluate(({ App }) => App.lottery.selectedArr);
    expect(chosen).toHaveLength(4);

    await game.tap("openBtn");
    await game.until("RewardBoxFrame");
    expect(await held(game, hall.coin)).toBe(coins - 10);
    const results = (await game.pushes(DrawPush.result)).filter(({ t }) => t === hall.source);
    expect(results.map(({ i }) => chosen.includes(parsePrize(i[0] ?? "").tid))).toEqual([true]);
  });
}
