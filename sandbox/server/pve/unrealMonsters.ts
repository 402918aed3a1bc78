/*
 * Runs the hunting camps where guild members fell monsters whose treasures go to their guild's
 * bids. Ordinary monsters return after a short while; a rare one comes only during its visits and,
 * once felled on a map, stays away there until the next turn. Two shared records carry this: the
 * kills of each guild since its last treasure, and the maps where the present rare monster has
 * fallen. The visit window changes the rooms that exist, while rooms filled later ask the same
 * condition. Every change of a visit or kill count is pushed to the players it concerns.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  MINUTE,
  on,
  type Player,
  SECOND,
  type World,
  when,
  worldRecord,
} from "@sandbox/server/runtime";
import { CARD_STAR_CONDITION } from "@/advance/shared/protocol";
import { type BossTemp, bossAttributes } from "@/battle/room/rules";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { rewardTier } from "@/pve/bossHall/rules";
import { CampType, campsOfType } from "@/pve/campaign/camps";
import { CampaignPush } from "@/pve/campaign/protocol";
import {
  COST_COUNT,
  UNREAL_LUCK,
  UNREAL_PACKS,
  UNREAL_SWITCH,
  UnrealPush,
  UnrealRequest,
} from "@/pve/unrealMonster/protocol";
import { cardOf, rareWindows, starOf } from "@/pve/unrealMonster/rules";
import { MapPush, MapRequest, NodeState } from "@/world/map/protocol";
import type { BossMode } from "../battle/bossRoom/BossMode";
import {
  newBoss,
  nodeOf,
  pushToRoom,
  type Room,
  type RoomBoss,
  rankingOf,
  rooms,
  sharedRoomKey,
} from "../battle/bossRoom/Room";
import { bossWindow } from "../battle/bossRoom/windows";
import { campOfMap } from "../battle/floorCamp";
import { progressOf } from "../core/conditions";
import { isOpen } from "../core/switches";
import { auctionFor } from "../guild/bids";
import { type Guild, guildChanged, guildOf, guildRecord, onlineMembers } from "../guild/guilds";
import { packState } from "../shop/packStates";
import { givePack, packById, packReceived } from "../shop/packs";
import { nothing } from "../social/groups";
import { personById } from "../social/people/people";
import { asSpoils } from "../world/loot";
import { expel, mapLeft, mapOf, playersOn, refuseEntry } from "../world/maps";
import { bossesOn } from "./bossesOn";
import { bossLuck } from "./bossLuck";
import { huntingCamp } from "./huntingCamp";

const TYPES: readonly number[] = [CampType.UnrealMonster, CampType.GuildUnrealMonster];
const RESPAWN = 2 * MINUTE;
/** The rare monster's first blow, once it has walked to its place. */
const RARE_ARRIVAL = 5 * SECOND;
/** In percent, how often an ordinary monster has treasures for the guild. */
const TREASURE_CHANCE = 20;
/** So many of them bring a guild at least one. */
const SURE_TREASURE = 5;

/** How many ordinary monsters a guild has felled since one had treasures. */
const hunts = guildRecord("unrealHunt", nothing, () => ({ kills: 0 }));

/** The maps on which the present rare monster has fallen. */
const slain = worldRecord("unrealRareSlain", () => ({ maps: [] as number[] }));

const mapIds = () => TYPES.flatMap(campsOfType).map(({ mapid }) => mapid);

const visits = bossWindow({
  name: "unrealRare",
  windows: rareWindows,
  // The other monsters stay, and so may the players.
  maps: () => [],
  // A newcomer changes nothing for the world, so he must not reset the list of the slain. It is
  // cleared before the times are sent, because those are worked out from it. Only rooms that exist
  // already are changed here.
  announce(world, isHere, newcomer) {
    if (newcomer) return;
    slain.of(world).maps = [];
    for (const mapId of mapIds()) {
      const room = rooms.get(world, sharedRoomKey(mapId));
      if (room) (isHere ? bringRare : withdrawRare)(world, room);
      for (const player of world.onlinePlayers()) sendTimes(player, mapId);
    }
  },
});

