/*
 * Connects boss fights to the server's events. Entering a map whose type has a mode seats the
 * player in a fight, leaving or losing the link ends it, and the per-second callback moves his
 * room forward, since rooms have no timer of their own. Hit reports go to the battleground if the
 * player is in a battle there, and to his boss room otherwise. The state lives in the room and the
 * player's seat, both reached through `fightOf`.
 */
import { arg, defineServerFeature, MINUTE, Order, on, type Player, SECOND, when } from "@sandbox/server/runtime";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { type MapTemp, SceneType } from "@/world/map/rules";
import { cardOf, personById } from "../social/people/people";
import { mapEntered, mapLeft } from "../world/maps";
import { battleOf } from "./battleground/Battleground";
import { strikeInBattle } from "./battleground/blows";
import { findMode, isPublic, modeOf } from "./bossRoom/BossMode";
import { attackWithBoss, hitReport, strike, strikeWithHelper } from "./bossRoom/blows";
import { sendCamps } from "./bossRoom/campStates";
import { keepTime } from "./bossRoom/clock";
import { joinFight, leaveFight, loseFight, revival } from "./bossRoom/fight";
import { runHelpers } from "./bossRoom/helpers";
import { fightOf, listEntryOf, rooms, sharedRoomKey } from "./bossRoom/Room";
import { sendRanking } from "./bossRoom/ranking";
import { forgive } from "./forgive";

function onMapEntered(player: Player, map: MapTemp): void {
  const mode = findMode(player, map.type);
  if (mode && !mode.isCalled) joinFight(player, map.type, map.id);
}

function onMapLeft(player: Player, _map: MapTemp | undefined, hasLostLink: boolean): void {
  // Taken before anything ends the fight, because the refund at the end still needs the room's
  // scene type and map id.
  const { room } = fightOf(player) ?? {};
  // Whoever leaves of his own accord stops here. Only a lost link gets its time noted, its damage
  // counted or its entry refunded.
  if (!room || !hasLostLink) {
    leaveFight(player);
    return;
  }
  const mode = modeOf(player, room.sceneType);
  const { countsDamage, endsAt, refund } = mode;
  if (isPublic(mode)) room.cutOff = { ...room.cutOff, [player.id]: player.now };
  if (countsDamage) loseFight(player, room, "timeout");
  else leaveFight(player);
  // Until a fight ends for everybody, he may go back in.
  if (refund && !endsAt && forgive(player, `fight${room.sceneType}`)) refund(player, room.mapId);
}

/** A room has no clock of its own: its players drive it, so an empty one costs nothing. */
function runRoom(player: Player): void {
  const fight = fightOf(player);
  // When `keepTime` returns false the whole beat is skipped: no time limit, no attacks, no
  // ranking.
  if (!fight || !keepTime(player, fight)) return;
  const { world, now } = player;
  const { room, seat } = fight;
  // Without `endsAt` there is no limit. The check comes before the attacks, so a player whose time
  // is up loses before the bosses strike in this beat.
  if (seat.endsAt && now >= seat.endsAt) {
    loseFight(player, room, "timeout");
    return;
  }
  // Several players in one room each run this loop, yet the boss strikes once: `attackWithBoss`
  // moves `nextAttackAt` past the present first, so the next player's pass finds it not yet due.
  for (const boss of room.bosses) if (boss.life > 0 && now >= boss.nextAttackAt) attackWithBoss(world, room, boss);
  // The blow is handed in because `blows` itself imports from `helpers`. An undefined `foe` makes
  // `strikeWithHelper` look for the owner whose boss the resident covets.
  runHelpers(world, room, (id, damage, foe) => strikeWithHelper(world, room, id, damage, foe));
  sendRanking(player, room, seat);
}

function listBosses(player: Player, mapId: number): void {
  const { world } = player;
  const room = rooms.get(world, sharedRoomKey(mapId));
  const { bosses = [], sceneType = 0 } = room ?? {};
  const vacancy = findMode(player, sceneType)?.contested ? { ow: "" } : {};
  const ownerOf = (id?: number) => {
    if (id === undefined) return vacancy;
    const { name: ow, familyn: owf } = cardOf(personById(world, id));
    return { ow, owf };
  };
  player.push(
    MapPush.bossList,
    bosses.map((boss) => listEntryOf(boss, ownerOf(boss.owner))),
  );
}

export default defineServerFeature({
  // The players of a shared map are there before its boss.
  order: Order.Late,
  requests: [
    on(MapRequest.bossList, [arg.count], listBosses),
    on(MapRequest.attack, [0, 0, hitReport], (player, _first, _second, hits) => {
      if (battleOf(player)) strikeInBattle(player, hits);
      else strike(player, hits);
    }),
  ],
  listeners: [when(mapEntered, onMapEntered), when(mapLeft, onMapLeft)],
  timers: [revival],
  bossModes: {
    [SceneType.BossArena]: { timeLimit: MINUTE },
    [SceneType.SharedArena]: { shared: true, respawn: 10 * SECOND },
  },
  onLogin: sendCamps,
  onSecond: runRoom,
});
