import type { Player } from "../world/Player";

export type EventHandler<Args extends unknown[]> = (player: Player, ...args: Args) => void;

export interface Listener {
  readonly event: object;
  readonly handle: EventHandler<never>;
}

/** Something that happened to a player, which other features may count or react to in the same transaction. */
export class ServerEvent<Args extends unknown[]> {
  emit(player: Player, ...args: Args): void {
    for (const listener of player.world.features.listenersOf(this)) {
      // `when` paired this handler with this event.
      (listener.handle as EventHandler<Args>)(player, ...args);
    }
  }
}

export function serverEvent<Args extends unknown[] = []>(): ServerEvent<Args> {
  return new ServerEvent();
}

export function when<Args extends unknown[]>(event: ServerEvent<Args>, handle: NoInfer<EventHandler<Args>>): Listener {
  return { event, handle };
}
