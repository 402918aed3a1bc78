import { type Player, SECOND, sessionMemory, type World, worldCollection } from "@sandbox/server/runtime";
import { type BossTemp, bossNodeId } from "@/battle/room/rules";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { PushId } from "@/core/net/messages";
import { PER_MILLE } from "@/core/utils/shares";
import { type BossListEntry, type NodeRecord, NodeState } from "@/world/map/protocol";

/** One boss and the fight against it. */
export interface Room {
  key: string;
  mapId: number;
  sceneType: number;
  boss: BossTemp;
  attr: AttrValues & { hp: number };
  life: number;
  /** By player id. */
  damage: Record<number, number>;
  attacks: number;
  nextAttackAt: number;
  /** While a shared boss is dead. */
  respawnAt?: number;
}

/** A player's place in a room. */
export interface Seat {
  roomKey: string;
  endsAt?: number;
}

const FEWEST_LIFE_LAYERS = 4;
const MOST_LIFE_LAYERS = 30;

export const rooms = worldCollection<Room>("bossRooms");
export const seating = sessionMemory((): { seat?: Seat } => ({}));

export const sharedRoomKey = (mapId: number): string => `map ${mapId}`;

export function fightOf(player: Player): { room: Room; seat: Seat } | undefined {
  const { seat } = seating.of(player);
  const room = seat && rooms.get(player.world, seat.roomKey);
  return room && { room, seat };
}

export function fightersIn(world: World, room: Room): Player[] {
  return world.onlinePlayers().filter((player) => seating.of(player).seat?.roomKey === room.key);
}

export function pushToRoom<Payload>(world: World, room: Room, id: PushId<Payload>, payload: NoInfer<Payload>): void {
  for (const player of fightersIn(world, room)) player.push(id, payload);
}

export const nodeIdOf = (room: Room): number => bossNodeId(room.mapId);

export function nodeOf(room: Room): NodeRecord {
  const { name, model, head, chapter } = room.boss;
  return {
    id: nodeIdOf(room),
    nodeType: room.sceneType,
    name,
    model,
    head,
    level: 2 * chapter,
    ...TemplateManager.getRow("maptemp", room.mapId)?.boss,
    s: room.life > 0 ? NodeState.Alive : NodeState.Gone,
    hpc: Math.min(MOST_LIFE_LAYERS, FEWEST_LIFE_LAYERS + chapter),
    hp: room.attr.hp,
    attr: { ...room.attr, lefthp: room.life },
  };
}

export function listEntryOf(room: Room): BossListEntry {
  const { boss, life, attr, respawnAt = 0 } = room;
  const atktime = life > 0 ? 0 : Math.ceil(respawnAt / SECOND);
  return { id: nodeIdOf(room), hd: boss.head, n: boss.name, h: Math.ceil((life * PER_MILLE) / attr.hp), atktime };
}
