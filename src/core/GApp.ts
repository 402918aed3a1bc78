import { ticker } from "@/engine/time/ticker";

/** The services below the game's rules. Owners add theirs by declaration merging and assign them at start-up. */
export interface GAppMembers {
  /** The frame clock in milliseconds: the base of every cooldown, delay and animation. */
  readonly timer: number;
}

export const GApp = {
  get timer() {
    return ticker.now;
  },
} as GAppMembers;
