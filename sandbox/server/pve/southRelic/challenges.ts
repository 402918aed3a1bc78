/*
 * Keeps a player's stock of boss challenges. A record per season holds the stock and the time from
 * which it refills, and a record per day holds what was made and bought. Reads and changes of the
 * stock go through relicRecordOf, which first starts a new season's record and then adds what time
 * has given back. Callers have to ask obstacleOf before spendChallenge, which does not check the
 * daily limit itself.
 */
import { dailyRecord, type Player, playerRecord } from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { recovered } from "@/pve/modes/steps/recovery";
import { RelicGoods } from "@/pve/southRelic/protocol";
import { relicLimits, whyNotForSale } from "@/pve/southRelic/rules";
import { charge, countOf } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { seasonNow } from "./season";

/** What a player has reached in a season, and the challenges left. */
const records = playerRecord("southRelic", () => freshRecord(""));
const today = dailyRecord("southRelicToday", () => ({ made: 0, bought: 0 }));

const freshRecord = (season: string) => ({
  season,
  grade: 1,
  best: {} as Record<number, number>,
  helped: 0,
  count: relicLimits().most,
  countTime: 0,
});

export const todayOf = today.of;

/** Challenges return one after another, up to the most that can be held. */
export function relicRecordOf(player: Player) {
  const record = records.of(player);
  const season = seasonNow(player.world)?.key ?? record.season;
  // The fields are overwritten in place, so the stored object stays the same one. Between seasons
  // the record's own key stands in and nothing is reset.
  if (record.season !== season) Object.assign(record, freshRecord(season));

  const { most, returnSeconds: interval } = relicLimits();
  const supply = { count: record.count, since: record.countTime };
  const { count, since } = recovered(supply, { most, interval, regained: 1 }, player.second);
  return Object.assign(record, { count, countTime: since });
}

/** The text key of what keeps the player from another challenge. */
export function obstacleOf(player: Player): string | undefined {
  if (today.of(player).made >= relicLimits().challenges) return "southrelic15";
  return relicRecordOf(player).count > 0 || countOf(player, RelicGoods.ticket) > 0 ? undefined : "boss4";
}

/** A ticket stands in once no challenge is left. */
export function spendChallenge(player: Player): void {
  const record = relicRecordOf(player);
  // The clock starts when a full stock is first broken into. At 4 of 5, a further spend keeps the
  // time already waited.
  if (record.count >= relicLimits().most) record.countTime = player.second;
  if (record.count > 0) record.count--;
  else charge(player, [{ tid: RelicGoods.ticket, count: 1 }], GoodsReason.Use);
  today.of(player).made++;
}

export function refundChallenge(player: Player): void {
  relicRecordOf(player).count++;
  // The day may have turned since the challenge was spent, and the new day's 0 must not become -1.
  today.of(player).made = Math.max(0, today.of(player).made - 1);
}

export function buyChallenge(player: Player): void {
  const record = relicRecordOf(player);
  const day = today.of(player);
  const refusal = whyNotForSale({ ...day, count: record.count });
  if (refusal) refuseWithTip(refusal);
  charge(player, [{ tid: Currency.point, count: relicLimits().price }], GoodsReason.Purchase);
  day.bought++;
  record.count++;
}
