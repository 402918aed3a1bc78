import {
  MINUTE,
  type Player,
  playerRecord,
  SECOND,
  serverEvent,
  type World,
  worldTimer,
} from "@sandbox/server/runtime";
import type { ResultPlayer } from "@/battle/room/protocol";
import { type BossTemp, bossAttributes } from "@/battle/room/rules";
import { CommonPush } from "@/core/common/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { mergeGoods, parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sumOf } from "@/core/utils/lists";
import { MapOutcome, MapPush, type MapResult } from "@/world/map/protocol";
import { giveOrMail, sendMail } from "../../social/mail/mail";
import { cardOf, personById } from "../../social/people/people";
import { asSpoils } from "../../world/loot";
import { forceExit, refuseEntry, refuseLateEntry } from "../../world/maps";
import { lifeOf as lifeOfRole } from "../../world/sharedMaps";
import { type BossMode, type Crew, type FightEnd, isPublic, modeOf, wasTooLate } from "./BossMode";
import { announceCamp, noteKiller } from "./campStates";
import { ATTACK_INTERVAL, awaitFight, timeLeft } from "./clock";
import { bringHelpers, callHelpers, helperRoles } from "./helpers";
import { belongOf, dispossess } from "./ownership";
import {
  crewRoomKey,
  fightOf,
  newBoss,
  nodeOf,
  playersIn,
  pushToRoom,
  type Room,
  type RoomBoss,
  rankingOf,
  rooms,
  seating,
  sharedRoomKey,
} from "./Room";
import { sendRanking } from "./ranking";

/** Within this time a fallen boss stands again before those who have come too late get bored. */
const WORTH_WAITING = 30 * SECOND;

export const bossFightEnded = serverEvent<[sceneType: number, end: FightEnd]>();
/** The player has beaten so many bosses, in a fight or in one that he could leave out. */
export const bossesBeaten = serverEvent<[count: number]>();

/** By scene type. */
const victories = playerRecord("bossVictories", (): Partial<Record<number, number>> => ({}));

/** A boss that falls so soon after a player's link was lost still counts him in. */
const ABSENCE = 3 * MINUTE;

/** Nobody need be there for a shared boss to revive. */
export const revival = worldTimer("bossRevival", (world, key) => {
  const [roomKey = "", bossId] = key.split("/");
  const room = rooms.get(world, roomKey);
  if (room) standUp(world, room, ({ id }) => id === Number(bossId));
});

/** Seats the player before the bosses of a map. A mode with several fights in a row calls it again after a win. */
export function joinFight(player: Player, sceneType: number, mapId: number): void {
  const { world } = player;
  const mode = modeOf(player, sceneType);
  leaveFight(player);
  mode.admit?.(player, mapId);

  const crew = mode.crew?.(player);
  const key = keyOfRoom(player, mode, mapId, crew);
  const room = standingRoom(world, mode, key) ?? newRoom(player, mode, { key, mapId, sceneType });
  if (isDeserted(room, mode)) refuseLateEntry("the boss has just fallen");
  if (playersIn(world, room).length === 0) openRoom(world, room, mode, crew);
  rooms.set(world, key, room);
  delete room.cutOff?.[player.id];

  seating.of(player).seat = { roomKey: key, ranked: 0 };
  if (mode.shared) introduceRoom(player, room);
  presentBosses(player, room, mode);
}

function keyOfRoom(player: Player, { shared }: BossMode, mapId: number, crew?: Crew): string {
  if (crew) return crewRoomKey(crew.id, mapId);
  return shared ? sharedRoomKey(mapId) : `player ${player.id}`;
}

/** The room that is there already. An empty one that is not public is left over from a process that was killed. */
function standingRoom(world: World, mode: BossMode, key: string): Room | undefined {
  const room = rooms.get(world, key);
  return room && (isPublic(mode) || playersIn(world, room).length > 0) ? room : undefined;
}

function presentBosses(player: Player, room: Room, mode: BossMode): void {
  const alive = room.bosses.filter(({ life }) => life > 0);
  if (alive.length > 0)
    player.push(
      MapPush.nodes,
      alive.map((boss) => nodeOf(room, boss)),
    );
  const { seat } = seating.of(player);
  if (seat) awaitFight(player, seat, mode);
}

/** Takes the player out without a result. A boss that is shared with strangers keeps its wounds. */
export function leaveFight(player: Player): void {
  const room = fightOf(player)?.room;
  seating.reset(player);
  if (!room) return;
  const mode = modeOf(player, room.sceneType);
  if (mode.shared) dispossess(player.world, room, player.id);
  if (!isPublic(mode) && playersIn(player.world, room).length === 0) rooms.delete(player.world, room.key);
}

