/*
 * Turns claimed day tasks into activeness, and activeness into reward boxes. A claim raises
 * `acvalue` in the profile, `waitingBoxes` derives the open boxes from the profile, and `claimBox`
 * records in `acbox` how far they were taken. At the start of a new day the goods of yesterday's
 * missed tasks and boxes go out through `dayMissed`, and boxes that still wait are mailed. Both
 * steps read the old profile values, so the reset comes last.
 */
import {
  arg,
  DAY,
  dayOf,
  defineServerFeature,
  ensure,
  on,
  type Player,
  playerRecord,
  serverEvent,
  when,
} from "@sandbox/server/runtime";
import type { TaskTemp } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { DailyRequest, DailySwitch } from "@/guide/daily/protocol";
import { activenessOf, boxGoods, waitingBoxes } from "@/guide/daily/rules";
import { TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { give } from "../core/goods/inventory";
import { profileOf, updateProfile } from "../core/player/profile";
import { ensureOpen, isOpen } from "../core/switches";
import { ensureMayEarn } from "../platform/indulge";
import { mailUnclaimed } from "../social/mail/mail";
import { daily, taskClaimed, weekly } from "./tasks/taskBook";

/** What the player did not get done yesterday. */
export const dayMissed = serverEvent<[missed: { tasks: GoodsAmount[]; boxes: GoodsAmount[] }]>();

/** The task book forgets a day when it ends; this is still known the morning after. */
const lastActiveDay = playerRecord("activeDay", () => ({ day: 0, claimed: [] as number[] }));

function addActiveness(player: Player, row: TaskTemp): void {
  if (row.tt !== TaskType.Day) return;
  const record = lastActiveDay.of(player);
  // The record is renewed by the first claim of a day and not at midnight, which is why
  // `reportMissed` can still read yesterday's claims from it.
  if (record.day !== daily(player)) Object.assign(record, { day: daily(player), claimed: [] });
  record.claimed.push(row.tid);
  updateProfile(player, { acvalue: profileOf(player).acvalue + activenessOf(row) });
}

function claimBox(player: Player, target: number): void {
  ensureOpen(player, DailySwitch.DayTasks);
  ensureMayEarn(player);
  const waiting = waitingBoxes(profileOf(player));
  ensure(waiting.includes(target), "no such box waits");
  // A single number stands for all boxes taken, so lower ones must be paid along with the target.
  // If 20, 40 and 60 wait, a claim of 40 pays 20 and 40 and leaves 60.
  updateProfile(player, { acbox: target });
  give(player, waiting.filter((box) => box <= target).flatMap(boxGoods), GoodsReason.Reward);
}

/** Every task that was done has been claimed by the end of its day. */
function reportMissed(player: Player): void {
  const { day, claimed } = lastActiveDay.of(player);
  // Without a claim yesterday the list is of some older day, so every day task counts as missed
  // and activeness as 0.
  const wasActive = day === dayOf(player.now - DAY);
  const activeness = wasActive ? profileOf(player).acvalue : 0;
  const tasks = taskRows(TaskType.Day).filter(({ tid }) => !(wasActive && claimed.includes(tid)));
  dayMissed.emit(player, {
    tasks: tasks.flatMap(({ reward }) => parseGoodsList(reward)),
    boxes: StaticData.DAILT_ACVALUE_LIST.filter((target) => target > activeness).flatMap(boxGoods),
  });
}

export default defineServerFeature({
  taskLists: {
    [TaskType.Day]: {
      period: daily,
      isOn: (player) => isOpen(player, DailySwitch.DayTasks),
      reason: GoodsReason.Drop,
    },
    [TaskType.Week]: {
      period: weekly,
      isOn: (player) => isOpen(player, DailySwitch.DayTasks),
      reason: GoodsReason.Drop,
    },
  },
  requests: [on(DailyRequest.claimBox, [arg.count], claimBox)],
  listeners: [when(taskClaimed, addActiveness)],
  onNewDay(player) {
    if (!isOpen(player, DailySwitch.DayTasks)) return;
    reportMissed(player);
    // Boxes that were reached but not taken go by mail; `reportMissed` lists just those above the
    // activeness.
    mailUnclaimed(player, waitingBoxes(profileOf(player)).flatMap(boxGoods));
    updateProfile(player, { acvalue: 0, acbox: 0 });
  },
});
