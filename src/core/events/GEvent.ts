/**
 * The game's events, name → arguments. Whoever announces an event declares it:
 *
 * ```ts
 * declare module "@/core/events/GEvent" { interface GameEvents { PINION_STAR_INFO: [sonType: number] } }
 * ```
 */
export interface GameEvents {
  /** Announced by a view on itself, not on the bus. */
  DISPOSE: [];
}

type EventNames = { readonly [Name in keyof GameEvents]: Name };

/** An event's text is its name, so the constants need no table: `GEvent.X` is "X" for every declared event. */
export const GEvent = new Proxy({} as EventNames, { get: (_target, name) => name });
