/*
 * Answers whether the mine has something that should draw the player's attention. Each check reads
 * the current state of `App.mine` or `App.rank` when called and keeps nothing itself.
 * `checkMineRedPoint` joins the checks under the mine's switch and adds two reasons of its own: a
 * mine not yet visited and a reward still waiting.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { QVEvent } from "@/core/events/QVEvent";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { RankType } from "@/social/ranks/RankType";
import { MINE_VISITED, MineSwitch } from "./protocol";
import { claimableStages, filledBoxes, mostBoxes } from "./rules";

export const MINE_EVENTS: readonly EventName[] = [
  // Boxes fill by themselves.
  QVEvent.UPDATE_HOUR1,
  "MINE_INFO_UPDATE",
  "MINE_SELF_UPDATE",
  "MINE_REWARD_INFO",
  "RANK_LAST_PLACES",
  "CLICKFLAG",
];

const checkMineStageAward = (): boolean => claimableStages(App.mine.mineInfo).length > 0;
const checkMineSelfAward = (): boolean => App.rank.getIsNeedOpen(RankType.MINE_SELF);
const checkMineGuildAward = (): boolean => App.rank.getIsNeedOpen(RankType.MINE_FAMILY);

/** Whether the player's node will soon have no room for more. While the mine is closed, nobody can open boxes there. */
function checkMineBoxes(): boolean {
  // Half of the room is enough: with room for 8 boxes of 600 seconds each, a node filling since
  // second 1000 counts from second 3400 on, as floor(2400 / 600) = 4.
  const { mineInfo, myMine } = App.mine;
  const { since = 0 } = myMine ?? {};
  return mineInfo.open === 1 && since > 0 && filledBoxes(since, App.clock.serverSecond) >= mostBoxes() / 2;
}

export const mineChecks = {
  checkMineStageAward,
  checkMineSelfAward,
  checkMineGuildAward,
  checkMineRankAward: () => checkMineStageAward() || checkMineSelfAward() || checkMineGuildAward(),
  checkMineBoxes,
  checkMineRedPoint: whileOpen(
    MineSwitch.Mine,
    () =>
      !App.funny.checkHasClick(MINE_VISITED) ||
      checkMineBoxes() ||
      checkMineStageAward() ||
      checkMineSelfAward() ||
      checkMineGuildAward() ||
      Boolean(App.mine.rewardInfo.time),
  ),
};
