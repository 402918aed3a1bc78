import { dayOf } from "../world/calendar";
import type { Player } from "../world/Player";
import type { Unchanged } from "../world/Records";
import type { World } from "../world/World";

/**
 * Stored state. Change what `of` gives in place: it is saved when the transaction commits. It must be a JSON object
 * or list. Top-level fields that a stored record lacks are filled from `initial`, so that a feature can add some
 * later; `initial` therefore runs at any time, must change nothing, and has the same fields for every owner.
 */
export interface StoredRecord<Owner, T> {
  of(owner: Owner): T;
  reset(owner: Owner): void;
}

export interface SharedRecord<Owner, T> extends StoredRecord<Owner, T> {
  /** For a large record that is read time and again and seldom changed. Don't keep what it gives. */
  peek(owner: Owner): Unchanged<T>;
}

const WORLD_KEY = "world";
const names = new Set<string>();

function claim(name: string): void {
  if (names.has(name)) throw new Error(`Two records are named "${name}"`);
  names.add(name);
}

/** One record for each player. */
export function playerRecord<T extends object>(name: string, initial: (player: Player) => T): SharedRecord<Player, T> {
  claim(name);
  return {
    of: (player) => player.world.records.obtain(name, String(player.id), () => initial(player)),
    peek: (player) => player.world.records.peekWhole(name, String(player.id), () => initial(player)),
    reset: (player) => player.world.records.delete(name, String(player.id)),
  };
}

/**
 * A player's record that starts afresh every midnight.
 * @param settle Is told what the last day has left and which day that was, when all else may have changed: the place to
 * mail what was earned and not claimed. Read the record in `onNewDay`, so that the player need not wait for it.
 */
export function dailyRecord<T extends object>(
  name: string,
  initial: (player: Player) => T,
  settle?: (player: Player, left: T, day: number) => void,
): StoredRecord<Player, T> {
  const dated = playerRecord(name, (player) => ({ day: dayOf(player.now), value: initial(player) }));
  return {
    of(player) {
      const { day, value } = dated.of(player);
      if (day === dayOf(player.now)) return value;
      dated.reset(player);
      settle?.(player, value, day);
      return dated.of(player).value;
    },
    reset: dated.reset,
  };
}

/** One record that all players share. */
export function worldRecord<T extends object>(name: string, initial: (world: World) => T): SharedRecord<World, T> {
  claim(name);
  return {
    of: (world) => world.records.obtain(name, WORLD_KEY, () => initial(world)),
    peek: (world) => world.records.peekWhole(name, WORLD_KEY, () => initial(world)),
    reset: (world) => world.records.delete(name, WORLD_KEY),
  };
}

/** Shared records by key, such as guilds or auction lots. */
export function worldCollection<T extends object>(name: string) {
  claim(name);
  const counter = worldRecord(`${name}.ids`, () => ({ last: 0 }));
  return {
    get: (world: World, key: number | string) => world.records.find<T>(name, String(key)),
    /** The same for whoever only reads it, as with a single record. */
    peek: (world: World, key: number | string) => world.records.peek<T>(name, String(key)),
    set: (world: World, key: number | string, value: T) => world.records.put(name, String(key), value),
    delete: (world: World, key: number | string) => world.records.delete(name, String(key)),
    all: (world: World) => world.records.all<T>(name),
    keys: (world: World) => world.records.keys(name),
    /** A key that was never handed out before. */
    nextId: (world: World) => ++counter.of(world).last,
  };
}

/** State that lasts as long as the player's session, such as the fight in progress. A refusal undoes it too. */
export function sessionMemory<T extends object>(initial: (player: Player) => T): StoredRecord<Player, T> {
  const key = Symbol();
  return {
    of: (player) => player.recall(key, () => initial(player)),
    reset: (player) => player.forget(key),
  };
}

const ofSessions: StoredRecord<Player, object>[] = [];

/** The same for what `onLogout` must know. It is stored, as that hook also runs after a killed process. */
export function sessionRecord<T extends object>(name: string, initial: (player: Player) => T): StoredRecord<Player, T> {
  const stored = playerRecord(name, initial);
  const ofAbsent = sessionMemory(initial);
  const placeFor = (player: Player) => (player.online ? stored : ofAbsent);
  ofSessions.push(stored);
  return {
    of: (player) => placeFor(player).of(player),
    reset: (player) => placeFor(player).reset(player),
  };
}

export function endSessionRecords(player: Player): void {
  for (const record of ofSessions) record.reset(player);
}
