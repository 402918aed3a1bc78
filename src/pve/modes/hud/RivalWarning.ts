import { AttackedWarningView } from "@/battle/hud/AttackedWarningView";
import { App } from "@/core/App";
import type { BossMapObiter, MapPanel } from "../boss/BossMapObiter";

/** Warns the player for as long as others strike at him and he stands. */
export class RivalWarning extends AttackedWarningView implements MapPanel {
  constructor(private readonly map: BossMapObiter) {
    super();
  }

  refresh(): void {
    if (this.map.hate.attackers.length > 0 && !App.player.playerHandler.isDie) this.show();
    else this.hide();
  }
}