/** Puts the fallen bosses of a room on their feet; those that `isDue` picks, if it is given. */
export function standUp(world: World, room: Room, isDue: (boss: RoomBoss) => boolean = () => true): void {
  const risen = room.bosses.filter((boss) => boss.life <= 0 && isDue(boss));
  if (risen.length === 0) return;
  for (const boss of risen) {
    const { temp, attr } = boss;
    Object.assign(boss, { revivesAt: undefined, owner: undefined }, newBoss(temp, world.now + ATTACK_INTERVAL, attr));
  }
  pushToRoom(
    world,
    room,
    MapPush.nodes,
    risen.map((boss) => nodeOf(room, boss)),
  );
  announceCamp(world, room);
}

/** Bosses have fallen to this fighter's blow: everybody there who has hurt one wins. */
export function winFight(world: World, slayer: number, room: Room, fallen: readonly RoomBoss[]): void {
  const mode = modeOf({ world }, room.sceneType);
  pushToRoom(
    world,
    room,
    MapPush.nodes,
    fallen.map((boss) => nodeOf(room, boss)),
  );
  if (isPublic(mode)) {
    for (const boss of fallen) payForBoss(world, slayer, room, boss);
    if (isDeserted(room, mode)) for (const latecomer of playersIn(world, room)) forceExit(latecomer);
  } else if (room.bosses.every(({ life }) => life <= 0) && fallen[0]) winRoom(world, slayer, room, fallen[0]);
}

function payForBoss(world: World, slayer: number, room: Room, boss: RoomBoss): void {
  const { respawn, felled } = modeOf({ world }, room.sceneType);
  if (respawn) {
    boss.revivesAt = world.now + respawn;
    revival.set(world, boss.revivesAt, `${room.key}/${boss.id}`);
  }
  pushToRoom(world, room, MapPush.bossDeathShow, { id: boss.id });
  noteKiller(world, room.mapId, slayer);
  announceCamp(world, room);
  felled?.(world, room, boss);

  const honours = honoursOf(world, boss, slayer);
  for (const player of [...playersIn(world, room), ...cutOffFrom(world, room)]) {
    if (boss.damage[player.id]) endFight(player, room, boss, { r: MapOutcome.Win, ...honours });
  }
  // Whoever stays there waits for one that belongs to nobody yet.
  if (boss.owner !== undefined) pushToRoom(world, room, MapPush.bossBelong, { id: boss.id });
}

const isSeatedIn = (player: Player, { key }: Room): boolean => seating.of(player).seat?.roomKey === key;

/** They may be back in the game by now, but not at the boss, and may have spent their last challenge at another. */
function cutOffFrom(world: World, room: Room): Player[] {
  const { isSpent } = modeOf({ world }, room.sceneType);
  const recent = Object.entries(room.cutOff ?? {}).filter(([, since]) => world.now < since + ABSENCE);
  return recent
    .map(([id]) => world.player(Number(id)))
    .filter((player) => !isSeatedIn(player, room) && !isSpent?.(player));
}

/** Nothing is left to fight on a shared map, and for long: whoever has not struck the boss would stand there in vain. */
function isDeserted({ bosses }: Room, mode: BossMode): boolean {
  const { stays, respawn = Number.POSITIVE_INFINITY } = mode;
  if (!isPublic(mode) || stays || respawn <= WORTH_WAITING) return false;
  return bosses.length > 0 && bosses.every(({ life }) => life <= 0);
}

/** Nothing stands any more before a player or a crew: the next bosses come, or all have won. */
function winRoom(world: World, slayer: number, room: Room, boss: RoomBoss): void {
  const mode = modeOf({ world }, room.sceneType);
  const players = playersIn(world, room);
  const next = (players[0] && mode.next?.(players[0], room.mapId)) ?? [];
  if (next.length === 0) {
    const honours = mode.shared ? honoursOf(world, boss, slayer) : {};
    for (const player of players) endFight(player, room, boss, { r: MapOutcome.Win, ...honours });
    return;
  }
  room.bosses = next.map((temp) => placeBoss(temp, world.now));
  for (const player of players) presentBosses(player, room, mode);
}

/** Of several bosses, the one told of is the one that the player was at. */
export function loseFight(player: Player, room: Room, cause: "death" | "timeout"): void {
  const woundsOf = ({ damage }: RoomBoss) => damage[player.id] ?? 0;
  const standing = room.bosses.filter(({ life }) => life > 0).sort((a, b) => woundsOf(b) - woundsOf(a));
  const [boss = room.bosses[0]] = standing;
  if (boss) endFight(player, room, boss, { r: MapOutcome.Loss, timeout: cause === "timeout" });
}

