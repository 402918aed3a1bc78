/*
 * Keeps the set of disabled functions, replaces it whole on each update and announces only the ids
 * whose state changed.
 */
import { DispatcherManager } from "../events/DispatcherManager";
import { GEvent } from "../events/GEvent";
import { singleton } from "../utils/singleton";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The server has enabled or disabled these functions. */
    SWITCH_CHANGE: [switchIds: number[]];
  }
}

/** Which functions the server has disabled for everybody. */
export class SwitchStore {
  private disabled: ReadonlySet<number> = new Set();

  static get instance(): SwitchStore {
    return singleton(SwitchStore);
  }

  isEnabled(switchId: number): boolean {
    return !this.disabled.has(switchId);
  }

  setDisabled(switchIds: readonly number[]): void {
    const before = this.disabled;
    const now = new Set(switchIds);
    // Replaced before the event goes out, so that a listener asking `isEnabled` gets the new
    // answer.
    this.disabled = now;
    // From {1, 2} to {2, 3} this gives [1, 3]: an id in both sets is dropped.
    const changed = [...before, ...now].filter((id) => before.has(id) !== now.has(id));
    if (changed.length > 0) DispatcherManager.dispatch(GEvent.SWITCH_CHANGE, changed);
  }
}
