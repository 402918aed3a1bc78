/*
 * Follows a relic boss through two games at once: ann calls it, the veteran beats it, and each
 * claims a reward. Later steps build on earlier ones, as the sweep counts on the veteran's fight
 * and the pass on ann's coins, so their order matters. Rewards are measured as the difference
 * between the coins held before and after, not as fixed amounts. Grades, best fights and the day's
 * count are read or set on the server.
 */
import { updateProfile } from "@sandbox/server/core/player/profile";
import { relicRecordOf, todayOf } from "@sandbox/server/pve/southRelic/challenges";
import { expect, type Game, journey } from "@tests/driver";
import { held, receive, tapGrouped } from "@tests/support/steps";
import { ActivityType } from "@/activity/model/ActivityType";
import { Currency } from "@/core/goods/currencies";
import { UIConst } from "@/core/ui/UIConst";
import { RelicGoods } from "@/pve/southRelic/protocol";
import { closeRewards } from "./worldSteps";

const DAY = 86_400_000;
/**
 * Three weeks in milliseconds, skipped before either player logs in.
 */
const BEFORE_RELIC = 21 * DAY;

const gradeOf = (game: Game) => game.onServer((player) => relicRecordOf(player).grade);
const bossesOf = (game: Game) => game.evaluate(({ App }) => App.southRelic.getAllBossData2().length);

async function openRelic(game: Game): Promise<void> {
  await tapGrouped(game, "group_events", "SOUTH_RELIC");
  await game.until("SouthRelicBossView");
  await game.advance(1000);
}

journey(
  "a player calls a relic boss, another one helps to beat it, and both are paid once",
  async ({ game, newGame }) => {
    journey.slow();
    const ann = await newGame();
    await game.skip(BEFORE_RELIC);
    await game.login("veteran");
    await ann.login("ann");
    await ann.onServer((player) => updateProfile(player, { chapter: 40 }));
    await receive(ann, Currency.gold, 100_000);
    for (const each of [game, ann]) await each.advance(2000);

    await openRelic(ann);
    await ann.tap("callBtn");
    // The button goes away once the boss has been called, so the veteran does not look for it too
    // early.
    await ann.until(async () => (await ann.sees("callBtn")) === false);

    await journey.step("the veteran finds the boss in his list, and beats it", async () => {
      await openRelic(game);
      await game.until(/ann的首领/);
      // The boss's place in the list is not fixed, so it is looked up by its owner's name. The
      // wait above makes sure that ann's entry is there; otherwise the index would be -1.
      const row = await game.evaluate(({ App }) =>
        App.southRelic.getAllBossData().findIndex(({ name }) => name === "ann"),
      );
      await game.tap(`SouthRelicBossItem[${row}] > challengeBtn`);
      await game.until("NoRewardResultFrame", 90_000);
      await game.advance(2000);
      await game.tap("NoRewardResultFrame > closeBtn");
      await game.until("SouthRelicBossView", 20_000);
    });

    await journey.step("both claim, and neither finds the boss again after a reload", async () => {
      // Both amounts are taken before the first claim, so that each player is compared with his
      // own earlier state.
      const before = { ann: await held(ann, RelicGoods.coin), game: await held(game, RelicGoods.coin) };
      await game.tap("SouthRelicBossItem[0] > getBtn");
      await closeRewards(game);
      await ann.tap("SouthRelicBossView > challengeBtn[0]");
      await closeRewards(ann);
      expect(await held(game, RelicGoods.coin)).toBeGreaterThan(before.game);
      expect(await held(ann, RelicGoods.coin)).toBeGreaterThan(before.ann);
      expect(await gradeOf(ann)).toBe(2);
      await ann.reload();
      await openRelic(ann);
      // With the claimed boss gone ann can call again, and the list of bosses to call is not
      // empty.
      expect(await ann.sees("callBtn")).toBe(true);
      expect(await bossesOf(ann)).toBeGreaterThan(0);
    });

    await journey.step("a sweep repeats the best fight, and leaves the player where he is", async () => {
      const target = await game.evaluate(({ App }) => App.southRelic.getAllBossData()[0]?.owner ?? 0);
      await game.onServer((player) => {
        // A sweep repeats a best fight, so one is written for the owner of the first boss in the
        // list, the same boss that is swept below.
        relicRecordOf(player).best[target] = 5;
      });
      await game.closeFrame(UIConst.SOUTH_RELIC);
      // By the week's calendar.
      await game.openFrame("WeekEnterFrame", ActivityType.WeekEntry1);
      await game.tap("WeekEnterItem[1] > 前往");
      await game.tap("SouthRelicBossItem[0] > mopupBtn");
      await game.tap("SouthRelicMopupPop > sweepBtn");
      await game.until("SouthResultFrame");
      await game.advance(3000);
      await game.tap("SouthResultFrame > closeBtn");
      await game.advance(1000);
      expect(await game.sees("SouthRelicBossView")).toBe(true);
      // The fight in the first step and this sweep make two for the day.
      expect(await game.onServer((player) => todayOf(player).made)).toBe(2);
    });

    await journey.step("a task of the pass pays, and the pass no longer promises what has been taken", async () => {
      const promised = () =>
        ann.evaluate(
          ({ App }, tid) => App.southRelic.getCanVipReward().find((goods) => goods.tid === tid)?.count ?? 0,
          RelicGoods.coin,
        );
      await ann.evaluate(({ SwitchHelps }) => SwitchHelps.openSouthRelic(2));
      // Held and promised coins are both noted before the claim; read afterwards, they would
      // already include it.
      const before = { held: await held(ann, RelicGoods.coin), promised: await promised() };
      await ann.tap("SouthRelicTaskItem[0] > getBtn");
      await closeRewards(ann);
      const gained = (await held(ann, RelicGoods.coin)) - before.held;
      expect(gained).toBeGreaterThan(0);
      // The promise must shrink by exactly what was paid: if 100 were promised and 20 gained, 80
      // remain.
      expect(await promised()).toBe(before.promised - gained);
    });
  },
);
