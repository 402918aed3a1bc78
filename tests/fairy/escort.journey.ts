/*
 * Plays one box through its life in the jade pool: sent off, on its way while another is robbed,
 * claimed and gone. Steps on the screen alternate with looks at the sandbox server, which tells
 * whether the box exists. After that it covers the answer to a logged fight, and that boxes whose
 * time has come leave the pool.
 */
import { escorts } from "@sandbox/server/fairy/escort/boxes";
import { sendInfo } from "@sandbox/server/fairy/escort/info";
import { note } from "@sandbox/server/fairy/escort/robberies";
import { HOUR } from "@sandbox/server/runtime";
import { residents } from "@sandbox/server/social/people/people";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { closeRewards } from "@tests/pve/worldSteps";
import { EscortLogType } from "@/fairy/escort/protocol";

/**
 * The player's box as the server has it, undefined when there is none.
 */
const boxOf = async (game: Game) => (await game.onServer(escorts.of)).box;

journey("a player sends a box across the jade pool and robs another, and his own arrives", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ SwitchHelps }) => SwitchHelps.openYaoChi());
  await game.tap("YaoChiView > escortBtn");
  await game.tap("refreshBtn");
  await game.advance(200);
  expect(await game.sees("YaoChiEscortPop > nextImg"), "the better box comes in").toBe(true);
  await game.advance(800);
  await game.tap("YaoChiEscortPop > escortBtn");
  await game.until(async () => (await boxOf(game)) !== undefined);

  await game.advance(3000);
  await game.tap("convoy");
  expect(await game.sees(/对方战力/)).toBe(true);
  await game.tap("yesBtn");
  await game.until("BaseSweepView");
  await game.advance(3000);
  await closeRewards(game);

  await game.gm("clock 2");
  await game.reload();
  expect((await boxOf(game))?.star).toBeGreaterThan(0);
  await game.openFrame("YaoChiFrame");
  await game.tap("YaoChiView > claimBtn");
  await game.tap("YaoChiRewardPop > claimBtn");
  await game.until(async () => (await boxOf(game)) === undefined);
  await closeRewards(game);
  expect(await game.sees("YaoChiView > escortBtn")).toBe(true);

  // Puts a fight with the first resident into the log and sends it, so that the history has an
  // entry to answer.
  await game.onServer((player) => {
    const [loser] = residents(player.world);
    if (loser) note(player, EscortLogType.Looted, loser, 1);
    sendInfo(player);
  });
  await game.tap("historyBtn");
  await game.tap("FightRecordItem[0] > answerBtn");
  await game.until("已嘲讽");
  await game.tap("YaoChiHistoryPop > closeBtn");

  await game.skip(HOUR);
  await game.advance(2000);
  // True for a box with an end time of 0 or one still ahead of the server clock. At second 1000 an
  // et of 900 gives false and fails the test.
  const onTheirWay = await game.evaluate(({ App }) =>
    Object.values(App.yaochi.yaochiInfo.csb).map(({ et }) => et === 0 || et > App.clock.serverSecond),
  );
  // With no boxes the next check would pass without proving anything.
  expect(onTheirWay.length).toBeGreaterThan(1);
  expect(onTheirWay, "boxes that have arrived leave the pool").not.toContain(false);
});
