import { type Player, playerRecord, sessionMemory } from "@sandbox/server/runtime";
import { CommonPush } from "@/core/common/protocol";
import { type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sumOf } from "@/core/utils/lists";
import { PER_MILLE } from "@/core/utils/shares";
import { tierGoods } from "@/pve/bossHall/rules";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush, type Counters } from "@/pve/campaign/protocol";
import { MONSTER_LUCK, MONSTER_PACKS, MONSTER_TICKET } from "@/pve/monsterCamp/protocol";
import { MapPush } from "@/world/map/protocol";
import type { MapTemp } from "@/world/map/rules";
import type { BossMode, FightEnd } from "../battle/bossRoom/BossMode";
import { campOfMap, isCampOpen } from "../battle/floorCamp";
import { charge, countOf } from "../core/goods/inventory";
import { campRate } from "../shop/campRates";
import { refuseEntry } from "../world/maps";
import { bossesOn } from "./bossesOn";
import { type BossLuck, bossLuck } from "./bossLuck";
import { withTeam } from "./teamSpoils";

interface HuntingCamp {
  name: string;
  /** The scene types of its maps. */
  types: readonly number[];
  /** Under which the client keeps when the maps may be entered again. */
  waits: "ymjt" | "hyjt";
  /** The tickets for a monster's spoils, and how many times as large those are. */
  termsOf(player: Player): { cost: number; times: number };
  /** The lucky victories that count in this camp alone. They are used before those that all camps share. */
  ownLuck?: BossLuck;
}

/** Seconds before the same map may be entered again. */
const COOLDOWN = 20;

/** What the present visit has given. */
const spoils = sessionMemory((): { goods: GoodsAmount[] } => ({ goods: [] }));

/** The lucky victories of a day, which all hunting camps share. */
export const hunterLuck = bossLuck("lck70", MONSTER_LUCK);

/** What the player's packs add to the spoils of every hunting camp. */
const packsRaise = (player: Player): number =>
  sumOf(MONSTER_PACKS, (campType) => campRate(player, campType)) / PER_MILLE;

export function sendTickets(player: Player): void {
  player.push(CampaignPush.monsterCoins, { coin: countOf(player, MONSTER_TICKET) });
}

/** Camps whose monsters come back by themselves, and are paid for by tickets. */
export function huntingCamp({ name, types, waits, termsOf, ownLuck }: HuntingCamp) {
  const visits = playerRecord(`${name}Visits`, () => ({ until: {} as Counters }));
  const sendWaits = (player: Player) => player.push(MapPush.leaveTime, { [waits]: visits.of(player).until });
  const canPay = (player: Player) => countOf(player, MONSTER_TICKET) >= termsOf(player).cost;
  const isPaid = (player: Player, { won }: FightEnd) => won && canPay(player);
  const luckOf = (player: Player) => (ownLuck && ownLuck.left(player) > 0 ? ownLuck : hunterLuck);
  const warnIfSpent = (player: Player) => {
    if (!canPay(player)) player.push(CommonPush.tip, { key: "monster_camp_spent" });
  };

  return {
    sendWaits,
    onMapLeft(player: Player, map: MapTemp | undefined, hasLostLink: boolean): void {
      if (!map || hasLostLink || !types.includes(map.type)) return;
      visits.of(player).until[map.id] = player.second + COOLDOWN;
      sendWaits(player);
    },
    /** @param tierOf Which of the camp's rewards a player gets. */
    mode(tierOf: (end: FightEnd) => number, further: Partial<BossMode> = {}): BossMode {
      function rewards(player: Player, end: FightEnd): GoodsAmount[] {
        if (!isPaid(player, end)) return [];
        const times = termsOf(player).times * (1 + packsRaise(player)) * luckOf(player).factor(player);
        return withTeam(player, end, tierGoods(campOfMap(end.mapId).pre, tierOf(end)), times);
      }
      return {
        shared: true,
        stays: true,
        residents: 3,
        boss: (_player, mapId) => bossesOn(mapId),
        rewards,
        settle(player, end) {
          if (!isPaid(player, end)) return;
          const goods = mergeGoods([...spoils.of(player).goods, ...rewards(player, end)]);
          spoils.of(player).goods = goods;
          luckOf(player).spend(player);
          charge(player, [{ tid: MONSTER_TICKET, count: termsOf(player).cost }], GoodsReason.Use);
          player.push(CampaignPush.mapRewards, { stype: CampType.Monster, goods });
          sendTickets(player);
          warnIfSpent(player);
        },
        ...further,
        admit(player, mapId) {
          if (!isCampOpen(player, campOfMap(mapId))) refuseEntry("the camp is out of reach");
          if ((visits.of(player).until[mapId] ?? 0) > player.second) refuseEntry("too soon");
          further.admit?.(player, mapId);
          spoils.reset(player);
          warnIfSpent(player);
        },
      };
    },
  };
}
