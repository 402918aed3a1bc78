import { App } from "@/core/App";
import { ClockManager } from "@/core/time/ClockManager";
import { MapBossEnterEffect } from "@/pve/boss/views/MapBossEnterEffect";
import { addEffectNames } from "@/widgets/effects/EffectData";

const BannerEffect = addEffectNames({ UI_WOFANG: "guild_war_own", UI_DIFANG: "guild_war_foe" });

/** The banner is gone by then, whatever has become of its effect. */
const LONGEST_MS = 3000;

/** A guild's champion comes: the screen pulses red under the banner of his side. */
class ChampionBanner extends MapBossEnterEffect {
  constructor(private readonly effect: string) {
    super();
  }

  protected override initView(): void {
    this.pulse();
    const banner = this.parts.middle.addChild(App.uiEffFactory.getMovieEffect(this.effect));
    banner.on("complete", this.dispose, this);
    banner.play(this.effect, undefined, 1);
    ClockManager.setTimeout(this.dispose, this, LONGEST_MS);
  }
}

export class FamilyWarBossSelfEnterEff extends ChampionBanner {
  constructor() {
    super(BannerEffect.UI_WOFANG);
  }
}

export class FamilyWarBossEnemyEnterEff extends ChampionBanner {
  constructor() {
    super(BannerEffect.UI_DIFANG);
  }
}
