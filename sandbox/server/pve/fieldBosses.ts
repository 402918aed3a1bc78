/*
 * Decides who may fight a field boss, what a win pays and how a player's challenges are counted.
 * checkEntry answers a client that asks beforehand. The three boss modes registered below then
 * carry the rules for admission, rewards and settling, and settle is where a won fight takes its
 * challenge. Wins, purchases and tickets all change one count through challenges, kept beside the
 * purchases of the day and the waits by map. Leaving a field map can set such a wait, which both
 * checkEntry and admitToField respect.
 */
import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  MINUTE,
  on,
  type Player,
  playerRecord,
  when,
} from "@sandbox/server/runtime";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { PlayerPush } from "@/core/player/protocol";
import { CONTESTED_FIELD, FIELD_LUCK, FIELD_PURCHASES, FIELD_TICKET_KIND } from "@/pve/bossHall/protocol";
import { fieldChallenges, fieldLimits, rewardTier, tierGoods } from "@/pve/bossHall/rules";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush, CampaignRequest, type Counters, type FieldBossCounts } from "@/pve/campaign/protocol";
import "@/widgets/buy/bossAttempts";
import type { MapTemp } from "@/world/map/rules";
import { type BossMode, findMode } from "../battle/bossRoom/BossMode";
import { stateOf } from "../battle/bossRoom/campStates";
import { rooms, sharedRoomKey } from "../battle/bossRoom/Room";
import { campOfMap, isCampOpen } from "../battle/floorCamp";
import { conditionTest } from "../core/conditions";
import { charge } from "../core/goods/inventory";
import { ticketEffect } from "../core/goods/using";
import { refuseWithTip } from "../core/notices";
import { mapLeft, refuseEntry } from "../world/maps";
import { bossLuck } from "./bossLuck";
import { returningChallenges } from "./returningChallenges";

const RESPAWN = 5 * MINUTE;
const COMPANY = 3;
/**
 * Maps of these types set a wait on leaving and pass checkEntry. The type of the solo bosses is
 * not among them, so neither applies there.
 */
const FIELD_TYPES: readonly number[] = [CampType.FieldBoss, CONTESTED_FIELD, CampType.ActivityBoss];
/** Seconds before whoever has left a boss that stands may come back to it. */
const REENTRY = 10;

/**
 * A new player starts with the full number of challenges, timed from now. Once solo is true,
 * nothing here sets it back.
 */
const records = playerRecord(
  "fieldBosses",
  (player): Required<Pick<FieldBossCounts, "c_" | "time_">> & { solo: boolean } => ({
    c_: fieldLimits().most,
    time_: player.second,
    solo: false,
  }),
);
const purchases = dailyRecord("fieldBossPurchases", () => ({ bought: 0 }));
/** By map id, the second from which the player may come back. */
const waits = playerRecord("fieldBossWaits", (): Counters => ({}));
const luck = bossLuck("lck", FIELD_LUCK);

/**
 * It works on the same records that send reads, so c_ and time_ as pushed are the ones it keeps.
 */
const challenges = returningChallenges({
  timerName: "fieldBossChallenge",
  kept: fieldChallenges,
  recordOf: records.of,
  send(player) {
    const { c_, time_ } = records.of(player);
    player.push(CampaignPush.fieldBossCounts, { c_, time_, ...purchases.of(player) });
  },
});

/**
 * Positive while the player has to wait. With a wait stored as 1010, second 1004 gives 6 and
 * second 1010 gives 0, which lets him in. A map without a wait counts from 0 and so comes out
 * negative.
 */
const secondsToWait = (player: Player, mapId: number): number => (waits.of(player)[mapId] ?? 0) - player.second;

function onMapLeft(player: Player, map: MapTemp | undefined, hasLostLink: boolean): void {
  // Whoever merely lost the connection gets no wait and may come straight back.
  if (!map || hasLostLink || !FIELD_TYPES.includes(map.type)) return;
  const camp = campOfMap(map.id);
  const state = stateOf(player.world, camp);
  if (!state.h) return;
  const entrytime = player.second + REENTRY;
  waits.of(player)[map.id] = entrytime;
  // The wait goes into a copy of the camp's state, since it concerns this player alone and the
  // state belongs to the world.
  player.push(CampaignPush.bossCamps, { [camp.tid]: { ...state, entrytime } });
}

/**
 * A yes from checkEntry reserves nothing, so reach, wait and challenges are tested again on the
 * way in.
 */
function admitToField(player: Player, mapId: number): void {
  if (!isCampOpen(player, campOfMap(mapId))) refuseEntry("the boss is out of reach");
  if (secondsToWait(player, mapId) > 0) refuseEntry("too soon");
  if (challenges.left(player) <= 0) refuseEntry("no challenge is left");
}

/**
 * Each count is multiplied by the luck factor: 3 of a good at factor 2 make 6. The factor is read
 * here and luck is spent in settle, so the prize has to be worked out before settling.
 */
