import { singleton } from "@/core/utils/singleton";
import type { DisplayObject } from "@/engine";
import { CritMarker } from "./CritMarker";

/** Lights up an upgraded control and pops its crit at once. */
export class UpgradeCritUtils {
  private readonly marker = new CritMarker("frame_json.frame_crit_light_png", 6, 6);

  static do(control: DisplayObject | undefined, crit: number): void {
    if (control?.parent) singleton(UpgradeCritUtils).play(control, crit);
  }

  play(control: DisplayObject, crit: number): void {
    this.marker.mark(control);
    if (crit > 0) this.marker.pop(crit);
  }
}
