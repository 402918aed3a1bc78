/*
 * Decides when the demon display and its pages show a red dot. Most checks first ask isRunning, or
 * isShownRunning for the pages about money, and then look for something to claim, take or draw.
 * demonDot joins them for the whole display: a shared group, plus either the tabbed pages or those
 * of the sixth edition, depending on App.dd.currCount. demonChecks offers the checks by name, and
 * the guide route to the camp uses one of them as its condition.
 */
import { isNextFloorDue } from "@/activity/editions/campState";
import { isFeedbackDue } from "@/activity/feedback/feedbackTracks";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { EventName } from "@/core/events/DispatcherManager";
import { anyDot, dotOfChecks, dotWhile, type RedDot } from "@/core/redpoint/RedDot";
import { hide_ios_recharge, isopen } from "@/core/switches/switchTests";
import { DRAW_SWITCH } from "@/draw/hub/protocol";
import { TaskType } from "@/guide/task/protocol";
import { isClaimable } from "@/guide/task/TaskRecord";
import { hasPassTask } from "@/shop/passes/passParts";
import { passChecks } from "@/shop/passes/redPoints";
import { PassType } from "@/shop/passes/rules";
import { growthChecks } from "./growth/redPoints";
import { DEMON_CLICK, DEMON_LUCK, DemonSwitch, SIXTH_EDITION } from "./protocol";
import { chargeRows, DemonGifts, giftRows, packRows, tasksNeeded, yuanNeeded } from "./rules";

export const FeedbackType = { Edition: 3, Sixth: 6 } as const;

/**
 * Goes with the checks to dotOfChecks here and to bindRedPoint on the hub's buttons. A check that
 * starts to read other state needs the event for that state in this list, or its dot may lag
 * behind.
 */
export const DEMON_EVENTS: readonly EventName[] = [
  "DEMON_DISPLAY",
  "TASK_DEMON_DISPLAY",
  "TASK_DEMON_DISPLAY_TRIAL",
  "DEMON_DISPALY_CHARGE",
  "TASK_DEMON_PASS",
  "DEMONS_DEFEND_TASK",
  "VIP_INFO_UPDATE",
  "TOTAL_FIGHT_CHANGE",
  "FU_LI_GUAN",
  "GOODPACKAGE_UPDATE",
  "GOODS_UPDATE",
  "LOTTERY_SKGM",
  "DEMON_DISPLAY_SIXTH",
  "CLICKFLAG",
];

/**
 * The main switch, the page's own switch, the player's entry and a running edition must all hold.
 * Without an argument the main switch stands for both.
 */
const isRunning = (switchId: number = DemonSwitch.Main): boolean =>
  isopen(DemonSwitch.Main, false) && isopen(switchId, false) && App.dd.isEntered && !App.dd.isEnd();

/** Seconds by which the client lets the server open the display first. */
const GRACE_SECONDS = 10;

/** Whether the wait before the display opens is over. */
function isWaitOver(): boolean {
  // A configured 600 makes a wait of 610 seconds, and a missing text counts as 0 and leaves 10. A
  // text that is no number gives NaN, with which the comparison below is false.
  const wait = Number(TemplateManager.getConfigText("DEMON_GOD_BORAN_PARAMS") ?? 0) + GRACE_SECONDS;
  const { onlineSeconds } = App.dd;
  // While the online time is unknown, the wait counts as not over.
  return onlineSeconds !== undefined && onlineSeconds >= wait;
}

/** Whether a reward for finished tasks is reached and not yet claimed. */
function hasTrackReward(mastype: number, taskType: number): boolean {
  // With 5 finished tasks, rewards that ask for 3 and 5 are reached and one that asks for 8 is
  // not; one unclaimed reward among the first two is enough. A row without p2 asks for 0 and is
  // reached from the start.
  const finished = App.dd.getAllDemonTaskFinCount(taskType);
  return giftRows(mastype).some((gift) => finished >= tasksNeeded(gift) && !App.dd.isGetReward(gift.tid));
}

/**
 * Days still to come are left out: on day 2, a claimable task of day 3 gives no dot.
 */
const checkDemonDisplayLeftRed = (day: number): boolean =>
  isRunning() && day <= App.dd.getCurrentDay() && App.dd.getTaskTempsByDay(day).some(isClaimable);

const checkDemonDisplayProRed = (): boolean =>
  isRunning() && hasTrackReward(DemonGifts.TaskTrack, TaskType.DemonDisplay);

function checkDemonDisplayEnterRed(): boolean {
  if (!isopen(DemonSwitch.Main, false) || App.dd.isEnd()) return false;
  // Before the player has entered, the dot only tells that the display can open. The checks below
  // go through isRunning, which is false until then.
  if (!App.dd.isEntered) return isWaitOver();
  return App.dd.getDayData().some(checkDemonDisplayLeftRed) || checkDemonDisplayProRed();
}

