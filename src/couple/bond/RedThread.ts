import { showsEffects } from "@/battle/units/unitEffects";
import { App } from "@/core/App";
import { GApp } from "@/core/GApp";
import type { BossMapObiter, MapPanel } from "@/pve/modes/boss/BossMapObiter";
import { WiredEffect } from "@/widgets/effects/WiredEffect";
import { BondEffect } from "./bondEffects";

/** Ties the player to the partner who fights beside him, for as long as both stand. */
export class RedThread implements MapPanel {
  /** Behind the figures, or it would cross their faces. */
  private readonly thread = new WiredEffect(GApp.avatarLayer._effectBelowLayer);
  private isTied = false;

  constructor(private readonly map: BossMapObiter) {}

  refresh(): void {
    const { playerHandler } = App.player;
    const partner = this.map.getAvatarById(App.cp.cpInfo.partner);
    const tied = partner !== undefined && !partner.isDie && !playerHandler.isDie && showsEffects();
    if (tied === this.isTied) return;
    this.isTied = tied;
    if (partner && tied) this.thread.start(playerHandler.avatar, partner.avatar, BondEffect.RED_THREAD);
    else this.thread.hide();
  }

  dispose(): void {
    this.thread.dispose();
  }
}
