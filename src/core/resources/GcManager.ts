import { Registry } from "../features/Registry";
import { singleton } from "../utils/singleton";

const ORDER = ["effect", "avatar", "icon", "imageIcon", "ui", "bones"] as const;

export interface Collectable {
  /** Schedules a clean-up; nothing is freed inside the call. */
  gc(): void;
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

  execGC(): void {
    for (const name of ORDER) this.members.get(name)?.gc();
  }
}