const checkDemonDisplayTrialRp = (): boolean =>
  isRunning(DemonSwitch.Trial) &&
  (hasTrackReward(DemonGifts.TrialTrack, TaskType.DemonTrial) ||
    Object.values(App.task.getTasksByType(TaskType.DemonTrial)).some(isClaimable));

const checkDemonCampRp = (): boolean => isRunning(DemonSwitch.Camp) && isNextFloorDue(App.dd);

export const hasDefenceTask = (): boolean =>
  isRunning(DemonSwitch.Camp) && Object.values(App.task.getTasksByType(TaskType.DemonDefence)).some(isClaimable);

/** A node of the defence can be taken, or one of its tasks is done. */
const checkDemonDefendRp = (): boolean =>
  hasDefenceTask() || (isRunning(DemonSwitch.Camp) && isNextFloorDue(App.dd.defence));

/** As `isRunning`, for the pages about money, which some devices must not show. */
const isShownRunning = (switchId?: number): boolean => !hide_ios_recharge() && isRunning(switchId);

/**
 * With 100 yuan paid, an unclaimed row that asks for 60 gives the dot and one that asks for 300
 * does not. An amount not yet known counts as 0.
 */
const checkDemonDisplayChargeRp = (): boolean =>
  isShownRunning(DemonSwitch.Charge) &&
  chargeRows(App.dd.currCount).some(
    (row) => yuanNeeded(row) <= (App.dd.chargeInfo.m ?? 0) && !App.dd.isGetChargeReward(row.tid),
  );

const checkDemonPassRp = (): boolean =>
  isShownRunning() && (passChecks.checkFLGRewardEnterRed(PassType.DemonDisplay) || hasPassTask(TaskType.DemonPass));

const checkFeedBackRewardRed = (): boolean =>
  isShownRunning(DemonSwitch.Feedback) && isFeedbackDue(FeedbackType.Edition);
const checkFeedBackSixthRewardRed = (): boolean =>
  isShownRunning(DemonSwitch.Feedback) && isFeedbackDue(FeedbackType.Sixth);

/** What costs something is no news. */
const checkDemonshowView = (): boolean =>
  isShownRunning() && packRows(App.dd.currCount).some((pack) => !pack.price && App.directBuy.isPackDue(pack));

/**
 * Comparing with true makes a missing offer count as nothing to draw.
 */
const checkDemonDrawViewRp = (): boolean => isRunning() && App.lottery.offer(DEMON_LUCK, 1)?.affordable === true;

const EVERY_EDITION = [checkDemonDisplayChargeRp, checkDemonPassRp, checkFeedBackRewardRed, checkDemonshowView];
const TABBED = [
  checkDemonDisplayEnterRed,
  checkDemonDisplayTrialRp,
  checkDemonCampRp,
  checkDemonDefendRp,
  checkDemonDrawViewRp,
];
/**
 * The draw also needs its own switch here, which the tabbed group does not ask for. The growth
 * checks are wrapped in isRunning to tie them to a running edition.
 */
const OF_THE_SIXTH = [
  checkFeedBackSixthRewardRed,
  () => isopen(DRAW_SWITCH, false) && checkDemonDrawViewRp(),
  () => isRunning() && growthChecks.checkDemonMonkeyRp(),
  () => isRunning() && growthChecks.checkDemonMagicRp(),
];

/**
 * Holds from the player's entry until the click flag is set, which both the hub and the tabbed
 * frame do when they open.
 */
const isUnseen = (): boolean => App.dd.isEntered && !App.funny.checkHasClick(DEMON_CLICK);

/** The hub of the sixth edition lacks some pages, and has others. */
export const demonDot: RedDot = dotWhile(
  () => isopen(DemonSwitch.Main, false) && !App.dd.isEnd(),
  anyDot(
    dotOfChecks([isUnseen, ...EVERY_EDITION], DEMON_EVENTS),
    dotWhile(() => App.dd.currCount !== SIXTH_EDITION, dotOfChecks(TABBED, DEMON_EVENTS)),
    dotWhile(() => App.dd.currCount === SIXTH_EDITION, dotOfChecks(OF_THE_SIXTH, DEMON_EVENTS)),
  ),
);

export const demonChecks = {
  ...growthChecks,
  checkDemonDispalyRp: demonDot.check,
  checkDemonDisplayEnterRed,
  checkDemonDisplayLeftRed,
  checkDemonDisplayProRed,
  checkDemonDisplayTrialRp,
  checkDemonCampRp,
  checkDemonDefendRp,
  checkDemonDisplayChargeRp,
  checkDemonPassRp,
  checkFeedBackRewardRed,
  checkFeedBackSixthRewardRed,
  checkDemonshowView,
  checkDemonDrawViewRp,
  /** The trial has a button of its own. */
  checkWYFengShenRP: checkDemonDisplayTrialRp,
};
