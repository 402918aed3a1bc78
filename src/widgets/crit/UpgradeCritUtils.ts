import { ClockManager } from "@/core/time/ClockManager";
import { singleton } from "@/core/utils/singleton";
import type { DisplayObject } from "@/engine";
import { CritMarker } from "./CritMarker";

const ONE_KEY_DELAYS_MS = [0, 300, 600];

/** Lights up an upgraded control and pops its crit at once. */
export class UpgradeCritUtils {
  private readonly marker = new CritMarker("frame_json.frame_crit_light_png", 6, 6);

  static do(control: DisplayObject | undefined, crit: number): void {
    if (control?.parent) singleton(UpgradeCritUtils).play(control, crit);
  }

  /** Lights it up three times running, as a one-key upgrade does. */
  static doOneKey(control: DisplayObject): void {
    for (const delay of ONE_KEY_DELAYS_MS) {
      ClockManager.setTimeout(() => UpgradeCritUtils.do(control, 0), control, delay);
    }
  }

  play(control: DisplayObject, crit: number): void {
    this.marker.mark(control);
    if (crit > 0) this.marker.pop(crit);
  }
}
