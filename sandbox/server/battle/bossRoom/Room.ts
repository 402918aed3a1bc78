import { type Player, SECOND, sessionRecord, type World, worldCollection } from "@sandbox/server/runtime";
import { type BossTemp, bossNodeId } from "@/battle/room/rules";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { PushId } from "@/core/net/messages";
import { PER_MILLE } from "@/core/utils/shares";
import { type BossListEntry, type NodeRecord, NodeState } from "@/world/map/protocol";
import { refuseWithTip } from "../../core/notices";
import type { Crew } from "./BossMode";

/** A boss of a room and the fight against it. */
export interface RoomBoss {
  /** The id of its unit on the map. */
  id: number;
  temp: BossTemp;
  attr: AttrValues & { hp: number };
  life: number;
  /** By the id of the player or resident. */
  damage: Record<number, number>;
  attacks: number;
  nextAttackAt: number;
  /** How often there has been a roll for its treasure. */
  rolls: number;
  /** While a shared boss is dead, if it revives by itself. */
  revivesAt?: number;
  /** On a contested map, whose it is. */
  owner?: number;
}

/** A resident who fights alongside. */
export interface Helper {
  wounds: number;
  nextBlowAt: number;
  revivesAt?: number;
  /** The player who struck last, who is struck in return. */
  foe?: number;
  /** Of a rival, who keeps up with the best player: by boss, what that player had done to it at the rival's last blow. */
  seen?: Record<number, number>;
}

/** A map's bosses, with those who fight them. */
export interface Room {
  key: string;
  mapId: number;
  sceneType: number;
  bosses: RoomBoss[];
  helpers: Record<number, Helper>;
  /** Grows with every blow at a boss, so that a ranking is sent only when it has changed. */
  blows: number;
  /** With strangers: by player, when he has lost his link there. */
  cutOff?: Record<number, number>;
}

/** A player's place in a room. */
export interface Seat {
  roomKey: string;
  /** While a called boss may still be speaking: when it strikes without waiting for the first blow. */
  beginsAt?: number;
  /** While the fight stands still in its middle: since when. */
  heldAt?: number;
  /** In a fight that waits for him: when the player's link was last seen broken. */
  cutOffAt?: number;
  endsAt?: number;
  /** The blows that the last ranking covered. */
  ranked: number;
}

const FEWEST_LIFE_LAYERS = 4;
const MOST_LIFE_LAYERS = 30;

export const rooms = worldCollection<Room>("fightRooms");
export const seating = sessionRecord("seating", (): { seat?: Seat } => ({}));

export const sharedRoomKey = (mapId: number): string => `map ${mapId}`;
const crewPrefix = (crew: Crew["id"]): string => `crew ${crew} `;
export const crewRoomKey = (crew: Crew["id"], mapId: number): string => `${crewPrefix(crew)}${mapId}`;

export interface Fight {
  room: Room;
  seat: Seat;
}

export function fightOf(player: Player): Fight | undefined {
  const { seat } = seating.of(player);
  const room = seat && rooms.get(player.world, seat.roomKey);
  return room && { room, seat };
}

export const isFightingIn = (player: Player, sceneType: number): boolean =>
  fightOf(player)?.room.sceneType === sceneType;

/** For what takes the place of such a fight: one that goes on would pay once more, or undo what was done to the boss. */
export function ensureNotFighting(player: Player, sceneType: number): void {
  if (isFightingIn(player, sceneType)) refuseWithTip("scene_leave_first");
}

/** Those of a crew who fight now. */
export function crewInFight(world: World, crew: Crew["id"]): Player[] {
  return world.onlinePlayers().filter((player) => fightOf(player)?.room.key.startsWith(crewPrefix(crew)));
}

export function playersIn(world: World, room: Room): Player[] {
  return world.onlinePlayers().filter((player) => seating.of(player).seat?.roomKey === room.key);
}

export function pushToRoom<Payload>(world: World, room: Room, id: PushId<Payload>, payload: NoInfer<Payload>): void {
  for (const player of playersIn(world, room)) player.push(id, payload);
}

export function bossOf(room: Room, nodeId: number): RoomBoss | undefined {
  return room.bosses.find(({ id }) => id === nodeId);
}

export function newBoss(temp: BossTemp, now: number, attr: RoomBoss["attr"], wounds = 0): RoomBoss {
  const life = Math.max(1, attr.hp - wounds);
  return { id: bossNodeId(temp.id), temp, attr, life, damage: {}, attacks: 0, rolls: 0, nextAttackAt: now };
}

export function nodeOf(room: Room, { id, temp, life, attr }: RoomBoss): NodeRecord {
  const {
    name,
    model,
    restype,
    head,
    chapter,
    foible,
    godForce,
    place,
    guises,
    forward,
    sp,
    show,
    skillmap,
    buffs,
    withstands,
  } = temp;
  return {
    id,
    nodeType: temp.nodeType ?? room.sceneType,
    name,
    model,
    restype,
    head,
    foible,
    forward,
    sp,
    show,
    skillmap,
    bfl: buffs && [...buffs],
    bfr: withstands && buffsBut(withstands),
    p3: guises,
    level: Math.round(2 * chapter),
    ...TemplateManager.getRow("maptemp", room.mapId)?.boss,
    ...place,
    s: life > 0 ? NodeState.Alive : NodeState.Gone,
    hpc: Math.min(MOST_LIFE_LAYERS, FEWEST_LIFE_LAYERS + Math.floor(chapter)),
    hp: attr.hp,
    attr: { ...attr, lefthp: life, attr_god_force: godForce },
  };
}

/** The buffs without those of some effects. */
function buffsBut(effects: readonly number[]): number[] {
  const others = TemplateManager.getRows("bufftemp").filter(({ type }) => !effects.includes(type));
  return others.map(({ id }) => id);
}

export function listEntryOf(
  { id, temp, life, attr, revivesAt = 0 }: RoomBoss,
  owner: Pick<BossListEntry, "ow" | "owf">,
): BossListEntry {
  const atktime = life > 0 ? 0 : Math.ceil(revivesAt / SECOND);
  return {
    id,
    hd: temp.head,
    fd: temp.quality,
    n: temp.name,
    sp: temp.sp,
    h: Math.ceil((life * PER_MILLE) / attr.hp),
    atktime,
    ...owner,
  };
}

/** Those who have hurt the boss, the greatest damage first. */
export function rankingOf({ damage }: Pick<RoomBoss, "damage">): number[] {
  return Object.entries(damage)
    .sort(([, a], [, b]) => b - a)
    .map(([id]) => Number(id));
}