function newRoom(player: Player, mode: BossMode, room: Pick<Room, "key" | "mapId" | "sceneType">): Room {
  const temps = [mode.boss ? mode.boss(player, room.mapId) : TemplateManager.getRow("bosstemp", room.mapId)].flat();
  const wounds = mode.wounds?.(player, room.mapId);
  const bosses = temps.flatMap((temp?: BossTemp) => (temp ? placeBoss(temp, player.now, wounds) : []));
  if (bosses.length === 0 && !mode.fallen) refuseEntry("no boss here");
  return { ...room, bosses, helpers: {}, blows: 0 };
}

const placeBoss = (temp: BossTemp, now: number, wounds?: number): RoomBoss =>
  newBoss(temp, now + ATTACK_INTERVAL, bossAttributes(temp), wounds);

/** The first to come finds residents there, and bosses that give him a moment and belong to nobody who has left. */
function openRoom(world: World, room: Room, { shared, residents = 0 }: BossMode, crew?: Crew): void {
  for (const boss of room.bosses) Object.assign(boss, { nextAttackAt: world.now + ATTACK_INTERVAL, owner: undefined });
  room.helpers = {};
  if (crew) bringHelpers(world, room, crew.helpers);
  else if (shared) callHelpers(world, room, residents);
}

function introduceRoom(player: Player, room: Room): void {
  const { world } = player;
  const roles = helperRoles(world, room);
  if (roles.length > 0) player.push(MapPush.rolesEntered, roles);
  for (const boss of room.bosses) {
    if (boss.owner !== undefined && boss.life > 0) player.push(MapPush.bossBelong, belongOf(world, room, boss));
  }
  player.push(MapPush.ownFight, { attr: { lefthp: lifeOfRole(player) } });
}

function endFight(player: Player, room: Room, boss: RoomBoss, outcome: Omit<MapResult, "stype">): void {
  const { sceneType } = room;
  const mode = modeOf(player, sceneType);
  const end = endFor(player, room, boss, outcome.r === MapOutcome.Win);
  const { won, damage } = end;
  const { seat } = seating.of(player);
  const isThere = seat?.roomKey === room.key;
  if (isThere) sendRanking(player, room, seat);
  if (isThere && !(won && mode.stays)) leaveFight(player);

  const rewards = mergeGoods(mode.rewards?.(player, end) ?? parseGoodsList(won ? boss.temp.reward : ""));
  if (isThere) giveOrMail(player, rewards, GoodsReason.Quiet);
  else if (rewards.length > 0) sendMail(player, { key: "boss_felled_absent", args: [boss.temp.name], goods: rewards });
  const result = { stype: sceneType, ...outcome, awards: asSpoils(rewards), damage, nhp: boss.life, mhp: boss.attr.hp };
  if (mode.refund && wasTooLate(end)) {
    mode.refund(player, room.mapId);
    player.push(CommonPush.tip, { key: "foe_felled_by_others" });
  }
  mode.settle?.(player, end);
  if (isThere) player.push(MapPush.result, { ...result, ...mode.result?.(player, end) });
  bossFightEnded.emit(player, sceneType, end);
  if (!won) return;
  victories.of(player)[sceneType] = end.turn + 1;
  if (!mode.areRivals) bossesBeaten.emit(player, 1);
}

function endFor(player: Player, { mapId, sceneType, bosses }: Room, boss: RoomBoss, won: boolean): FightEnd {
  const { id } = player;
  const damage = sumOf(won ? [boss] : bosses, (each) => each.damage[id] ?? 0);
  const ranking = rankingOf(boss);
  const rank = ranking.indexOf(id) + 1 || ranking.length + 1;
  const owns = boss.owner === id;
  const turn = victories.of(player)[sceneType] ?? 0;
  return { mapId, boss: boss.temp, won, life: boss.life, damage, rank, owns, timeLeft: timeLeft(player), turn };
}

function honoursOf(world: World, boss: RoomBoss, slayer: number): Partial<MapResult> {
  const [best = slayer] = rankingOf(boss);
  const owner = boss.owner !== undefined && { owner_player: describe(world, boss.owner) };
  return { no1_player: describe(world, best), lase_player: describe(world, slayer), ...owner };
}

function describe(world: World, id: number): ResultPlayer {
  const { name, sex, hfrm, head, vip, svip } = cardOf(personById(world, id));
  return { name, sex, hfrm, head, vip, svip };
}
