import type { World } from "@sandbox/server/runtime";
import { type BossBelong, MapPush } from "@/world/map/protocol";
import { cardOf, personById } from "../../social/people/people";
import { modeOf } from "./BossMode";
import { areAllies, guildIdOf, lifeIn, standingIn } from "./fighters";
import { pushToRoom, type Room, type RoomBoss, rankingOf } from "./Room";

/** The first to hurt a contested boss owns it. */
export function claimIfFree(world: World, room: Room, boss: RoomBoss, fighter: number): void {
  if (boss.owner === undefined && modeOf({ world }, room.sceneType).contested) give(world, room, boss, fighter);
}

/** What a fighter owned goes to whoever felled him, or else to the best of the others who stand. */
export function dispossess(world: World, room: Room, loser: number, victor?: number): void {
  const standing = new Set(standingIn(world, room));
  for (const boss of room.bosses) {
    if (boss.owner !== loser || boss.life <= 0) continue;
    const heir = victor ?? rankingOf(boss).find((id) => id !== loser && standing.has(id));
    if (heir !== undefined || !standing.has(loser)) give(world, room, boss, heir);
  }
}

export function belongOf(world: World, room: Room, { id, owner }: RoomBoss): BossBelong {
  if (owner === undefined) return { id };
  const person = personById(world, owner);
  const { uid, name, sex, hfrm, head, vip, svip } = cardOf(person);
  return { id, uid, name, sex, hfrm, head, vip, svip, familyid: guildIdOf(person), ...lifeIn(world, room, owner) };
}

function give(world: World, room: Room, boss: RoomBoss, owner: number | undefined): void {
  boss.owner = owner;
  pushToRoom(world, room, MapPush.bossBelong, belongOf(world, room, boss));
  modeOf({ world }, room.sceneType).changed?.(world, room.mapId);
}

/** Every so many-th resident strikes a player for his boss. */
const COVETOUS = 3;

/** The player whose boss a resident wants for himself. */
export function ownerCovetedBy(world: World, room: Room, resident: number): number | undefined {
  if (resident % COVETOUS !== 0 || !modeOf({ world }, room.sceneType).contested) return undefined;
  const owners = room.bosses.flatMap(({ life, owner }) => (life > 0 && owner !== undefined ? owner : []));
  return owners.find((owner) => !(owner in room.helpers) && !areAllies(world, resident, owner));
}
