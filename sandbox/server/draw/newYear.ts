/*
 * Runs the New Year event: an opening gift, draws, a boss hunt, trial tasks, a shop and a camp of
 * floors. Progress lies in one record per edition, made by beginning and handed to settle, which
 * mails what was earned but not claimed. Requests and events change that record and then push the
 * part concerned. Draws, kills and trial tasks share one form, a count with the ids already
 * claimed, and so share the rule for what is due.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, when } from "@sandbox/server/runtime";
import { parseGoodsList, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import {
  BoxOp,
  GiftStatus,
  HunterOp,
  NEW_YEAR_CLICK,
  NEW_YEAR_LUCK,
  NewYearPush,
  NewYearRequest,
  NewYearSwitch,
  NewYearTask,
} from "@/draw/newYear/protocol";
import {
  BOSS_LIFE,
  CAMP_REWARDS,
  giftRows,
  HuntGoods,
  isTrialFinished,
  NewYearGifts,
  needOf,
  OPENING_GIFT,
} from "@/draw/newYear/rules";
import { TaskType } from "@/guide/task/protocol";
import { CampType } from "@/pve/campaign/camps";
import {
  type Edition,
  type EditionCampRules,
  editionCamp,
  editionOf,
  editionRecord,
  sweepEditionCamp,
} from "../activity/editions";
import { campOfMap, floorMode } from "../battle/floorCamp";
import { charge, give, jadeSpent } from "../core/goods/inventory";
import { ensureOpen, isOpen } from "../core/switches";
import { countTask, daily, refreshTasks, takeUnclaimed, taskClaimed } from "../guide/tasks/taskBook";
import { packReceived } from "../shop/packs";
import { sendMail } from "../social/mail/mail";
import { drawn } from "./shared/draws";

const DAYS = "NEW_YEAR_DAYS";
/** A firecracker takes so much of a boss's life. */
const BLOW = { least: 18, spread: 25 };

/** What has been done, and the ids of the rewards claimed for it. */
interface Tally {
  n: number;
  b: number[];
}
/**
 * A function, because each tally needs an array of its own; a shared one would mix the claims of
 * draws, kills and trial.
 */
const tally = (): Tally => ({ n: 0, b: [] });

const beginning = () => ({
  hasGift: false,
  floors: 0,
  draws: tally(),
  kills: tally(),
  /** Finished tasks. */
  trial: tally(),
  life: BOSS_LIFE,
});

/** What was reached but not claimed comes by mail. Tasks that were done count for the trial, as if they had been claimed. */
function settle(player: Player, { draws, kills, trial }: ReturnType<typeof beginning>): void {
  // Takes the finished tasks of both lists, though just those of the trial raise its count in the
  // next step.
  const tasks = [TaskType.NewYearTrial, TaskType.NewYearRebate].flatMap((taskType) => takeUnclaimed(player, taskType));
  const trialsDone = tasks.filter(({ tt }) => tt === TaskType.NewYearTrial).length;
  // The raised count goes into a copy. With 4 tasks claimed and 2 finished but unclaimed the trial
  // stands at 6, so a gift that needs 5 is mailed as well.
  const due = [
    ...unclaimed(NewYearGifts.Draws, draws),
    ...unclaimed(NewYearGifts.Kills, kills),
    ...unclaimed(NewYearGifts.Trial, { ...trial, n: trial.n + trialsDone }),
  ];
  // Gifts name their goods by a preview id, tasks carry them as a text list, hence the two ways of
  // reading them.
  const goods = [
    ...due.flatMap(({ preview }) => previewGoods(preview)),
    ...tasks.flatMap(({ reward }) => parseGoodsList(reward)),
  ];
  if (goods.length > 0) sendMail(player, { key: "new_year_over", goods });
}

/**
 * Settling and claiming both go through this, so a gift is mailed under the same terms on which it
 * could have been claimed.
 */
