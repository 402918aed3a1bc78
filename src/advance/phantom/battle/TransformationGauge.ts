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
    const { is_henshin: isAway, henshin_et: returnsAt } = hero;
    const since = Math.max(this.chargedAt, returnsAt);
    if (!isAway) this.chargedAt = GApp.timer;
    // Phantoms and talents add to the charge, but a sealed transformation has no gauge to fill.
    if (!skill?.grade) return;

    const charge = (hero.attr.t_henshin_charge || (isLent() ? LOAN.charge : 0)) / CHARGE_MS;
    if (!isAway) {
      hero.henshin_power = Math.min(skill.maxpoint, hero.henshin_power + Math.max(0, GApp.timer - since) * charge);
    }
    if (skill.wait) return;
    // The button counts to the next transformation, and so through the rest of this one too.
    const missing = skill.maxpoint - (isAway ? hero.attr.t_henshin_power : hero.henshin_power);
    const chargesFrom = Math.max(this.chargedAt, returnsAt);
    const timeFor = (power: number) => (charge > 0 ? power / charge : NEVER_MS);
    skill.atkcd = timeFor(skill.maxpoint);
    skill.atkTime = chargesFrom + (missing > 0 ? timeFor(missing) : 0);
    if (!isAway && missing <= 0 && this.castsItself()) {
      skill.wait = true;
      App.skillai.addSkillVo(skill);
    }
  }

  /** As the player has chosen in the settings. A guide that explains the button waits for his tap. */
  private castsItself(): boolean {
    return App.gamesetting.autoPhd && !App.guide.hasGuide && App.player.playerHandler.selectedFoe !== undefined;
  }
}
