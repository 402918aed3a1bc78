import type { Player } from "../world/Player";
import type { World } from "../world/World";

/** What a feature lists under `timers`, so that a stored timer finds its code after a restart. */
export interface TimerKind {
  readonly name: string;
  fire(world: World, owner: number, key: string): void;
}

/**
 * A stored alarm. It rings once, in a transaction of its own, with `now` at the time it was set for, however far the
 * clock jumped. The key tells apart the alarms of one owner; setting one again moves it.
 */
export interface Timer<Owner> extends TimerKind {
  set(owner: Owner, at: number, key?: number | string): void;
  cancel(owner: Owner, key?: number | string): void;
}

const THE_WORLD = 0;

/** A timer of one player, which rings whether or not the player is online. */
export function playerTimer(name: string, ring: (player: Player, key: string) => void): Timer<Player> {
  return {
    name,
    fire: (world, owner, key) => ring(world.player(owner), key),
    set: (player, at, key = "") => player.world.alarms.set({ name, owner: player.id, key: String(key), at }),
    cancel: (player, key = "") => player.world.alarms.cancel({ name, owner: player.id, key: String(key) }),
  };
}

export function worldTimer(name: string, ring: (world: World, key: string) => void): Timer<World> {
  return {
    name,
    fire: (world, _owner, key) => ring(world, key),
    set: (world, at, key = "") => world.alarms.set({ name, owner: THE_WORLD, key: String(key), at }),
    cancel: (world, key = "") => world.alarms.cancel({ name, owner: THE_WORLD, key: String(key) }),
  };
}
