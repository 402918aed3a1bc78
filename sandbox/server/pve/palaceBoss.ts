/*
 * Runs shared, contested palace bosses that can be entered during daily windows. Winning pays one
 * of two tiers of goods, the better one for an owner who holds a ticket, and that ticket is then
 * used up. Tickets come from a daily allowance or are bought for points up to a daily limit. The
 * names of recent victors are kept for the world, filled up with residents where there are too
 * few, and sent to one player or to everybody.
 */
import {
  arg,
  dailyRecord,
  dayOf,
  defineServerFeature,
  ensure,
  MINUTE,
  on,
  type Player,
  type World,
  worldRecord,
} from "@sandbox/server/runtime";
import { ConfigConst } from "@/core/config/ConfigConst";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { BossSwitch } from "@/pve/bossHall/protocol";
import { tierGoods } from "@/pve/bossHall/rules";
import { CampType, campsOfType } from "@/pve/campaign/camps";
import { CampaignPush, CampaignRequest } from "@/pve/campaign/protocol";
import { dailyWindows } from "@/pve/campaign/schedule";
import { PALACE_TICKET, palaceSale } from "@/pve/palaceBoss/protocol";
import type { BossMode, FightEnd } from "../battle/bossRoom/BossMode";
import { rooms, sharedRoomKey } from "../battle/bossRoom/Room";
import { bossWindow } from "../battle/bossRoom/windows";
import { campOfMap, isCampOpen } from "../battle/floorCamp";
import { charge, countOf, give } from "../core/goods/inventory";
import { ensureOpen } from "../core/switches";
import { personById, residents } from "../social/people/people";
import type { Resident } from "../social/people/Resident";
import { refuseEntry, refuseLateEntry } from "../world/maps";
import { bossesOn } from "./bossesOn";
import { dailyTickets } from "./dailyTickets";
import { withTeam } from "./teamSpoils";

/**
 * This limits both the stored names and the list that is shown.
 */
const REMEMBERED = 3;
/** How much more a rare boss pays. */
const RARE_TIMES = 2;
/** Of a resident's power, so much shows on a day. */
const FORM = { least: 0.3, most: 1 };

/**
 * Names run from oldest to newest, so cutting from the end keeps the latest.
 */
const victors = worldRecord("palaceVictors", () => ({ n: [] as string[] }));
const purchases = dailyRecord("palacePurchases", () => ({ bought: 0 }));
const tickets = dailyTickets(BossSwitch.Palace, PALACE_TICKET, 2);

const hours = bossWindow({
  name: "palaceBoss",
  windows: () => dailyWindows(ConfigConst.PALACE_BOSS_OPEN_TIME),
  maps: () => campsOfType(CampType.PalaceBoss).map(({ mapid }) => mapid),
  // With a newcomer the list goes to that player alone; otherwise everyone online gets it.
  announce: (world, _isOpen, newcomer) => {
    for (const player of newcomer ? [newcomer] : world.onlinePlayers()) sendVictors(player);
  },
});

/** Those of whom there is a record, and before them residents who have been there meanwhile. */
function latestVictors(world: World): string[] {
  // The draw is keyed by the day, so the order can change from one day to the next. A resident
  // with power 1000 shows between 300 and 1000.
  const showing = (resident: Resident) =>
    resident.progress.power * resident.chance(`palace ${dayOf(world.now)}`).between(FORM.least, FORM.most);
  const best = residents(world).sort((a, b) => showing(b) - showing(a));
  // Residents stand in front and the cut keeps the end, so recorded names push them out. With
  // residents A, B, C and one recorded X the result is B, C, X; with three recorded names no
  // resident is left.
  return [...best.slice(0, REMEMBERED).map(({ name }) => name), ...victors.of(world).n].slice(-REMEMBERED);
}

const sendVictors = (player: Player) =>
  player.push(CampaignPush.palaceBoss, { n: latestVictors(player.world), bought: purchases.of(player).bought });

