/*
 * Lets each player beat bosses of their own for a limited number of paid victories a day, and lets
 * the privileged sweep those beaten before. Fights and sweeps write the same daily counters, so
 * each lowers what the other can still pay. A daily limit drawn from privileges, together with
 * whether the camp is open, decides admission, rewards and sweeps alike. What was left unused
 * yesterday is offered for retrieval when the daily record turns over.
 */
import {
  DAY,
  dailyRecord,
  dayOf,
  defineServerFeature,
  ensure,
  MINUTE,
  on,
  type Player,
  playerRecord,
} from "@sandbox/server/runtime";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { multiplyGoods, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sumOf } from "@/core/utils/lists";
import { RetrieveType } from "@/guide/retrieve/protocol";
import { type CampTemp, CampType, campsOfType } from "@/pve/campaign/camps";
import { CampaignPush, type Counters } from "@/pve/campaign/protocol";
import { PERSONAL_SWEEP, PERSONAL_VICTORIES, PersonalBossRequest } from "@/pve/personalBoss/protocol";
import { beatenKey, hasBeaten, victoriesLeft } from "@/pve/personalBoss/rules";
import type { BossMode, FightEnd } from "../battle/bossRoom/BossMode";
import { bossesBeaten } from "../battle/bossRoom/fight";
import { campOfMap, isCampOpen } from "../battle/floorCamp";
import { conditionTest, hasPrivilege } from "../core/conditions";
import { give } from "../core/goods/inventory";
import { offerRetrieval } from "../guide/retrieve";
import { refuseEntry } from "../world/maps";

/** By map id: today's victories, and the bosses that have ever been beaten. */
const today = dailyRecord("personalBossesToday", (): Counters => ({}), offerMissed);
/**
 * The keys come from beatenKey and must stay distinct from plain map ids, because stateOf merges
 * these marks with the day's counters into one object.
 */
const beaten = playerRecord("personalBosses", (): Counters => ({}));

const bosses = (): CampTemp[] => campsOfType(CampType.PersonalBoss);

/**
 * The zeros come first so that bosses without a victory today still appear, and real counts then
 * replace them.
 */
function stateOf(player: Player): Counters {
  const none = Object.fromEntries(bosses().map(({ mapid }) => [mapid, 0]));
  return { ...none, ...today.of(player), ...beaten.of(player) };
}

/** @param won A day's victories. */
const leftOf = (player: Player, camp: CampTemp, won = today.of(player)): number => {
  const { masterType, sonType } = PERSONAL_VICTORIES;
  // The number of victories follows the player's present privileges, so a rise during the day
  // opens more at once. A closed camp has none left, whatever the counters say.
  const victories = PrivilegeTempCate.instance.getTotalReward(masterType, sonType, conditionTest(player));
  return isCampOpen(player, camp) ? victoriesLeft(won, camp, victories) : 0;
};

/** How often those who have been beaten before would still pay. */
const sureVictories = (player: Player, won?: Counters) =>
  bosses()
    .filter((camp) => hasBeaten(beaten.of(player), camp))
    .map((camp) => ({ camp, times: leftOf(player, camp, won) }))
    .filter(({ times }) => times > 0);

const spoilsOf = (victories: ReturnType<typeof sureVictories>) =>
  victories.flatMap(({ camp, times }) => multiplyGoods(previewGoods(camp.pre), times));

/**
 * The record handed over may be older than yesterday if the player stayed away. Its counts matter
 * just when its day was yesterday; otherwise yesterday had no victories. The empty object is
 * passed explicitly, as undefined would make leftOf fall back on today's record.
 */
function offerMissed(player: Player, left: Counters, day: number): void {
  const wonYesterday = day === dayOf(player.now - DAY) ? left : {};
  offerRetrieval(player, RetrieveType.PersonalBosses, spoilsOf(sureVictories(player, wonYesterday)));
}

function noteVictories(player: Player, mapId: number, count: number): void {
  const victories = today.of(player);
  // A map without an entry starts from 0, and a sweep can add several victories in one go.
  victories[mapId] = (victories[mapId] ?? 0) + count;
  beaten.of(player)[beatenKey(mapId)] = 1;
}

const send = (player: Player) => player.push(CampaignPush.singleBoss, stateOf(player));

/** It may have been swept in the middle of the fight, and has paid by that. */
const stillPays = (player: Player, { won, mapId }: FightEnd): boolean => won && leftOf(player, campOfMap(mapId)) > 0;

const personalBoss: BossMode = {
  timeLimit: 2 * MINUTE,
  speaksFirst: true,
  admit(player, mapId) {
    if (leftOf(player, campOfMap(mapId)) <= 0) refuseEntry("the boss is out of reach, or has paid for today");
  },
  // This has to be worked out before settle notes the victory. With one victory left, noting it
  // first would bring leftOf to 0 and the fight would pay nothing.
  rewards: (player, end) => (stillPays(player, end) ? previewGoods(campOfMap(end.mapId).pre) : []),
  settle(player, end) {
    if (stillPays(player, end)) {
      noteVictories(player, end.mapId, 1);
      send(player);
    }
  },
};

function sweep(player: Player): void {
  ensure(hasPrivilege(player, PERSONAL_SWEEP.masterType, PERSONAL_SWEEP.sonType), "may not sweep");
  // The list is fixed before any victory is noted, and both the goods and the event use it. Asking
  // again after the loop would find nothing left. Two bosses with 2 and 1 victories give goods for
  // 3 and emit 3.
  const victories = sureVictories(player);
  ensure(victories.length > 0, "no boss is left to sweep");
  for (const { camp, times } of victories) noteVictories(player, camp.mapid, times);
  give(player, spoilsOf(victories), GoodsReason.Reward);
  bossesBeaten.emit(
    player,
    sumOf(victories, ({ times }) => times),
  );
  send(player);
}

export default defineServerFeature({
  bossModes: { [CampType.PersonalBoss]: personalBoss },
  requests: [on(PersonalBossRequest.sweep, [], sweep)],
  onNewDay: send,
  onLogin: send,
});
