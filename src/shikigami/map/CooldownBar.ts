/*
 * Shows a skill's cooldown as a filling bar and adds a glow once it is full. The bar keeps no
 * clock of its own, so showSkill must be called again for it to advance.
 */
import type { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import { App } from "@/core/App";
import { GApp } from "@/core/GApp";
import type { MeanEffect } from "@/widgets/effects/MeanEffect";
import { HealthBar } from "@/world/avatar/plates/HealthBar";
import { ShikigamiArt } from "../shikigamiArt";

const INSET = { x: 1, y: 1 };
const GLOW_PLACE = { x: -30, y: -7 };

/** Fills as a companion's skill cools down, and glints while it is ready. */
export class CooldownBar extends HealthBar {
  private glow: MeanEffect | undefined;

  constructor() {
    super(ShikigamiArt.cooldownTrack, ShikigamiArt.cooldown, INSET);
  }

  showSkill(skill: SkillAttackVO | undefined): void {
    this.visible = skill !== undefined;
    // With atkcd 4000 and 1000 still to go, 1 - 0.25 fills three quarters.
    if (skill) this.setProgress(1 - (skill.atkTime - GApp.timer) / skill.atkcd);
    this.showReady(this.visible && this.progress === 1);
  }

  private showReady(ready: boolean): void {
    // Acts only on a change, so repeated calls do not restart the glow.
    if (ready === (this.glow?.visible ?? false)) return;
    this.glow ??= this.addChild(App.uiEffFactory.getUIEffect(ShikigamiArt.ready).set(GLOW_PLACE));
    this.glow.visible = ready;
    if (ready) this.glow.play();
    else this.glow.stop();
  }
}
