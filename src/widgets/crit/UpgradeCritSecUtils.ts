/*
 * Lights an upgraded control at once but spaces out its crits. `do` queues the crit, and `play`
 * starts a timed run unless one is going. The run's stopper doubles as the sign that it is going.
 */
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { singleton } from "@/core/utils/singleton";
import { type Cancel, type DisplayObject, ticker } from "@/engine";
import { CritMarker } from "./CritMarker";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The crits that still wait are no longer to be shown. */
    CLEAR_CRIT_QUEUE: [];
  }
}

const TURN_MS = 250;

/** Lights up an upgraded control and pops the crits of several results one after another. */
export class UpgradeCritSecUtils {
  private readonly marker = new CritMarker("frame_json.frame_crit_light_2_png", -14, -1);
  private readonly queue: number[] = [];
  private stopRun: Cancel | undefined;

  constructor() {
    DispatcherManager.addListener(GEvent.CLEAR_CRIT_QUEUE, this.clearQueue, this);
  }

  static get instance(): UpgradeCritSecUtils {
    return singleton(UpgradeCritSecUtils);
  }

  static do(control: DisplayObject | undefined, crit: number): void {
    if (!control?.parent) return;
    UpgradeCritSecUtils.instance.queue.push(crit);
    UpgradeCritSecUtils.instance.play(control, crit);
  }

  get isPlayTween(): boolean {
    return this.stopRun !== undefined;
  }

  /**
   * The timer is set before the first turn is taken, so that a turn which finds nothing to show
   * can also stop it.
   */
  play(control: DisplayObject, crit: number): void {
    this.marker.mark(control);
    if (crit <= 0 || this.isPlayTween) return;
    this.stopRun = ticker.every(TURN_MS, () => this.takeTurn(control));
    this.takeTurn(control);
  }

  clearQueue(): void {
    this.stopRun?.();
    this.stopRun = undefined;
    this.queue.length = 0;
  }

  /**
   * A run watches the control that began it, while the crit pops at the one marked last. It ends
   * one turn after its last crit.
   */
  private takeTurn(control: DisplayObject): void {
    const crit = this.queue.shift();
    if (crit === undefined || !control.stage) this.clearQueue();
    else this.marker.pop(crit);
  }
}