/**
 * A palace without a room counts as guarded while the hours are open, since no fight there has
 * hurt its boss. Once a room exists, one living boss is enough.
 */
function isGuarded(world: World, mapId: number): boolean {
  const room = rooms.get(world, sharedRoomKey(mapId));
  return hours.isOpen(world) && (!room || room.bosses.some(({ life }) => life > 0));
}

/**
 * Rewards and settle both ask this, and settle takes the ticket. Rewards must therefore be worked
 * out first: with a last ticket already charged, the owner would get the lower tier.
 */
const opensHoard = (player: Player, { won, owns }: FightEnd) => won && owns && countOf(player, PALACE_TICKET) > 0;

const palaceBoss: BossMode = {
  shared: true,
  contested: true,
  residents: 4,
  respawn: 5 * MINUTE,
  boss: (_player, mapId) => bossesOn(mapId),
  // Both checks must pass: the camp has to be open to this player, and the hour has to be right. A
  // closed hour is refused as a late entry, apart from the ordinary refusal.
  admit(player, mapId) {
    if (!isCampOpen(player, campOfMap(mapId))) refuseEntry("the palace is out of reach");
    if (!hours.isOpen(player.world)) refuseLateEntry("the palace is closed");
  },
  roll: { id: CampaignPush.palaceBossRoll, prize: () => tierGoods("palace_roll", 0) },
  rewards(player, end) {
    if (!end.won) return [];
    // Tier 0 is for the owner with a ticket, tier 1 for every other winner. A boss with sp set
    // passes 2 as the multiplier, others 1.
    const goods = tierGoods(campOfMap(end.mapId).pre, opensHoard(player, end) ? 0 : 1);
    return withTeam(player, end, goods, end.boss.sp ? RARE_TIMES : 1);
  },
  settle(player, end) {
    if (opensHoard(player, end)) charge(player, [{ tid: PALACE_TICKET, count: 1 }], GoodsReason.Use);
  },
  // A boss that falls without an owner leaves the list as it was and sends nothing. The broadcast
  // omits bought, which differs from player to player.
  felled(world, _room, { owner }) {
    if (owner === undefined) return;
    const record = victors.of(world);
    record.n = [...record.n, personById(world, owner).name].slice(-REMEMBERED);
    world.broadcast(CampaignPush.palaceBoss, { n: latestVictors(world) });
  },
};

function buy(player: Player, count: number): void {
  ensureOpen(player, BossSwitch.Palace);
  const { most, price } = palaceSale();
  const record = purchases.of(player);
  // The whole purchase must fit: with a limit of 5 and 3 bought, asking for 3 more is refused
  // rather than cut down to 2.
  ensure(record.bought + count <= most, "no more today");
  charge(player, [{ tid: Currency.point, count: price * count }], GoodsReason.Purchase);
  record.bought += count;
  give(player, [{ tid: PALACE_TICKET, count }], GoodsReason.Purchase);
  sendVictors(player);
}

/**
 * One guarded palace is enough for s to be 1; it is 0 outside the hours or when all the palaces'
 * bosses are dead.
 */
function answerEntry(player: Player): void {
  const isIn = campsOfType(CampType.PalaceBoss).some(({ mapid }) => isGuarded(player.world, mapid));
  player.push(CampaignPush.palaceEntry, { t: CampType.PalaceBoss, s: Number(isIn) });
}

export default defineServerFeature({
  ...tickets,
  bossModes: { [CampType.PalaceBoss]: palaceBoss },
  timers: [hours.timer],
  requests: [
    on(CampaignRequest.enterPalace, [1, CampType.PalaceBoss], answerEntry),
    on(CampaignRequest.buyPalace, [arg.count], buy),
  ],
  // The tickets' own handler is called because this one replaces it. The victors' list goes out
  // again as it carries the day's purchases, which start anew.
  onNewDay(player) {
    tickets.onNewDay(player);
    sendVictors(player);
  },
  onLogin: hours.onLogin,
  onClockSet: hours.onClockSet,
});
