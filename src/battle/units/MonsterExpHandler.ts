/*
 * Delays a monster's entrance and lets it cast skills. The unit stays invisible until showDelay
 * has passed, then the inherited showStart fades it in. In a fight, the inherited strike calls
 * chooseAttack, and the override here draws the effect of the attack that comes back.
 */
import { GMath } from "@/core/utils/GMath";
import type { AttackVO } from "../records/AttackVO";
import type { DamageVO } from "../records/DamageVO";
import { UnitSkillAI } from "../skills/UnitSkillAI";
import { SkillAction } from "../visuals/SkillAction";
import type { BaseAvatarHandler } from "./BaseAvatarHandler";
import { MonsterHandler } from "./MonsterHandler";
import { showsEffects } from "./unitEffects";

const SHOW_AFTER = { min: 1000, max: 7000 };

/** A monster of the experience and batch camps. The monsters of a wave trickle in, and may have skills. */
export class MonsterExpHandler extends MonsterHandler {
  /**
   * Stays unset for a record without a skillmap, and chooseAttack then gives the plain attack.
   */
  private readonly _skillai = this._avo.skillmap && new UnitSkillAI(this._avo.skillmap);

  /** The report carries its level, by which the server pays. */
  override bruise(attack: AttackVO, isSyn?: boolean): DamageVO | undefined {
    const hit = super.bruise(attack, isSyn);
    if (hit) hit.e = this._avo.level;
    return hit;
  }

  protected override showEffect(): void {
    this._unAtk = true;
    this.avatar.alpha = 0;
    this.after(this.showDelay, () => this.showStart());
  }

  /**
   * Rolled per monster: one may start to appear after 1200, its neighbour after 6500.
   */
  protected get showDelay(): number {
    return GMath.randomInt(SHOW_AFTER.min, SHOW_AFTER.max);
  }

  protected override strike(foe: BaseAvatarHandler): AttackVO {
    const attack = super.strike(foe);
    const effect = attack.skill && attack.skillaction?.attack;
    // Plain swings carry no skill and draw nothing here.
    if (effect && showsEffects()) SkillAction.do(effect, attack.direction8, this.avatar.bx, this.avatar.by);
    return attack;
  }

  protected override chooseAttack(): AttackVO {
    return this._skillai?.getSkillAttack(this.data) ?? super.chooseAttack();
  }
}
