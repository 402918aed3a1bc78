/*
 * Decides which new-year pages have something waiting for the player, and builds the dot of the
 * event's button from those answers. Each page's check first asks isRunning, then looks for a
 * claimable task, a reached reward, a free pack or an affordable action. The lists of events name
 * what can change an answer, so a check that comes to depend on new data needs its event in the
 * matching list. The checks keep no state and read the managers anew on each call.
 */
import { canSweepNext } from "@/activity/editions/campState";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { anyDot, dotOfChecks, dotWhile, type RedDot } from "@/core/redpoint/RedDot";
import { isopen } from "@/core/switches/switchTests";
import { TaskType } from "@/guide/task/protocol";
import { isClaimable, type TaskRecord } from "@/guide/task/TaskRecord";
import { GiftStatus, NEW_YEAR_CLICK, NEW_YEAR_LUCK, NewYearSwitch, RebateKind } from "./protocol";
import { areFloorsLeft, giftRows, HuntGoods, NewYearGifts, needOf } from "./rules";

export const NEW_YEAR_EVENTS: readonly EventName[] = [
  "NEW_YEAR",
  "TASK_NEW_YEAR_TRIAL",
  "GOODPACKAGE_UPDATE",
  "VIP_INFO_UPDATE",
  "TOTAL_FIGHT_CHANGE",
  "GOODS_UPDATE",
];
export const DRAW_EVENTS: readonly EventName[] = [...NEW_YEAR_EVENTS, "NEW_YEAR_DRAW", "NEW_YEAR_DRAW_TASK"];
export const HUNTER_EVENTS: readonly EventName[] = [...NEW_YEAR_EVENTS, "NEW_YEAR_HUNTER"];
export const REBATE_EVENTS: readonly EventName[] = [...NEW_YEAR_EVENTS, "TASK_NEW_YEAR_USE_REBATE"];
/**
 * The three lists share the six common events, so the set brings 23 entries down to 11.
 */
const BUTTON_EVENTS = [...new Set([...DRAW_EVENTS, ...HUNTER_EVENTS, ...REBATE_EVENTS, "CLICKFLAG" as const])];

/**
 * Needs the switch of the whole event, that of the page and a running edition, all three.
 */
const isRunning = (switchId: number): boolean =>
  isopen(NewYearSwitch.Main, false) && isopen(switchId, false) && !App.newyear.isEnd();

const tasksOf = (taskType: number): TaskRecord[] => Object.values(App.task.getTasksByType(taskType));

/** Whether a reward for a count is reached and not yet claimed. */
const hasReward = (mastype: number, count: number, isClaimed: (place: number) => boolean): boolean =>
  giftRows(mastype).some((gift, index) => count >= needOf(gift) && !isClaimed(index + 1));

/**
 * A record without its template has no kind to compare and is left out.
 */
export const rebateTasks = (kind: RebateKind): TaskRecord[] =>
  tasksOf(TaskType.NewYearRebate).filter(({ tem }) => tem?.p1 === kind);

/**
 * Lights for a single draw that can be paid for, or for a draw reward to claim. A missing offer
 * counts as not affordable.
 */
function checkNewYearDrawTogRp(): boolean {
  const { newyear } = App;
  if (!isRunning(NewYearSwitch.Draw)) return false;
  const canDraw = App.lottery.offer(NEW_YEAR_LUCK, 1)?.affordable === true;
  return canDraw || hasReward(NewYearGifts.Draws, newyear.getDrawCount(), (place) => newyear.getDrawStatus(place));
}

const checkNewYearDrawTaskRp = (): boolean =>
  isRunning(NewYearSwitch.Draw) && tasksOf(TaskType.NewYearDraw).some(isClaimable);

const checkNewYearDrawRp = (): boolean => checkNewYearDrawTogRp() || checkNewYearDrawTaskRp();

/** Whether a firecracker can still earn something. What is left after the last reward serves in the next edition. */
export function isHuntWorthwhile(): boolean {
  const rewards = giftRows(NewYearGifts.Kills);
  const hasMore = rewards.some((gift) => needOf(gift) > App.newyear.getHunterCount());
  return hasMore && App.goods.getCountByTId(HuntGoods.firecracker) > 0;
}

function checkNewYearHunterRp(): boolean {
  const { newyear } = App;
  if (!isRunning(NewYearSwitch.Hunter)) return false;
  return (
    isHuntWorthwhile() ||
    hasReward(NewYearGifts.Kills, newyear.getHunterCount(), (place) => newyear.getHunterStatus(place))
  );
}

/**
 * Rewards for the number of finished tasks are looked up as packs in App.directBuy, unlike those
 * for draws and kills, whose claimed ids come with the event's own records.
 */
function checkNewYearTrialRp(): boolean {
  if (!isRunning(NewYearSwitch.Trial)) return false;
  const finished = App.newyear.getAllDemonTaskFinCount(TaskType.NewYearTrial);
  const hasTier = giftRows(NewYearGifts.Trial).some(
    (gift) => finished >= needOf(gift) && !App.directBuy.getGoodPackageStatus(gift.mastype, gift.tid),
  );
  return hasTier || tasksOf(TaskType.NewYearTrial).some(isClaimable);
}

/**
 * The trial must be finished first, the same condition under which the hub opens this page. An
 * edition without a camp has no floors left.
 */
function checkNewYearCampRp(): boolean {
  const { newyear } = App;
  const { currCount } = newyear;
  if (!isRunning(NewYearSwitch.Camp) || !newyear.checkTrialFin()) return false;
  return areFloorsLeft(newyear.getCurrCampTemp(currCount), newyear.getCurrChapter(currCount)) && canSweepNext(newyear);
}

/** What costs something is no news. */
const checkNewYearShopRP = (): boolean =>
  isRunning(NewYearSwitch.Shop) &&
  giftRows(NewYearGifts.Shop).some((pack) => !pack.price && App.directBuy.isPackDue(pack));

const checkNewYearUseRebateRP = (kind: RebateKind): boolean =>
  isRunning(NewYearSwitch.Rebate) && rebateTasks(kind).some(isClaimable);

/**
 * Until the player has this mark the button's dot is lit, whatever the gift's state.
 */
const isSeen = (): boolean => App.funny.checkHasClick(NEW_YEAR_CLICK);
const isGift = (status: GiftStatus): boolean => App.newyear.getOpenGiftStatus() === status;

/** The opening gift comes before all else. */
export const newYearDot: RedDot = dotWhile(
  () => isRunning(NewYearSwitch.Main),
  anyDot(
    { check: () => !isSeen() || isGift(GiftStatus.Claimable), events: BUTTON_EVENTS },
    dotWhile(
      () => isSeen() && isGift(GiftStatus.Claimed),
      dotOfChecks(
        [
          ...Object.values(RebateKind).map((kind) => () => checkNewYearUseRebateRP(kind)),
          checkNewYearTrialRp,
          checkNewYearCampRp,
          checkNewYearShopRP,
          checkNewYearDrawRp,
          checkNewYearHunterRp,
        ],
        BUTTON_EVENTS,
      ),
    ),
  ),
);

/**
 * These keys become the names of the shared checks through the type in feature.ts, so renaming one
 * changes it for every caller. The rebate check alone takes an argument, the kind.
 */
export const newYearChecks = {
  checkNewYearRp: newYearDot.check,
  checkNewYearDrawRp,
  checkNewYearDrawTogRp,
  checkNewYearDrawTaskRp,
  checkNewYearHunterRp,
  checkNewYearTrialRp,
  checkNewYearCampRp,
  checkNewYearShopRP,
  checkNewYearUseRebateRP,
};
