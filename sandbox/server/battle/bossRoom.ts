import { arg, defineServerFeature, MINUTE, Order, on, type Player, SECOND, when } from "@sandbox/server/runtime";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { type MapTemp, SceneType } from "@/world/map/rules";
import { mapEntered, mapLeft } from "../world/maps";
import { findMode } from "./bossRoom/BossMode";
import { attackWithBoss, hitReport, strikeBoss } from "./bossRoom/blows";
import { joinFight, leaveFight, loseFight, respawn } from "./bossRoom/fight";
import { fightOf, listEntryOf, rooms, sharedRoomKey } from "./bossRoom/Room";

/** On the chapter map a boss comes only when it is called. */
function onMapEntered(player: Player, map: MapTemp): void {
  if (map.type !== SceneType.Chapter && findMode(player, map.type)) joinFight(player, map.type, map.id);
}

/** A room has no clock of its own: its players drive it, so an empty one costs nothing. */
function runRoom(player: Player): void {
  const fight = fightOf(player);
  if (!fight) return;
  const { room, seat } = fight;
  if (seat.endsAt && player.now >= seat.endsAt) loseFight(player, room, "timeout");
  else if (room.life > 0 && player.now >= room.nextAttackAt) attackWithBoss(player, room);
  else if (room.life <= 0 && player.now >= (room.respawnAt ?? 0)) respawn(player, room);
}

function listBosses(player: Player, mapId: number): void {
  const room = rooms.get(player.world, sharedRoomKey(mapId));
  player.push(MapPush.bossList, room ? [listEntryOf(room)] : []);
}

export default defineServerFeature({
  // The players of a shared map are there before its boss.
  order: Order.Late,
  requests: [
    on(MapRequest.bossList, [arg.count], listBosses),
    on(MapRequest.attack, [0, 0, hitReport], (player, _first, _second, hits) => strikeBoss(player, hits)),
  ],
  listeners: [when(mapEntered, onMapEntered), when(mapLeft, leaveFight)],
  bossModes: {
    [SceneType.BossArena]: { timeLimit: MINUTE },
    [SceneType.SharedArena]: { shared: true, respawn: 10 * SECOND },
  },
  onSecond: runRoom,
});
