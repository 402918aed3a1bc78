/*
 * Runs the demon display for a player: entry, two camps of floors, tasks, reward tracks, packs and
 * the pass. `editionFor` tells which edition applies, and the player's progress in it lies in the
 * record behind `display.of`. A check each second sets `isEntered` once the player has been online
 * long enough. Claimed tasks, payments and won floors then raise the record's counters, and the
 * claims compare their rewards with these. Whatever changes the record pushes the part it touched,
 * while `sendAll` renews everything at login, on a new day and when the clock is set.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, when } from "@sandbox/server/runtime";
import { DEFENCE_REWARDS, defenceAt } from "@/activity/demonDisplay/defence/rules";
import {
  DEMON_CLICK,
  DEMON_LUCK,
  DemonOp,
  DemonPush,
  DemonRequest,
  DemonSwitch,
  DemonTask,
  SIXTH_EDITION,
} from "@/activity/demonDisplay/protocol";
import { CAMP_REWARDS, DemonGifts, dayOfEdition, dayOfTask, demonOdds, packRows } from "@/activity/demonDisplay/rules";
import { floorsOf } from "@/activity/editions/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { TaskType } from "@/guide/task/protocol";
import { CampType } from "@/pve/campaign/camps";
import { SellType } from "@/shop/goods/rules";
import { PassType } from "@/shop/passes/rules";
import { campOfMap, floorMode } from "../../battle/floorCamp";
import { give } from "../../core/goods/inventory";
import { countTask, daily, refreshTasks, taskClaimed } from "../../guide/tasks/taskBook";
import { countForPass } from "../../shop/passes/passBook";
import { charged } from "../../shop/payments";
import { type EditionCampRules, editionCamp, sweepEditionCamp } from "../editions";
import { ensureFeedbackReached } from "../feedback";
import { onlineSecondsToday } from "../onlineTime";
import {
  display,
  editionFor,
  ensureRunning,
  isRunning,
  reachedPaidRewards,
  reachedRewards,
  roundFor,
  sendDisplay,
} from "./edition";

const waitSeconds = (): number => Number(TemplateManager.getConfigText("DEMON_GOD_BORAN_PARAMS"));

function sendCharge(player: Player): void {
  const { paid, paidRewards } = display.of(player);
  // The client gets the sum paid in this edition and the ids of the rewards already taken for it.
  player.push(DemonPush.charge, { m: paid, g: paidRewards });
}

const defenceNodes = (): number => {
  const camp = TemplateManager.getRows("camptemp").find(({ type }) => type === CampType.DemonDefence);
  // Without a defence camp in the config there are no floors, and the count is 0.
  return camp ? floorsOf(camp) : 0;
};

const sendDefence = (player: Player): void =>
  player.push(DemonPush.defence, defenceAt(display.of(player).nodes, defenceNodes()));

function sendAll(player: Player): void {
  sendDisplay(player);
  sendCharge(player);
  sendDefence(player);
  // The task lists ask whether the display is running, so they are renewed whenever its state is
  // sent.
  refreshTasks(player);
}

/** Whoever has been online for a while today is let in. */
function openAfterWait(player: Player): void {
  // This runs every second, so it returns early for whoever is already in. With a wait of 60
  // seconds, 59 keep the player out and 60 let them in.
  if (!editionFor(player).isOn || display.of(player).isEntered || onlineSecondsToday(player) < waitSeconds()) return;
  // Has to be set before `sendAll`, so that the pushes and the task lists already find the display
  // entered.
  display.of(player).isEntered = true;
  sendAll(player);
}

const camp: EditionCampRules = {
  ...CAMP_REWARDS,
  // The two camps share their rules but not their progress: this one keeps it in `floors`, and the
  // defence in `nodes`.
  cleared: (player) => display.of(player).floors,
  store(player, floor) {
    // A fight that outlasts its edition is no start into the next one.
    if (editionFor(player).isOn) display.of(player).floors = floor;
    sendDisplay(player);
  },
  // Each edition has its own chapter of this camp, so the floors of another look stay shut even
  // while the display runs.
  isOpen: (player, { chapter }) => isRunning(player, DemonSwitch.Camp) && chapter === editionFor(player).look,
};

const defence: EditionCampRules = {
  ...DEFENCE_REWARDS,
  cleared: (player) => display.of(player).nodes,
  store(player, node) {
    // As in the camp above, the floor is kept only while an edition is on; otherwise the next one
    // would begin with it.
    if (editionFor(player).isOn) display.of(player).nodes = node;
    countTask(player, DemonTask.Node);
    sendDefence(player);
  },
  isOpen: (player) => isRunning(player, DemonSwitch.Camp),
};

function claimReward(player: Player, tid: number): void {
  // Checked first, so rewards can't be taken outside a running display, even if the record still
  // holds enough.
  ensureRunning(player);
  const record = display.of(player);
  const gift = found(
    reachedRewards(record).find((row) => row.tid === tid),
    "nothing to claim",
  );
  // Rewards stay among the reached ones after they are taken, so this list is what stops a second
  // claim.
  ensure(!record.rewards.includes(tid), "claimed already");
  record.rewards.push(tid);
  give(player, previewGoods(gift.preview), GoodsReason.Reward);
  sendDisplay(player);
}

function claimPaidReward(player: Player, tid: number): void {
  ensureRunning(player, DemonSwitch.Charge);
  const record = display.of(player);
  // The rewards for payments differ between editions, so the look picks the rows that the sum paid
  // is held against.
  const gift = found(
    reachedPaidRewards(record, editionFor(player).look).find((row) => row.tid === tid),
    "nothing to claim",
  );
  ensure(!record.paidRewards.includes(tid), "claimed already");
  record.paidRewards.push(tid);
  give(player, previewGoods(gift.preview), GoodsReason.Reward);
  sendCharge(player);
}

