import type { SkillAttackVO } from "@/battle/records/SkillAttackVO";
import { SkillType } from "@/battle/records/SkillType";
import { showsEffects } from "@/battle/units/unitEffects";
import { SkillNameAction } from "@/battle/visuals/SkillNameAction";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { TRANSFORMATION_TITLE } from "../phantomArt";

/** The player is lent the transformation for one chapter, before owning it. */
const LOAN = { chapter: 5, charge: 5 } as const;
/** How often the gauge gains the player's charge. */
const CHARGE_MS = 200;
const NEVER_MS = 3_600_000;

function announce(): void {
  SkillNameAction.heroBust();
  SkillNameAction.do(TRANSFORMATION_TITLE, 0, 0, true);
}

export const isLent = (): boolean => App.playerVo.chapter === LOAN.chapter;

/** Fills the gauge of the transformation while the player is his own self; the skill is ready when it is full. */
export class TransformationGauge {
  private chargedAt = 0;

  constructor(private readonly skill: () => SkillAttackVO | undefined) {
    DispatcherManager.addListener(GEvent.SELF_ATTACK, (cast) => {
      if (!cast?.asSType(SkillType.PhantomGod)) return;
      App.player.playerBattleVo.henshin_power = 0;
      if (showsEffects()) announce();
    });
  }

  update(): void {
    const skill = this.skill();
    const { playerBattleVo: hero } = App.player;
    const since = Math.max(this.chargedAt, hero.henshin_et);
    this.chargedAt = GApp.timer;
    if (!skill || hero.is_henshin) return;

    const charge = (hero.attr.t_henshin_charge || (isLent() ? LOAN.charge : 0)) / CHARGE_MS;
    hero.henshin_power = Math.min(skill.maxpoint, hero.henshin_power + Math.max(0, GApp.timer - since) * charge);
    if (skill.wait) return;
    const missing = skill.maxpoint - hero.henshin_power;
    skill.atkcd = charge > 0 ? skill.maxpoint / charge : NEVER_MS;
    skill.atkTime = missing > 0 ? GApp.timer + (charge > 0 ? missing / charge : NEVER_MS) : GApp.timer;
    if (missing <= 0 && this.castsItself()) {
      skill.wait = true;
      App.skillai.addSkillVo(skill);
    }
  }

  /** As the player has chosen in the settings. A guide that explains the button waits for his tap. */
  private castsItself(): boolean {
    return App.gamesetting.autoPhd && !App.guide.hasGuide && App.player.playerHandler.selectedFoe !== undefined;
  }
}
