import { ensure, type Player } from "@sandbox/server/runtime";
import { DemonPush, DemonSwitch } from "@/activity/demonDisplay/protocol";
import { chargeRows, DemonGifts, feedbackRows, giftRows, tasksNeeded, yuanNeeded } from "@/activity/demonDisplay/rules";
import type { GiftPackTemp } from "@/core/config/rows";
import { parseGoodsList, previewGoods } from "@/core/goods/goodsList";
import { TaskType } from "@/guide/task/protocol";
import { isOpen } from "../../core/switches";
import { takeUnclaimed } from "../../guide/tasks/taskBook";
import { countIn } from "../../shop/packStates";
import { sendMail } from "../../social/mail/mail";
import { type Edition, editionOf, editionRecord } from "../editions";
import { isFeedbackReached } from "../feedback";
import { onlineSecondsToday } from "../onlineTime";

const DAYS = "DEMON_DISPLAY_DAYS";

interface DisplayRecord {
  /** The player has been online long enough for it to open. */
  isEntered: boolean;
  /** Finished tasks: those of the days, and those of the trial. */
  dayTasks: number;
  trialTasks: number;
  /** The rewards claimed for them. */
  rewards: number[];
  floors: number;
  nodes: number;
  /** In yuan. */
  paid: number;
  paidRewards: number[];
}

const beginning = (): DisplayRecord => ({
  isEntered: false,
  dayTasks: 0,
  trialTasks: 0,
  rewards: [],
  floors: 0,
  nodes: 0,
  paid: 0,
  paidRewards: [],
});

const reached = (rows: readonly GiftPackTemp[], needOf: (row: GiftPackTemp) => number, count: number) =>
  rows.filter((row) => count >= needOf(row));

/** The rewards for finished tasks that a player has reached, claimed or not. */
export const reachedRewards = ({ dayTasks, trialTasks }: DisplayRecord): GiftPackTemp[] => [
  ...reached(giftRows(DemonGifts.TaskTrack), tasksNeeded, dayTasks),
  ...reached(giftRows(DemonGifts.TrialTrack), tasksNeeded, trialTasks),
];

export const reachedPaidRewards = ({ paid }: DisplayRecord, look: number): GiftPackTemp[] =>
  reached(chargeRows(look), yuanNeeded, paid);

const FEEDBACK = [DemonGifts.Feedback, DemonGifts.SixthFeedback];
const TASKS = [TaskType.DemonDisplay, TaskType.DemonTrial, TaskType.DemonDefence];

/** An edition is settled before anything else can grow, so its targets stand as they did at its end. */
function feedbackLeft(player: Player, { isEntered, round }: DisplayRecord & { round: number }, look: number) {
  if (!isEntered || !isOpen(player, DemonSwitch.Feedback)) return [];
  const free = FEEDBACK.flatMap((mastype) => feedbackRows(mastype, look)).filter(({ price }) => !price);
  return free.filter((pack) => !countIn(player, pack, round) && isFeedbackReached(player, pack));
}

/** What was reached but not claimed comes by mail. Tasks that were done count for their tracks, as if they had been claimed. */
function settle(player: Player, left: DisplayRecord & { round: number }, look: number): void {
  const tasks = TASKS.flatMap((taskType) => takeUnclaimed(player, taskType));
  const doneOf = (taskType: number) => tasks.filter(({ tt }) => tt === taskType).length;
  const finished = {
    ...left,
    dayTasks: left.dayTasks + doneOf(TaskType.DemonDisplay),
    trialTasks: left.trialTasks + doneOf(TaskType.DemonTrial),
  };
  const due = [
    ...feedbackLeft(player, left, look),
    ...reachedRewards(finished).filter(({ tid }) => !left.rewards.includes(tid)),
    ...reachedPaidRewards(left, look).filter(({ tid }) => !left.paidRewards.includes(tid)),
  ];
  const goods = [
    ...due.flatMap(({ preview }) => previewGoods(preview)),
    ...tasks.flatMap(({ reward }) => parseGoodsList(reward)),
  ];
  if (goods.length > 0) sendMail(player, { key: "demon_over", goods });
}

export const display = editionRecord("demonDisplay", DAYS, beginning, settle);

export const editionFor = ({ world }: Player): Edition => editionOf(world, DAYS);
export const roundFor = (player: Player): number => editionFor(player).round;

export const isRunning = (player: Player, switchId: number = DemonSwitch.Main): boolean =>
  editionFor(player).isOn &&
  display.of(player).isEntered &&
  isOpen(player, DemonSwitch.Main) &&
  isOpen(player, switchId);

export function ensureRunning(player: Player, switchId?: number): void {
  ensure(isRunning(player, switchId), "the display is closed");
}

/** The client never clears what it holds, so every key goes out. */
export function sendDisplay(player: Player): void {
  const { look, startTime, endTime } = editionFor(player);
  const { isEntered, rewards, floors } = display.of(player);
  player.push(DemonPush.display, {
    c: look,
    ac_t: startTime,
    end_t: endTime,
    dr: isEntered ? 1 : 0,
    // A 0 says nothing new to the client, which would count on from yesterday.
    olt: Math.max(1, onlineSecondsToday(player)),
    m: rewards,
    f: floors,
  });
}