/**
 * The two tracks count tasks, while the pass counts points: a task with a `p2` of 50 moves its
 * track by 1, but the pass by 50. Tasks of the defence list match no branch and add to none of
 * these.
 */
function countFinished(player: Player, taskType: number, points: number): void {
  if (taskType === TaskType.DemonDisplay) display.of(player).dayTasks++;
  else if (taskType === TaskType.DemonTrial) display.of(player).trialTasks++;
  else if (taskType === TaskType.DemonPass) countForPass(player, PassType.DemonDisplay, points);
}

const today = (player: Player): number => dayOfEdition(editionFor(player).startTime, player.second);
/**
 * Shared by the lists and the pass that last for a whole edition: a new round is a new period for
 * them. The tasks of the pass renew daily instead.
 */
const ofEdition = { period: roundFor };
/** The sixth edition has no pages for tasks, but for those of its pass. */
const setsTasks = (player: Player, switchId?: number): boolean =>
  isRunning(player, switchId) && editionFor(player).look !== SIXTH_EDITION;
/**
 * Rewards lie in the same table as packs, so a purchase request can name them. This check refuses
 * each one, leaving the claims above as the way to get them.
 */
const notForSale = () => ensure(false, "a reward, not for sale");

export default defineServerFeature({
  draws: {
    [DEMON_LUCK]: {
      check: (player) => ensureRunning(player),
      pools: (player) => demonOdds(editionFor(player).look),
    },
  },
  bossModes: {
    [CampType.DemonDisplay]: floorMode(editionCamp(camp)),
    [CampType.DemonDefence]: floorMode(editionCamp(defence)),
  },
  taskLists: {
    [TaskType.DemonDisplay]: {
      ...ofEdition,
      isOn: (player) => setsTasks(player),
      // On day 3 the tasks of days 1, 2 and 3 are on offer, so a missed day can be caught up on
      // until the edition ends.
      offers: (player, row) => dayOfTask(row) <= today(player),
    },
    [TaskType.DemonTrial]: { ...ofEdition, isOn: (player) => setsTasks(player, DemonSwitch.Trial) },
    [TaskType.DemonPass]: { period: daily, isOn: (player) => isRunning(player) },
    [TaskType.DemonDefence]: { ...ofEdition, isOn: (player) => setsTasks(player, DemonSwitch.Camp) },
  },
  passes: {
    [PassType.DemonDisplay]: {
      ...ofEdition,
      // The pass lasts as long as its edition, and 0 stands for no end while none is on.
      endSecond(player) {
        const { isOn, endTime } = editionFor(player);
        return isOn ? endTime : 0;
      },
    },
  },
  packPeriods: {
    [DemonGifts.Packs]: roundFor,
    [DemonGifts.Feedback]: roundFor,
    [DemonGifts.SixthFeedback]: roundFor,
  },
  packChecks: {
    [DemonGifts.TaskTrack]: notForSale,
    [DemonGifts.TrialTrack]: notForSale,
    [DemonGifts.Charge]: notForSale,
    [DemonGifts.Packs](player, pack) {
      ensureRunning(player);
      // `includes` compares by identity, so `packRows` has to yield the very row objects that are
      // passed in as `pack`.
      ensure(packRows(editionFor(player).look).includes(pack), "another edition's");
    },
    [DemonGifts.Feedback](player, pack) {
      ensureRunning(player, DemonSwitch.Feedback);
      // For feedback the `sontype` names the edition's look. It is compared before the target, so
      // a row of another edition is refused as such, whether or not its target was reached.
      ensure(pack.sontype === editionFor(player).look, "another edition's");
      ensureFeedbackReached(player, pack);
    },
    [DemonGifts.SixthFeedback](player, pack) {
      ensureRunning(player, DemonSwitch.Feedback);
      ensure(pack.sontype === editionFor(player).look, "another edition's");
      ensureFeedbackReached(player, pack);
    },
  },
  flaggedEvents: { [DEMON_CLICK]: (player) => editionFor(player).startTime },
  shopChecks: { [SellType.DemonDisplay]: (player) => ensureRunning(player, DemonSwitch.Shop) },
  requests: [
    on(DemonRequest.display, [DemonOp.SweepFloor, arg.count], (player, _op, mapId) => {
      const temp = campOfMap(mapId);
      // The map id comes with the request and may belong to any camp, but only these two have
      // rules for a sweep here.
      ensure(temp.type === CampType.DemonDisplay || temp.type === CampType.DemonDefence, "another camp");
      sweepEditionCamp(player, temp.type === CampType.DemonDisplay ? camp : defence, temp);
    }),
    on(DemonRequest.display, [DemonOp.Refresh], sendAll),
    on(DemonRequest.display, [DemonOp.ClaimReward, arg.count], (player, _op, tid) => claimReward(player, tid)),
    on(DemonRequest.charge, [null, arg.count], (player, _empty, tid) => claimPaidReward(player, tid)),
  ],
  listeners: [
    when(taskClaimed, (player, { tt, p2 = 0 }) => countFinished(player, tt, p2)),
    when(charged, (player, yuan) => {
      // Payments between editions count for none, so the next one starts with nothing paid.
      if (!editionFor(player).isOn) return;
      display.of(player).paid += yuan;
      sendCharge(player);
    }),
  ],
  onSecond: openAfterWait,
  onLogin: sendAll,
  onNewDay: sendAll,
  onClockSet: sendAll,
});
