/*
 * Runs a series of ranking races that begin with the opening of the server and follow one another.
 * The day since the opening gives the current step, and nearly everything hangs on that number:
 * which packs are sold, which goals are offered and whose winner may be shown. The boards are
 * built once from the list of races and close on a fixed day. When the step has passed the last
 * race, goals left unclaimed go out by mail.
 */
import { arg, defineServerFeature, ensure, on, type Player } from "@sandbox/server/runtime";
import { GAME_OPEN_SWITCH, GameOpenPush, GameOpenRequest } from "@/activity/gameOpen/protocol";
import {
  DAYS_PER_RACE,
  GAME_OPEN_PACKS,
  GAME_OPEN_RACES,
  gameOpenRewards,
  raceStepOn,
} from "@/activity/gameOpen/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { TaskType } from "@/guide/task/protocol";
import { refuseWithTip } from "../core/notices";
import { companionBoard } from "../shikigami/shikigami";
import { winnerOfLast } from "../social/ranks/lastPeriod";
import { systemBoard } from "../social/ranks/mainBoards";
import { mailLastGoals } from "./lastGoals";
import { notice } from "./unclaimed";

/**
 * Steps count from 1, so a race stands at index step - 1. A step greater than the number of races
 * means that they are over.
 */
const stepNow = ({ world }: Player) => raceStepOn(world.openDay);

/**
 * Step 0 or one past the list finds no race and is refused, as is a race still running. A race
 * without a winner is sent with a score of 0.
 */
function sendWinner(player: Player, step: number): void {
  const race = GAME_OPEN_RACES[step - 1];
  ensure(race && step < stepNow(player), "not over");
  player.push(GameOpenPush.step, { [step]: winnerOfLast(player.world, race.list) ?? { score: 0 } });
}

function settle(player: Player): void {
  if (stepNow(player) > GAME_OPEN_RACES.length) mailLastGoals(player, GAME_OPEN_SWITCH, TaskType.GameOpen);
}

const boards = GAME_OPEN_RACES.map(({ system, ...race }, index) => {
  // Were a race 3 days long, the second would end on day 6 and its board would close its period on
  // day 7.
  const lastDay = (index + 1) * DAYS_PER_RACE;
  const period = {
    rewards: gameOpenRewards(race),
    period: ({ openDay }: { openDay: number }) => openDay === lastDay + 1,
  };
  return [race.list, "channels" in system ? systemBoard(system, period) : companionBoard(period)] as const;
});

export default defineServerFeature({
  activityKinds: { [ActivityType.GameOpenRank]: notice },
  rankBoards: Object.fromEntries(boards),
  /** What was reached in a race can be claimed until all races are over. */
  taskLists: {
    [TaskType.GameOpen]: {
      isOn: (player) => stepNow(player) <= GAME_OPEN_RACES.length,
      // A goal without `p1` counts as 0 and is offered from the start. Goals of past races stay on
      // offer.
      offers: (player, { p1 = 0 }) => p1 <= stepNow(player),
    },
  },
  packChecks: {
    [GAME_OPEN_PACKS](player, { sontype }) {
      // After the last race there is no entry at this index, so its packs are refused too.
      if (GAME_OPEN_RACES[stepNow(player) - 1]?.type !== sontype) refuseWithTip("public035");
    },
  },
  requests: [on(GameOpenRequest.step, [null, arg.count], (player, _empty, step) => sendWinner(player, step))],
  onLogin: settle,
  onNewDay(player) {
    const last = stepNow(player) - 1;
    // On the first race `last` is 0 and nothing is found, so `sendWinner` isn't called. Without
    // this test its refusal would keep `settle` from running.
    if (GAME_OPEN_RACES[last - 1]) sendWinner(player, last);
    settle(player);
  },
});
