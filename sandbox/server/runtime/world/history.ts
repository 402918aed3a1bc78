import { playerRecord, worldRecord } from "../api/records";
import { dayOf } from "./calendar";

/**
 * The runtime's own bookkeeping. `day` is the last day whose midnight has been handled, and `aliveAt` when the server was
 * last known to run while somebody was online: 0 in a database from before that was noted.
 */
export const worldHistory = worldRecord("runtime.world", (world) => ({
  openedAt: world.now,
  day: dayOf(world.now),
  clockOffset: 0,
  aliveAt: 0,
}));

export const playerHistory = playerRecord("runtime.player", (player) => ({
  day: dayOf(player.now),
  seeded: [] as string[],
  isOnline: false,
}));
