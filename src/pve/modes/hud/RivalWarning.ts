import { AttackedWarningView } from "@/battle/hud/AttackedWarningView";
import type { BossMapObiter, MapPanel } from "../boss/BossMapObiter";

/** Warns the player for as long as others strike at him. */
export class RivalWarning extends AttackedWarningView implements MapPanel {
  constructor(private readonly map: BossMapObiter) {
    super();
  }

  refresh(): void {
    if (this.map.hate.attackers.length > 0) this.show();
    else this.hide();
  }
}
