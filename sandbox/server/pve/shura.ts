/*
 * Runs the shura boss mode: who may enter, what a victory pays, and how challenges are spent,
 * bought and regained. The realm record holds a player's lasting state, and the returning
 * challenges read and write their count and waiting time directly in it. A fight goes through
 * admit, rewards and settle; leaving the map then stamps the time from which the wait for re-entry
 * runs. Rewards must be worked out before settle, which marks the boss as beaten and so ends the
 * claim to the first prize.
 */
import {
  dailyRecord,
  defineServerFeature,
  ensure,
  MINUTE,
  on,
  type Player,
  playerRecord,
  when,
} from "@sandbox/server/runtime";
import { CommonRequest } from "@/core/common/protocol";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { tierGoods } from "@/pve/bossHall/rules";
import { CampType, campsOfType } from "@/pve/campaign/camps";
import { CampaignPush, type CampVo, type Counters } from "@/pve/campaign/protocol";
import { SHURA_SWITCH, SHURA_TICKET_KIND, SHURA_UI_DATA, ShuraRequest } from "@/pve/shura/protocol";
import { REENTRY_SECONDS, SHURA_TYPES, ShuraPrize, shuraChallenges, shuraLimits } from "@/pve/shura/rules";
import { MapPush, MapRequest } from "@/world/map/protocol";
import type { MapTemp } from "@/world/map/rules";
import type { BossMode } from "../battle/bossRoom/BossMode";
import { killerOf, noteKiller } from "../battle/bossRoom/campStates";
import { campOfMap, isCampOpen } from "../battle/floorCamp";
import { charge } from "../core/goods/inventory";
import { ticketEffect } from "../core/goods/using";
import { ensureOpen } from "../core/switches";
import { mapLeft, refuseEntry } from "../world/maps";
import { returningChallenges } from "./returningChallenges";

/** In percent, of each victory. */
const LUCKY_CHANCE = 25;
/** Seconds in which whoever has been beaten recovers. */
const REST = 15;

const realm = playerRecord("shura", (player) => ({
  taleNum: shuraLimits().most,
  taleTime: player.second,
  restsUntil: 0,
  /** By map id: whose boss has been beaten, and when the player last left it. */
  beaten: {} as Counters,
  left: {} as Counters,
}));
/**
 * Daily, unlike the realm record: the count of purchases starts again at 0, while the challenges
 * bought stay.
 */
const purchases = dailyRecord("shuraPurchases", () => ({ buyCount: 0 }));

const challenges = returningChallenges({
  timerName: "shuraChallenge",
  kept: shuraChallenges,
  recordOf: realm.of,
  send(player) {
    const { taleNum, taleTime } = realm.of(player);
    player.push(CampaignPush.taleBoss, { taleNum, taleTime, ...purchases.of(player) });
  },
});

/**
 * Mixes two scopes: the killer belongs to the world, while the time of leaving and the mark of
 * victory are the player's own.
 */
const stateOf = (player: Player, mapId: number): CampVo => ({
  ...killerOf(player.world, mapId),
  entrytime: realm.of(player).left[mapId] ?? 0,
  beaten: mapId in realm.of(player).beaten,
});

/**
 * Called without ids it sends the bosses of all shura types; with ids, just the ones that have
 * changed.
 */
function sendBosses(player: Player, mapIds = SHURA_TYPES.flatMap(campsOfType).map(({ mapid }) => mapid)): void {
  const states = mapIds.map((mapId) => [campOfMap(mapId).tid, stateOf(player, mapId)]);
  player.push(CampaignPush.taleBossList, Object.fromEntries(states));
}

const sendRest = (player: Player) => player.push(MapPush.leaveTime, { shura: realm.of(player).restsUntil });

function prizeOf(player: Player, mapId: number): GoodsAmount[] {
  const { pre } = campOfMap(mapId);
  // The draw runs from 0 to 99, so the 25 values from 0 to 24 are lucky.
  const isLucky = player.world.randomBelow(100) < LUCKY_CHANCE;
  return [
    ...tierGoods(pre, ShuraPrize.Always),
    ...(isLucky ? tierGoods(pre, ShuraPrize.Lucky) : []),
    ...(realm.of(player).beaten[mapId] ? [] : tierGoods(pre, ShuraPrize.First)),
  ];
}

/** A challenge is spent by the victory, so whoever is beaten or gives up has lost nothing. */
const shuraBoss: BossMode = {
  timeLimit: 2 * MINUTE,
  // Nothing is spent here. A player who left at second 1000 is refused while 1000 +
  // REENTRY_SECONDS is above the present second, and admitted once they are equal. Asking for the
  // challenges left first credits those that time has given back.
  admit(player, mapId) {
    const { restsUntil, left } = realm.of(player);
    if (!isCampOpen(player, campOfMap(mapId))) refuseEntry("the boss is out of reach");
    if (restsUntil > player.second || (left[mapId] ?? 0) + REENTRY_SECONDS > player.second) refuseEntry("too soon");
    if (challenges.left(player) <= 0) refuseEntry("no challenge is left");
  },
  rewards: (player, { won, mapId }) => (won ? prizeOf(player, mapId) : []),
  settle(player, { won, mapId }) {
    const record = realm.of(player);
    if (won) {
      challenges.add(player, -1);
      record.beaten[mapId] = 1;
      // Only the first victor in this world is noted, and everybody online is told. A later victor
      // gets the new state of the boss on leaving the map.
      if (killerOf(player.world, mapId).fu === undefined) {
        noteKiller(player.world, mapId, player.id);
        for (const other of player.world.onlinePlayers()) sendBosses(other, [mapId]);
      }
    } else {
      record.restsUntil = player.second + REST;
      sendRest(player);
    }
  },
};

/**
 * A lost link does not count as leaving, so a player who comes back may enter again without the
 * wait.
 */
function onMapLeft(player: Player, map: MapTemp | undefined, hasLostLink: boolean): void {
  if (!map || hasLostLink || !SHURA_TYPES.includes(map.type)) return;
  realm.of(player).left[map.id] = player.second;
  sendBosses(player, [map.id]);
}

function buy(player: Player): void {
  ensureOpen(player, SHURA_SWITCH);
  const record = purchases.of(player);
  const { purchases: most, price } = shuraLimits();
  ensure(record.buyCount < most, "no more today");
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  // Must precede the grant, because adding a challenge also pushes buyCount. The grant has no
  // upper bound: with a full count, a purchase goes one above the most.
  record.buyCount++;
  challenges.add(player, 1);
}

export default defineServerFeature({
  bossModes: Object.fromEntries(SHURA_TYPES.map((type) => [type, shuraBoss])),
  timers: [challenges.timer],
  listeners: [when(mapLeft, onMapLeft)],
  requests: [
    on(CommonRequest.uiData, [SHURA_UI_DATA], challenges.tell),
    on(MapRequest.leaveTime, [CampType.Shura], sendRest),
    on(ShuraRequest.buy, [], buy),
  ],
  goodsEffects: [ticketEffect(SHURA_TICKET_KIND, challenges.add)],
  onNewDay: challenges.tell,
  // Telling the challenges also credits the time spent offline and sets the timer again.
  onLogin(player) {
    challenges.tell(player);
    sendBosses(player);
  },
});
