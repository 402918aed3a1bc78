import { ticker } from "@/engine";
import { Registry } from "../features/Registry";
import { singleton } from "../utils/singleton";

const ORDER = ["effect", "avatar", "icon", "imageIcon", "ui", "bones", "image"] as const;
const ROUTINE_MS = 300_000;

export interface Collectable {
  /**
   * Schedules a clean-up; nothing is freed inside the call.
   *
   * @param isRoutine Whether the player stays where he is, and so will soon want again what he has just used.
   */
  gc(isRoutine?: boolean): void;
}

/** Starts the clean-up of the caches, which the world asks for whenever it leaves a battle map. */
export class GcManager {
  private readonly members = new Registry<(typeof ORDER)[number], Collectable>("collected cache");

  static get instance(): GcManager {
    return singleton(GcManager);
  }

  add(name: (typeof ORDER)[number], member: Collectable): void {
    this.members.register(name, member);
  }

  /** A player may stay on one map for days, while passers-by and loot keep bringing new art. */
  startRoutine(): void {
    ticker.every(ROUTINE_MS, () => this.execGC(true));
  }

  execGC(isRoutine = false): void {
    for (const name of ORDER) this.members.get(name)?.gc(isRoutine);
  }
}
