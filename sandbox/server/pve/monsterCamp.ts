import {
  arg,
  defineServerFeature,
  ensure,
  found,
  MINUTE,
  on,
  type Player,
  playerRecord,
  sessionMemory,
  when,
} from "@sandbox/server/runtime";
import { isRowReached } from "@/core/conditions/rules";
import { type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { rewardTier, tierGoods } from "@/pve/bossHall/rules";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush, CampaignRequest } from "@/pve/campaign/protocol";
import {
  CONTESTED_MONSTER_CAMP,
  MONSTER_LUCK,
  MONSTER_SWITCH,
  MONSTER_TICKET,
  MultipleOp,
  multipleRow,
  ticketsPerReward,
} from "@/pve/monsterCamp/protocol";
import { MapPush } from "@/world/map/protocol";
import type { MapTemp } from "@/world/map/rules";
import type { BossMode, FightEnd } from "../battle/bossRoom/BossMode";
import { campOfMap, isCampOpen } from "../battle/floorCamp";
import { conditionTest } from "../core/conditions";
import { charge, countOf } from "../core/goods/inventory";
import { mapLeft, refuseEntry } from "../world/maps";
import { bossesOn } from "./bossesOn";
import { bossLuck } from "./bossLuck";
import { dailyTickets } from "./dailyTickets";
import { withTeam } from "./teamSpoils";

/** Seconds before the same camp may be entered again. */
const COOLDOWN = 20;

const camp = playerRecord("monsterCamp", () => ({ ismu: false, until: {} as Record<string, number> }));
const spoils = sessionMemory((): { goods: GoodsAmount[] } => ({ goods: [] }));
const tickets = dailyTickets(MONSTER_SWITCH, MONSTER_TICKET, 5, sendTickets);
const luck = bossLuck("lck70", MONSTER_LUCK);

const costOf = (player: Player): number => ticketsPerReward(camp.of(player).ismu);
const isPaid = (player: Player, end: FightEnd): boolean => end.won && countOf(player, MONSTER_TICKET) >= costOf(player);

function spoilsOf(player: Player, end: FightEnd, tier: number): GoodsAmount[] {
  if (!isPaid(player, end)) return [];
  const times = costOf(player) * luck.factor(player);
  return withTeam(player, end.mapId, tierGoods(campOfMap(end.mapId).pre, tier), times);
}

function sendTickets(player: Player): void {
  player.push(CampaignPush.monsterCoins, { coin: countOf(player, MONSTER_TICKET) });
}

function monsters(tierOf: (end: FightEnd) => number, contested = false): BossMode {
  const goodsOf = (player: Player, end: FightEnd) => spoilsOf(player, end, tierOf(end));
  return {
    shared: true,
    contested,
    stays: true,
    residents: 3,
    respawn: MINUTE / 2,
    boss: (_player, mapId) => bossesOn(mapId),
    admit(player, mapId) {
      if (!isCampOpen(player, campOfMap(mapId))) refuseEntry("the camp is out of reach");
      if ((camp.of(player).until[mapId] ?? 0) > player.second) refuseEntry("too soon");
      spoils.reset(player);
    },
    rewards: goodsOf,
    settle(player, end) {
      if (!isPaid(player, end)) return undefined;
      const goods = mergeGoods([...spoils.of(player).goods, ...goodsOf(player, end)]);
      spoils.of(player).goods = goods;
      luck.spend(player);
      charge(player, [{ tid: MONSTER_TICKET, count: costOf(player) }], GoodsReason.Use);
      player.push(CampaignPush.mapRewards, { stype: CampType.Monster, goods });
      sendTickets(player);
      return undefined;
    },
  };
}

function onMapLeft(player: Player, map: MapTemp | undefined): void {
  if (map?.type !== CampType.Monster && map?.type !== CONTESTED_MONSTER_CAMP) return;
  const { until } = camp.of(player);
  until[map.id] = player.second + COOLDOWN;
  player.push(MapPush.leaveTime, { ymjt: until });
}

function chooseMultiple(player: Player, op: number): void {
  const row = found(multipleRow(), "no such privilege");
  ensure(op === MultipleOp.Off || isRowReached(row, conditionTest(player)), "no privilege");
  camp.of(player).ismu = op === MultipleOp.On;
  sendChoice(player);
}

const sendChoice = (player: Player) => player.push(CampaignPush.multipleReward, { ismu: camp.of(player).ismu });

export default defineServerFeature({
  ...tickets,
  bossModes: {
    [CampType.Monster]: monsters(({ rank }) => rewardTier(rank)),
    // Here the best belongs to whoever holds the monster.
    [CONTESTED_MONSTER_CAMP]: monsters(({ owns }) => (owns ? 0 : 2), true),
  },
  listeners: [...tickets.listeners, ...luck.listeners, when(mapLeft, onMapLeft)],
  requests: [
    on(CampaignRequest.multipleReward, [arg.oneOf(Object.values(MultipleOp)), CampType.Monster], chooseMultiple),
  ],
  onNewDay(player) {
    tickets.onNewDay(player);
    luck.send(player);
  },
  onLogin(player) {
    luck.send(player);
    sendChoice(player);
    sendTickets(player);
    player.push(MapPush.leaveTime, { ymjt: camp.of(player).until });
  },
});