function prizeOf(player: Player, mapId: number, tier: number): GoodsAmount[] {
  const times = luck.factor(player);
  return tierGoods(campOfMap(mapId).pre, tier).map(({ tid, count }) => ({ tid, count: count * times }));
}

/** A challenge is spent by the reward, so whoever gives up has lost nothing. */
export const fieldBoss: BossMode = {
  shared: true,
  residents: COMPANY,
  respawn: RESPAWN,
  admit: admitToField,
  isSpent: (player) => challenges.left(player) <= 0,
  rewards: (player, { won, rank, mapId }) => (won ? prizeOf(player, mapId, rewardTier(rank)) : []),
  settle(player, { won }) {
    if (!won) return;
    challenges.add(player, -1);
    luck.spend(player);
  },
};

const contestedBoss: BossMode = {
  ...fieldBoss,
  contested: true,
  // Rank plays no part here: the owner gets tier 0 and other winners tier 1. Admission and
  // settling come from fieldBoss, so a win costs a challenge from the same count.
  rewards: (player, { won, owns, mapId }) => (won ? prizeOf(player, mapId, owns ? 0 : 1) : []),
};

/** The first ones are fought alone, to learn how it goes, and cost no challenge. */
const soloBoss: BossMode = {
  timeLimit: 2 * MINUTE,
  // Neither waits nor challenges matter here, but the first win closes these bosses to the player.
  admit(player, mapId) {
    if (!isCampOpen(player, campOfMap(mapId))) refuseEntry("the boss is out of reach");
    if (records.of(player).solo) refuseEntry("beyond the first bosses");
  },
  // The tier is fixed at 0 and luck does not multiply it.
  rewards: (_player, { won, mapId }) => (won ? tierGoods(campOfMap(mapId).pre, 0) : []),
  settle(player, { won }) {
    if (!won) return;
    // Has to be set before pushSolo, which sends nothing while the flag is false.
    records.of(player).solo = true;
    pushSolo(player);
  },
};

function pushSolo(player: Player): void {
  if (records.of(player).solo) player.push(PlayerPush.popInfo, { firstsoloboss: 1 });
}

function checkEntry(player: Player, mapId: number): void {
  const type = TemplateManager.getRow("maptemp", mapId)?.type;
  // An unknown map has no row and therefore no type, so it is refused before its camp is looked
  // up.
  ensure(type !== undefined && FIELD_TYPES.includes(type), "no field boss");
  // A type without a mode, or a mode without isAbout, counts as being about.
  ensure(findMode(player, type)?.isAbout?.(player.world) ?? true, "the boss is not about");
  ensure(isCampOpen(player, campOfMap(mapId)) && challenges.left(player) > 0, "may not enter");
  const seconds = secondsToWait(player, mapId);
  if (seconds > 0) refuseWithTip("shura12", seconds);
  const room = rooms.get(player.world, sharedRoomKey(mapId));
  // A room whose bosses are all at zero life is refused. Where there is no room yet, nobody has
  // fought, and entry is allowed.
  if (room && !room.bosses.some(({ life }) => life > 0)) refuseWithTip("shura11");
  player.push(CampaignPush.entryAllowed, { mapId });
}

/**
 * With 2 bought and 5 allowed, a count of 3 passes and a count of 4 is refused whole rather than
 * cut down.
 */
function buy(player: Player, count: number): void {
  const record = purchases.of(player);
  const { masterType, sonType } = FIELD_PURCHASES;
  const allowed = PrivilegeTempCate.instance.getTotalReward(masterType, sonType, conditionTest(player));
  ensure(record.bought + count <= allowed, "no more today");
  const price = found(ConfigManager.instance.getDataByName(ConfigConst.BOSS_MAX_ATK_COUNT)?.[4], "not for sale");
  // Stands before both counts are raised, so if the charge throws, neither the day's purchases nor
  // the challenges have moved.
  charge(player, [{ tid: Currency.point, count: price * count }], GoodsReason.Purchase);
  record.bought += count;
  challenges.add(player, count);
}

export default defineServerFeature({
  bossModes: {
    [CampType.FirstFieldBoss]: soloBoss,
    [CampType.FieldBoss]: fieldBoss,
    [CONTESTED_FIELD]: contestedBoss,
  },
  requests: [
    on(CampaignRequest.checkEntry, [arg.count], checkEntry),
    on(CampaignRequest.buyFieldBoss, [CampType.FieldBoss, arg.count], (player, _type, count) => buy(player, count)),
  ],
  goodsEffects: [ticketEffect(FIELD_TICKET_KIND, challenges.add)],
  timers: [challenges.timer],
  listeners: [...luck.listeners, when(mapLeft, onMapLeft)],
  // The pushed counts include the purchases of the day, so the client needs them anew when the day
  // changes.
  onNewDay(player) {
    challenges.tell(player);
    luck.send(player);
  },
  onLogin(player) {
    challenges.tell(player);
    luck.send(player);
    pushSolo(player);
  },
});
