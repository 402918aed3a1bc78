/*
 * Tells clients how the bosses of shared maps are doing: their life, when they stand again and who
 * felled them first. `stateOf` puts one camp's record together from the live room, or from the
 * boss's template while there is no room. `sendCamps` pushes the records of all shared maps to one
 * player, and `announceCamp` broadcasts those of one map. First killers have a collection of their
 * own, apart from the rooms.
 */
import { type Player, SECOND, type World, worldCollection } from "@sandbox/server/runtime";
import { bossLife } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sumOf } from "@/core/utils/lists";
import type { CampTemp } from "@/pve/campaign/camps";
import { CampaignPush, type CampVo } from "@/pve/campaign/protocol";
import { cardOf, findPerson, type Person, personById } from "../../social/people/people";
import { findMode } from "./BossMode";
import { type Room, rooms, sharedRoomKey } from "./Room";

/** By map id, who was the first to fell its boss. */
const firstKillers = worldCollection<{ id: number }>("firstBossKillers");

export function noteKiller(world: World, mapId: number, id: number): void {
  // Later calls for the same map change nothing, so it can be called without checking first.
  if (!firstKillers.get(world, mapId)) firstKillers.set(world, mapId, { id });
}

export function firstKillerOf(world: World, mapId: number): Person | undefined {
  const killer = firstKillers.get(world, mapId);
  return killer && findPerson(world, killer.id);
}

/** The same, as the client's record of the camp has it. */
export function killerOf(world: World, mapId: number): CampVo {
  const killer = firstKillers.get(world, mapId);
  return killer ? describeKiller(world, killer.id) : {};
}

/** Tells everybody whether the boss of a shared map stands, without which the client lets nobody in. */
export function announceCamp(world: World, { mapId, sceneType }: Room): void {
  for (const camp of TemplateManager.getRows("camptemp").filter(({ mapid }) => mapid === mapId)) {
    world.broadcast(CampaignPush.bossCamps, { [camp.tid]: stateOf(world, camp) });
  }
  // Runs once per call, even if several camps lie on the map or none does.
  findMode({ world }, sceneType)?.changed?.(world, mapId);
}

export function sendCamps(player: Player): void {
  const camps = TemplateManager.getRows("camptemp").filter(({ mapid }) => {
    const map = TemplateManager.getRow("maptemp", mapid);
    return map && findMode(player, map.type)?.shared;
  });
  const states = camps.map((camp) => [camp.tid, stateOf(player.world, camp)]);
  if (states.length > 0) player.push(CampaignPush.bossCamps, Object.fromEntries(states));
}

/** Of bosses that are not about there is nothing to tell. */
export function stateOf(world: World, { mapid }: CampTemp): CampVo {
  const type = TemplateManager.getRow("maptemp", mapid)?.type ?? 0;
  // Compared with `false` on purpose: a mode without `isAbout` yields undefined, and its bosses
  // count as present.
  if (findMode({ world }, type)?.isAbout?.(world) === false) return {};
  const room = rooms.get(world, sharedRoomKey(mapid));
  return { ...lifeOf(mapid, room), ...killerOf(world, mapid) };
}

function lifeOf(mapId: number, room: Room | undefined): CampVo {
  if (!room) {
    const temp = TemplateManager.getRow("bosstemp", mapId);
    // With no room yet, the boss has its full life, or 0 if the map has no row.
    return { h: temp ? bossLife(temp) : 0, atktime: 0 };
  }
  // A living boss counts as 0, so the minimum below is above 0 only when all are dead and have a
  // revival time. Two dead bosses due at 12300 and 9100 ms give 13 and 10, and the client is told
  // 10.
  const revivals = room.bosses.map(({ life, revivesAt = 0 }) => (life > 0 ? 0 : Math.ceil(revivesAt / SECOND)));
  return { h: sumOf(room.bosses, ({ life }) => life), atktime: Math.min(...revivals) };
}

function describeKiller(world: World, id: number): CampVo {
  const { name: fn, sex, head, hfrm: pf } = cardOf(personById(world, id));
  return { fu: id, fn, sex, head, pf };
}
