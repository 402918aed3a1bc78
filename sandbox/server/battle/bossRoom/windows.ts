import { DAY, type Player, SECOND, secondOfDay, startOfDay, type World, worldTimer } from "@sandbox/server/runtime";
import { type DailyWindow, isWithin, nextBoundary } from "@/pve/campaign/schedule";
import { ExitReason } from "@/world/map/protocol";
import { forceExit, playersOn } from "../../world/maps";
import { announceCamp } from "./campStates";
import { standUp } from "./fight";
import { fightOf, type Room, rooms, sharedRoomKey } from "./Room";

export interface BossWindow {
  name: string;
  /** In seconds of the day; read anew for every boundary. */
  windows(): readonly DailyWindow[];
  /** The maps of its bosses. */
  maps(): readonly number[];
  /** Tells everybody online. It runs whenever a window opens or closes, and for a player who logs in. */
  announce(world: World, isOpen: boolean, newcomer?: Player): void;
}

/**
 * A boss that is there only at certain hours of the day. At the first of them it stands unhurt, and at the last
 * whoever still fights is sent home.
 *
 * ```ts
 * const hours = bossWindow({ name: "palaceBoss", windows, maps, announce });
 * export default defineServerFeature({ timers: [hours.timer], onLogin: hours.onLogin, bossModes });
 * ```
 */
export function bossWindow(boss: BossWindow) {
  const timer = worldTimer(`${boss.name}Window`, (world) => {
    const isOpen = isOpenNow(world);
    for (const mapId of boss.maps()) {
      const room = rooms.get(world, sharedRoomKey(mapId));
      if (isOpen && room) standUp(world, room);
      if (!isOpen) closeMap(world, mapId, room);
    }
    boss.announce(world, isOpen);
    plan(world);
  });

  const isOpenNow = (world: World) => isWithin(boss.windows(), secondOfDay(world.now));

  function plan(world: World): void {
    const boundaries = boss.windows().flatMap(({ start, end }) => [start, end]);
    const next = boundaries.find((boundary) => boundary > secondOfDay(world.now));
    const at = next === undefined ? DAY + (boundaries[0] ?? 0) * SECOND : next * SECOND;
    if (boundaries.length > 0) timer.set(world, startOfDay(world.now) + at);
  }

  return {
    timer,
    isOpen: isOpenNow,
    /** The server second at which the boss goes, or at which it next comes if it is not there or has fallen. */
    nextTurn(world: World, isThere: boolean): number {
      const starts = boss.windows().map(({ start }) => ({ start, end: start }));
      const next = nextBoundary(isThere ? boss.windows() : starts, secondOfDay(world.now)) ?? 0;
      return startOfDay(world.now) / SECOND + next;
    },
    onLogin(player: Player): void {
      plan(player.world);
      boss.announce(player.world, isOpenNow(player.world), player);
    },
    /** The clock has been moved by hand. */
    onClockSet: (player: Player): void => plan(player.world),
  };
}

function closeMap(world: World, mapId: number, room: Room | undefined): void {
  // Whoever has won reads his result, which leads home by itself.
  for (const player of playersOn(world, mapId)) if (fightOf(player)) forceExit(player, ExitReason.Ended);
  if (!room) return;
  for (const boss of room.bosses) Object.assign(boss, { life: 0, revivesAt: undefined });
  announceCamp(world, room);
}