/**
 * Both must hold: the visit is on, and the monster has not yet fallen on this very map. Its death
 * on one map leaves the others as they are.
 */
const isRareHere = (world: World, mapId: number): boolean =>
  visits.isOpen(world) && !slain.of(world).maps.includes(mapId);

function sendTimes(player: Player, mapId: number): void {
  const isHere = isRareHere(player.world, mapId);
  const turn = visits.nextTurn(player.world, isHere);
  // The map id is part of each key: map 7 is told of by `s_7` and `nt_7`, so messages for several
  // maps do not overwrite one another.
  player.push(MapPush.unrealCampTimes, { [`s_${mapId}`]: Number(isHere), [`nt_${mapId}`]: turn });
}

const isRare = ({ sp }: BossTemp): boolean => sp === 1;

function bringRare(world: World, room: Room): void {
  const temp = bossesOn(room.mapId).find(isRare);
  // A map may have no rare monster, and a room may hold it already; in either case nothing is
  // added, so a repeated call does not double it.
  if (!temp || room.bosses.some((boss) => isRare(boss.temp))) return;
  const boss = newBoss(temp, world.now + RARE_ARRIVAL, bossAttributes(temp));
  room.bosses.push(boss);
  pushToRoom(world, room, MapPush.nodes, [nodeOf(room, boss)]);
}

function withdrawRare(world: World, room: Room): void {
  const gone = room.bosses.filter(({ temp }) => isRare(temp));
  room.bosses = room.bosses.filter(({ temp }) => !isRare(temp));
  // `s` stands after the spread so that it replaces the state that `nodeOf` gives.
  const nodes = gone.map((boss) => ({ ...nodeOf(room, boss), s: NodeState.Gone }));
  if (nodes.length > 0) pushToRoom(world, room, MapPush.nodes, nodes);
}

function sendHunt(player: Player): void {
  const guild = guildOf(player);
  // Without a guild both numbers are 0.
  const c = guild ? hunts.of(player.world, guild).kills : 0;
  player.push(CampaignPush.monsterKills, { t: guild ? SURE_TREASURE : 0, c });
}

function hasTreasure(world: World, guild: Guild): boolean {
  const hunt = hunts.of(world, guild);
  // The kill is counted first, so after four without treasure the fifth makes 5 >= 5 and succeeds
  // without a roll. Before that, a roll of 0 to 19 out of 100 succeeds, which is 20 percent.
  const isFound = ++hunt.kills >= SURE_TREASURE || world.randomBelow(100) < TREASURE_CHANCE;
  // Reset before the members are told, so that they see the new count start at 0.
  if (isFound) hunt.kills = 0;
  for (const member of onlineMembers(world, guild)) sendHunt(member);
  return isFound;
}

/** Whoever holds a monster as it falls brings its treasures to the bids of his guild. */
function felled(world: World, room: Room, boss: RoomBoss): void {
  const { mapId } = room;
  const { temp, owner } = boss;
  // Comes before any question of guilds: the rare monster leaves the room and its map is noted
  // even if nobody can claim the treasure. The map must be noted before the times go out, or they
  // would still show the monster as present.
  if (isRare(temp)) {
    room.bosses = room.bosses.filter((other) => other !== boss);
    slain.of(world).maps.push(mapId);
    for (const player of world.onlinePlayers()) sendTimes(player, mapId);
  }
  // Where nobody owns the monster, the first in its ranking counts as the holder.
  const holder = owner ?? rankingOf(boss)[0];
  const guild = holder === undefined ? undefined : guildOf(personById(world, holder));
  // The order matters, since `hasTreasure` counts a kill and may reset the count. It is reached
  // only for an ordinary monster felled for a guild; a rare one brings treasure without touching
  // the count.
  if (!guild || (!isRare(temp) && !hasTreasure(world, guild))) return;
  const { sp2, sp3 } = campOfMap(mapId);
  const goods = asSpoils(auctionFor(world, guild, String(isRare(temp) ? sp3 : sp2)));
  // The bids are for the guild as a whole, but only its members on this map are shown the drops.
  for (const member of playersOn(world, mapId).filter((player) => guildOf(player) === guild)) {
    member.push(CampaignPush.auctionDrops, goods);
  }
}

