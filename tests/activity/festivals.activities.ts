/*
 * Tells the fortnight journey how to open, earn and claim for festival activities, keyed by
 * activity type. Small builders make the recurring openers and claims; an entry spreads one of
 * them and adds what is special to its type. Any step may be left out, and then the journey uses
 * its default or does nothing.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { ActivityRun } from "@sandbox/server/activity/ActivityRun";
import { countActivity } from "@sandbox/server/activity/activities";
import { createGuild } from "@sandbox/server/guild/guilds";
import { charged } from "@sandbox/server/shop/payments";
import type { Game } from "@tests/driver";
import { receive } from "@tests/support/steps";
import { PLACES, SLOTS } from "@/activity/chargeLottery/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { TREASURES } from "@/activity/universeTreasure/rules";
import { rideSystem } from "@/advance/ride/rideSystem";
import { type ActivityCase, defineActivityCases } from "./defineActivityCases";

const LANTERNS = 11;

/**
 * The type alone is enough here, as a list of one; onHoliday has to name the group as well.
 */
const alone = (type: number): ActivityCase => ({
  open: (game) => game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openFunnyTypes([type]), type),
});
/**
 * Group and type travel as one tuple because evaluate takes a single argument beside the callback.
 * The as const keeps it a pair, so both destructured values are known to be there.
 */
const onHoliday = (type: number): ActivityCase => ({
  open: (game) =>
    game.evaluate(({ SwitchHelps }, [group, type]) => SwitchHelps.openHolidayFunnyFrame(group, type), [
      LANTERNS,
      type,
    ] as const),
});
/** The prize shows once the light has stopped. */
const draw = (button: string) => async (game: Game) => {
  await game.tap(button);
  await game.until("RewardBoxFrame");
};
/**
 * Progress is counted directly on the server, so the deeds themselves need not be played.
 */
const counted = (type: number, amount: number) => (game: Game) =>
  game.onServer((player) => countActivity(player, type, amount));

/**
 * The void drops what open returns, so evaluate has no result to wait for or hand back.
 */
const openTreasure = (type: number) => (game: Game) =>
  game.evaluate(({ App }, type) => void App.ui.open("UniTreasureFrame", type), type);

async function fillPool(game: Game): Promise<void> {
  await game.onServer((player) => {
    const run = ActivityRun.all(player).find(({ activity }) => activity.type === ActivityType.ChargeLottery);
    // Turns a place's index into its position within its level. Levels count from 1, so level 1
    // reads SLOTS[0]; a level without slots subtracts 0. If a level's first slot were 4, the place
    // with index 6 would be stored as 2.
    const chosen = PLACES.map(({ key, level, index }) => [key, index - (SLOTS[level - 1]?.[0] ?? 0)]);
    if (run) run.state.actData.p5.chosen = Object.fromEntries(chosen);
  });
}

/**
 * Each pair in TREASURES yields two entries: the treasure, which is counted to 2 and then drawn,
 * and its tasks, which open the treasure's frame instead of one of their own.
 */
export default defineActivityCases({
  [ActivityType.HolidayTasks]: onHoliday(ActivityType.HolidayTasks),
  [ActivityType.HolidayStages]: {
    ...onHoliday(ActivityType.HolidayStages),
    earn: counted(ActivityType.HolidayStages, 30),
    claim: (game) => game.tap("RewardTrackNode[0] > item"),
  },
  [ActivityType.HolidayGift]: { ...onHoliday(ActivityType.HolidayGift), earn: counted(ActivityType.HolidayGift, 1) },
  [ActivityType.HolidayDraw]: { ...onHoliday(ActivityType.HolidayDraw), claim: draw("lotteryBtn") },
  [ActivityType.GuildPurchase]: {
    earn: (game) =>
      game.onServer((player) => {
        // The guild is created before the payment, so that the player already belongs to one when
        // charged is emitted.
        createGuild(player.world, "同游", player);
        charged.emit(player, 6);
      }),
  },
  [ActivityType.EvilWeapon]: {
    ...alone(ActivityType.EvilWeapon),
    // The second piece is ready before the first, so the page has to open on it.
    earn: (game) => receive(game, itemOf(rideSystem.types.grade ?? 0), 20),
  },
  [ActivityType.ChargeLottery]: {
    // The pool must be filled before the page opens. The draw is made here as part of opening,
    // which is why claim is null: the journey then neither taps again nor compares claim counts.
    async open(game) {
      await fillPool(game);
      await alone(ActivityType.ChargeLottery).open?.(game);
      await game.advance(1000);
      await draw("lotteryBtn")(game);
    },
    claim: null,
  },
  [ActivityType.OneYuanGift]: alone(ActivityType.OneYuanGift),
  [ActivityType.DirectCash]: { ...alone(ActivityType.DirectCash), claim: null },
  ...Object.fromEntries(
    TREASURES.flatMap(([treasure, tasks]) => [
      [treasure, { open: openTreasure(treasure), earn: counted(treasure, 2), claim: draw("sureBtn") }],
      [tasks, { open: openTreasure(treasure) }],
    ]),
  ),
});