const unclaimed = (mastype: number, { n, b }: Tally) =>
  giftRows(mastype).filter((gift) => n >= needOf(gift) && !b.includes(gift.tid));

export const event = editionRecord("newYear", DAYS, beginning, settle);

const editionFor = ({ world }: Player): Edition => editionOf(world, DAYS);
/**
 * Asks without refusing, for lists and camps that are merely shown as closed; ensureRunning is the
 * form for requests.
 */
const isRunning = (player: Player, switchId: number): boolean => editionFor(player).isOn && isOpen(player, switchId);

function ensureRunning(player: Player, switchId: number): void {
  ensureOpen(player, switchId);
  ensure(editionFor(player).isOn, "the event is over");
}

function sendInfo(player: Player): void {
  const { look, startTime, endTime, isOn } = editionFor(player);
  const { hasGift, floors } = event.of(player);
  // A gift already taken shows as claimed even after the event; one not taken turns from claimable
  // to closed when the edition ends.
  const gift = hasGift ? GiftStatus.Claimed : isOn ? GiftStatus.Claimable : GiftStatus.Closed;
  player.push(NewYearPush.info, { c: look, st: startTime, et: endTime, g: gift, f: floors });
}

const sendDraws = (player: Player): void => player.push(NewYearPush.draws, event.of(player).draws);

function sendHunt(player: Player): void {
  const { kills, life } = event.of(player);
  player.push(NewYearPush.hunt, { ...kills, hp: life });
}

/** The client never clears what it holds, so every key goes out, empty or not. */
function sendAll(player: Player): void {
  sendInfo(player);
  sendDraws(player);
  sendHunt(player);
  refreshTasks(player);
}

function claimFor(player: Player, mastype: number, record: Tally, tid: number): void {
  // Searching among the unclaimed gifts refuses a wrong id, a goal not reached and a second claim
  // in one go.
  const gift = found(
    unclaimed(mastype, record).find((row) => row.tid === tid),
    "nothing to claim",
  );
  // The record must be the stored tally and not a copy, or the claim would be forgotten and the
  // gift could be had again.
  record.b.push(tid);
  give(player, previewGoods(gift.preview), GoodsReason.Reward);
}

function claimOpeningGift(player: Player): void {
  ensureRunning(player, NewYearSwitch.Main);
  const record = event.of(player);
  ensure(!record.hasGift, "taken already");
  record.hasGift = true;
  give(player, previewGoods(OPENING_GIFT), GoodsReason.Reward);
  sendInfo(player);
}

function hunt(player: Player): void {
  const record = event.of(player);
  // The firecracker is paid for before the blow is rolled.
  charge(player, [{ tid: HuntGoods.firecracker, count: 1 }], GoodsReason.Use);
  // The spread adds 0 to 24, so a blow takes between 18 and 42.
  record.life -= BLOW.least + player.world.randomBelow(BLOW.spread);
  if (record.life <= 0) {
    record.kills.n++;
    // The next boss starts with full life. What a blow takes beyond zero is lost: 40 against a
    // life of 30 makes one kill and carries nothing over.
    record.life = BOSS_LIFE;
  }
}

const camp: EditionCampRules = {
  ...CAMP_REWARDS,
  cleared: (player) => event.of(player).floors,
  store(player, floor) {
    // A fight that outlasts its edition is no start into the next one.
    if (editionFor(player).isOn) event.of(player).floors = floor;
    // Sent whether or not the floor was stored, so the client sees the count that holds.
    sendInfo(player);
  },
  isOpen: (player, { chapter }) =>
    isRunning(player, NewYearSwitch.Camp) &&
    chapter === editionFor(player).look &&
    isTrialFinished(event.of(player).trial.n),
};

function countDraws(player: Player, type: number, count: number): void {
  if (type !== NEW_YEAR_LUCK) return;
  event.of(player).draws.n += count;
  sendDraws(player);
}

