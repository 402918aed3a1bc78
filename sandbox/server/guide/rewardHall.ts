/*
 * Runs three kinds of rewards: for login days, for minutes online, and for the days of a weekly
 * card. Lasting progress is in `hall`, the current day's in `today`, and `infoOf` joins both into
 * what the client gets and what the step rules read. Each claim goes through `pay`, which checks
 * and gives, and marks the reward afterwards. Online rewards that a day leaves unclaimed are
 * mailed while the feature is open.
 */
import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  MINUTE,
  on,
  type Player,
  playerRecord,
  sessionMemory,
  when,
} from "@sandbox/server/runtime";
import type { GiftPackTemp } from "@/core/config/rows";
import { GoodsReason } from "@/core/goods/protocol";
import { MINUTE_SECONDS } from "@/core/time/units";
import { TaskCondition } from "@/guide/task/protocol";
import {
  type HallStep,
  isWaiting,
  loginSteps,
  onlineMinutes,
  onlineSteps,
  WEEK,
  weeklySteps,
} from "@/guide/welfare/hallRules";
import {
  type HallInfo,
  RewardHallPush,
  RewardHallRequest,
  WEEKLY_CARD,
  WELFARE_SWITCH,
} from "@/guide/welfare/protocol";
import { stageBit } from "@/guide/welfare/rules";
import { give } from "../core/goods/inventory";
import { ensureOpen, isOpen } from "../core/switches";
import { packReceived } from "../shop/packs";
import { mailUnclaimed } from "../social/mail/mail";
import { countTask } from "./tasks/taskBook";

/**
 * The first day counts as a login day, hence the 1. `weekDay` is the index of the card day to be
 * claimed next.
 */
const hall = playerRecord("rewardHall", () => ({ logindays: 1, loginaward: 0, isWeeklyCard: false, weekDay: 0 }));
const today = dailyRecord("rewardHallToday", () => ({ onlinetime: 0, onlineaward: 0, receive: false }), mailOnline);
const stay = sessionMemory((player) => ({ countedAt: player.now }));

const infoOf = (player: Player): HallInfo => ({ ...hall.of(player), ...today.of(player) });

const sendHall = (player: Player) => player.push(RewardHallPush.hall, infoOf(player));

/**
 * Works from the record that is handed in, since `today` may already stand for the new day.
 */
function mailOnline(player: Player, left: Pick<HallInfo, "onlinetime" | "onlineaward">): void {
  if (!isOpen(player, WELFARE_SWITCH)) return;
  const waiting = onlineSteps(left).filter(isWaiting);
  mailUnclaimed(
    player,
    waiting.flatMap(({ goods }) => goods),
  );
}

function pay(player: Player, step: HallStep | undefined): void {
  ensureOpen(player, WELFARE_SWITCH);
  // An index outside the list gives undefined and is refused like a step that does not wait.
  ensure(step !== undefined && isWaiting(step), "no such reward waits");
  give(player, step.goods, GoodsReason.Reward);
  // Sending is put off until the commit because the callers mark the reward after `pay` returns;
  // sent at once, the push would still show it as unclaimed.
  player.beforeCommit(sendHall);
}

function claimLogin(player: Player, index: number): void {
  pay(player, loginSteps(infoOf(player))[index]);
  hall.of(player).loginaward |= stageBit(index);
}

function claimOnline(player: Player, index: number): void {
  pay(player, onlineSteps(infoOf(player))[index]);
  today.of(player).onlineaward |= stageBit(index);
}

function claimWeekly(player: Player): void {
  const record = hall.of(player);
  pay(player, weeklySteps(infoOf(player))[record.weekDay]);
  // The card ends with its last day: if `WEEK` has seven entries, the claim at index 6 raises
  // `weekDay` to 7 and clears the flag, and a new card can be bought.
  record.isWeeklyCard = ++record.weekDay < WEEK.length;
  today.of(player).receive = true;
}

function startCard(player: Player, { tid }: GiftPackTemp): void {
  if (tid !== WEEKLY_CARD.tid) return;
  Object.assign(hall.of(player), { isWeeklyCard: true, weekDay: 0 });
  sendHall(player);
}

/** Counts by the minute, up to the last reward. Time that the clock jumps over was not played. */
function countMinute(player: Player): void {
  if (player.now - stay.of(player).countedAt < MINUTE) return;
  // Set to the present and not one minute further, so a jump of ten minutes counts as one.
  stay.of(player).countedAt = player.now;
  // Stands before the limit below, so online tasks go on counting after the last reward is
  // reached.
  countTask(player, TaskCondition.Online);
  const record = today.of(player);
  // If the longest reward asks for 60 minutes, counting stops at 3600 seconds.
  if (record.onlinetime >= Math.max(...onlineMinutes()) * MINUTE_SECONDS) return;
  record.onlinetime += MINUTE_SECONDS;
  sendHall(player);
}

export default defineServerFeature({
  requests: [
    on(RewardHallRequest.loginReward, [null, arg.count], (player, _empty, day) => claimLogin(player, day - 1)),
    on(RewardHallRequest.onlineAward, [null, arg.natural], (player, _empty, index) => claimOnline(player, index)),
    on(RewardHallRequest.weeklyCard, [null, null], claimWeekly),
  ],
  packChecks: { [WEEKLY_CARD.mastype]: (player) => ensure(!hall.of(player).isWeeklyCard, "a card is running") },
  listeners: [when(packReceived, startCard)],
  onLogin: sendHall,
  onSecond: countMinute,
  onNewDay(player) {
    hall.of(player).logindays++;
    sendHall(player);
  },
});