const luck = bossLuck("sk106", UNREAL_LUCK);

const camp = huntingCamp({
  name: "unrealMonsters",
  types: TYPES,
  waits: "hyjt",
  termsOf: () => ({ cost: COST_COUNT, times: 1 }),
  ownLuck: luck,
});

const common: Partial<BossMode> = {
  respawn: RESPAWN,
  // Decides what a room is filled with: ordinary monsters at any time, the rare one only while it
  // is present on this map.
  boss: ({ world }, mapId) => bossesOn(mapId).filter((temp) => !isRare(temp) || isRareHere(world, mapId)),
  admit(player) {
    if (!isOpen(player, UNREAL_SWITCH)) refuseEntry("the camps are closed");
    if (!guildOf(player)) refuseEntry("only for members of a guild");
  },
  felled,
};

/**
 * A card without progress counts as 0 stars.
 */
const starFor = (player: Player, pack: GiftPackTemp) => progressOf(player, CARD_STAR_CONDITION, cardOf(pack)) ?? 0;

function sendRewards(player: Player): void {
  const packs = IndulgenceGiftCate.instance.getMasTypeTempByMas(UNREAL_PACKS);
  player.push(UnrealPush.rewards, Object.fromEntries(packs.map((pack) => [pack.tid, packState(player, pack).count])));
}

export default defineServerFeature({
  bossModes: {
    [CampType.UnrealMonster]: camp.mode(({ rank }) => rewardTier(rank), common),
    // Here the guilds fight over the monsters, and the best belongs to whoever holds one.
    [CampType.GuildUnrealMonster]: camp.mode(({ owns }) => (owns ? 0 : 2), { ...common, contested: true }),
  },
  timers: [visits.timer],
  listeners: [
    ...luck.listeners,
    when(mapLeft, camp.onMapLeft),
    when(guildChanged, (player) => {
      // Admission asks for a guild, so a change of guild puts the player out of these camps as
      // well. On no map the type falls back to 0.
      if (TYPES.includes(mapOf(player)?.type ?? 0)) expel(player);
    }),
    when(packReceived, (player, { mastype }) => {
      if (mastype === UNREAL_PACKS) sendRewards(player);
    }),
  ],
  packChecks: {
    [UNREAL_PACKS]: (player, pack) => ensure(starFor(player, pack) >= starOf(pack), "the star is not reached"),
  },
  requests: [
    on(MapRequest.unrealCampTimes, [arg.count], (player, mapId) => {
      // The id comes from the client and would otherwise go straight into the keys of the answer.
      ensure(mapIds().includes(mapId), "no such camp");
      sendTimes(player, mapId);
      sendHunt(player);
    }),
    on(UnrealRequest.claim, [null, arg.count], (player, _empty, tid) => {
      const pack = packById(tid);
      // Only packs of this kind without a price may be asked for here; the star condition stands
      // apart, in the pack check above.
      ensure(pack.mastype === UNREAL_PACKS && !pack.price, "not to be claimed");
      givePack(player, pack);
    }),
  ],
  onNewDay: luck.send,
  onLogin(player) {
    luck.send(player);
    visits.onLogin(player);
    for (const mapId of mapIds()) sendTimes(player, mapId);
    sendRewards(player);
    camp.sendWaits(player);
  },
  onClockSet: visits.onClockSet,
});