const notForSale = () => ensure(false, "a reward, not for sale");
/**
 * The round of the edition serves as the period of tasks and packs, so both begin anew with the
 * next edition.
 */
const ofEdition = (player: Player): number => editionFor(player).round;
const tasksOfEdition = { period: ofEdition, isOn: (player: Player) => isRunning(player, NewYearSwitch.Main) };

/**
 * The draw tasks spread the common rules first and then set their own period; the other way round,
 * the daily period would be overwritten by that of the edition.
 */
export default defineServerFeature({
  draws: {
    [NEW_YEAR_LUCK]: { check: (player) => ensureRunning(player, NewYearSwitch.Draw) },
  },
  bossModes: { [CampType.NewYear]: floorMode(editionCamp(camp)) },
  taskLists: {
    [TaskType.NewYearTrial]: tasksOfEdition,
    [TaskType.NewYearRebate]: tasksOfEdition,
    [TaskType.NewYearDraw]: { ...tasksOfEdition, period: daily },
  },
  flaggedEvents: { [NEW_YEAR_CLICK]: (player) => editionFor(player).startTime },
  packPeriods: { [NewYearGifts.Trial]: ofEdition, [NewYearGifts.Shop]: ofEdition },
  packChecks: {
    [NewYearGifts.Draws]: notForSale,
    [NewYearGifts.Kills]: notForSale,
    [NewYearGifts.Shop]: (player) => ensureRunning(player, NewYearSwitch.Shop),
    [NewYearGifts.Trial](player, gift) {
      ensureRunning(player, NewYearSwitch.Trial);
      // Trial gifts are had through the packs, so the need is checked here and not by claimFor.
      ensure(event.of(player).trial.n >= needOf(gift), "too few tasks finished");
    },
  },
  requests: [
    on(NewYearRequest.camp, [1, arg.count], (player, _op, mapId) => {
      const temp = campOfMap(mapId);
      // The map id comes from the client and may belong to any camp, so the type is checked before
      // the sweep.
      ensure(temp.type === CampType.NewYear, "another camp");
      sweepEditionCamp(player, camp, temp);
    }),
    on(NewYearRequest.box, [BoxOp.Claim, arg.count], (player, _op, tid) => {
      ensureRunning(player, NewYearSwitch.Draw);
      // Passes the stored tally itself, in which claimFor notes the id; the push after it then
      // shows the claim.
      claimFor(player, NewYearGifts.Draws, event.of(player).draws, tid);
      sendDraws(player);
    }),
    on(NewYearRequest.box, [BoxOp.OpeningGift], claimOpeningGift),
    on(NewYearRequest.hunter, [HunterOp.Claim, arg.count], (player, _op, tid) => {
      ensureRunning(player, NewYearSwitch.Hunter);
      claimFor(player, NewYearGifts.Kills, event.of(player).kills, tid);
      sendHunt(player);
    }),
    on(NewYearRequest.hunter, [HunterOp.Hunt], (player) => {
      ensureRunning(player, NewYearSwitch.Hunter);
      hunt(player);
      sendHunt(player);
    }),
  ],
  listeners: [
    when(drawn, (player, type, { length }) => countDraws(player, type, length)),
    when(taskClaimed, (player, { tt }) => {
      // Counts a task when its reward is claimed, not when it is finished. Finished ones still
      // open at the end are added by settle.
      if (tt === TaskType.NewYearTrial) event.of(player).trial.n++;
    }),
    when(packReceived, (player, { mastype, tid }) => {
      // Notes the gift as claimed, without which settle would mail it a second time.
      if (mastype === NewYearGifts.Trial) event.of(player).trial.b.push(tid);
    }),
    when(jadeSpent, (player, jade) => countTask(player, NewYearTask.SpendJade, jade)),
  ],
  onLogin: sendAll,
  onNewDay: sendAll,
  onClockSet: sendAll,
});
