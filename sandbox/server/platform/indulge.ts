import {
  arg,
  defineServerFeature,
  ensure,
  gmCommand,
  HOUR,
  MINUTE,
  on,
  type Player,
  playerRecord,
  SECOND,
  startOfDay,
  UTC_OFFSET,
} from "@sandbox/server/runtime";
import { HOUR_SECONDS } from "@/core/time/units";
import { PlatformSwitch } from "@/platform/bridge/protocol";
import { PlatformAwardPre } from "@/platform/bridge/rules";
import { Identity, IndulgePush, IndulgeRequest, type IndulgeState } from "@/platform/indulge/protocol";
import { birthDateOf, ORDER_LIMIT, PlayTime } from "@/platform/indulge/rules";
import { refuseWithTip } from "../core/notices";
import { isOpen } from "../core/switches";
import { givePreview } from "./givePreview";

const ADULT_AGE = 18;
/** The hours at which a minor may play. */
const MINORS_HOURS = { from: 8, until: 22 };
/** The client puts any play time it is told on the screen, so a short one is kept from it. */
const TOLD_FROM = 3 * HOUR_SECONDS;
/** A rest this long starts the play time afresh, be it without a link or with the clock's jump of a device asleep. */
export const FULL_REST = 5 * HOUR;

interface PlayRecord {
  /** Of a registration neither the name nor the number is stored. */
  identity: number;
  /** When a minor's limits end; 0 for anybody else. */
  comesOfAge: number;
  seconds: number;
  countedAt: number;
}

export const playRecord = playerRecord(
  "playTime",
  (): PlayRecord => ({ identity: Identity.Unregistered, comesOfAge: 0, seconds: 0, countedAt: 0 }),
);

function identityOf(player: Player): number {
  const { identity, comesOfAge } = playRecord.of(player);
  const hasGrownUp = identity === Identity.Minor && comesOfAge > 0 && player.now >= comesOfAge;
  return hasGrownUp ? Identity.Adult : identity;
}

function isLimited(player: Player): boolean {
  return identityOf(player) !== Identity.Adult && isOpen(player, PlatformSwitch.Indulge);
}

/** Refuses an income to a player who has played too long. */
export function ensureMayEarn(player: Player): void {
  if (isLimited(player) && playRecord.of(player).seconds >= PlayTime.NoIncome) refuseWithTip("indulge_no_income");
}

/** Refuses an order of this many fen to a player who may not spend so much. */
export function ensureMayOrder(player: Player, fee: number): void {
  ensure(!isLimited(player) || fee <= ORDER_LIMIT, "above the order limit");
}

function stateOf(player: Player): IndulgeState {
  const identity = identityOf(player);
  const { seconds } = playRecord.of(player);
  if (!isLimited(player)) return { ictk: identity };
  const hour = (player.now - startOfDay(player.now)) / HOUR;
  return {
    ictk: identity,
    t: seconds >= TOLD_FROM ? seconds : 0,
    ith: Number(seconds >= PlayTime.Limit),
    as: Number(identity === Identity.Minor && (hour < MINORS_HOURS.from || hour >= MINORS_HOURS.until)),
  };
}

const pushState = (player: Player) => player.push(IndulgePush.state, stateOf(player));

/** Counts by the minute, which spares a write every second. Time that the clock jumps over was not played. */
function countMinute(player: Player): void {
  const record = playRecord.of(player);
  if (player.now - record.countedAt < MINUTE) return;
  const wasTold = Boolean(stateOf(player).t);
  const hasRested = player.now - record.countedAt >= FULL_REST;
  if (hasRested) record.seconds = 0;
  record.countedAt = player.now;
  record.seconds += MINUTE / SECOND;
  const { t, ith, as } = stateOf(player);
  if ((t && !wasTold) || ith || as) pushState(player);
  // A 0 would leave the client with the time from before.
  else if (hasRested && wasTold) player.push(IndulgePush.state, { t: record.seconds });
}

function register(player: Player, cardNumber: string, name: string): void {
  const record = playRecord.of(player);
  ensure(record.identity === Identity.Unregistered, "already registered");
  const birth = birthDateOf(cardNumber);
  if (!name.trim()) refuseWithTip("indulge12");
  if (!birth || birth.getTime() > player.now + UTC_OFFSET) refuseWithTip("indulge13");

  const comesOfAge = birth.setUTCFullYear(birth.getUTCFullYear() + ADULT_AGE) - UTC_OFFSET;
  if (comesOfAge <= player.now) record.identity = Identity.Adult;
  else Object.assign(record, { identity: Identity.Minor, comesOfAge });
  givePreview(player, PlatformAwardPre.realName);
  pushState(player);
}

export default defineServerFeature({
  requests: [
    on(IndulgeRequest.register, [null, null, null, arg.text(), arg.text()], (player, _a, _b, _c, cardNumber, name) =>
      register(player, cardNumber, name),
    ),
  ],
  gm: {
    playtime: gmCommand("防沉迷时长 <分钟>", [arg.natural], (player, minutes) => {
      const record = playRecord.of(player);
      record.seconds = (minutes * MINUTE) / SECOND;
      pushState(player);
    }),
    unregister: gmCommand("清除实名", [], (player) => {
      playRecord.of(player).identity = Identity.Unregistered;
    }),
  },
  onLogin(player) {
    const record = playRecord.of(player);
    if (player.now - record.countedAt >= FULL_REST) record.seconds = 0;
    record.countedAt = player.now;
    pushState(player);
  },
  onSecond: countMinute,
  seedVeteran(player) {
    playRecord.of(player).identity = Identity.Adult;
  },
});
