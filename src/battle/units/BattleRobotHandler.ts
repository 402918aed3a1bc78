import type { AttackVO } from "../records/AttackVO";
import type { RobotVO } from "../records/RobotVO";
import { UnitSkillAI } from "../skills/UnitSkillAI";
import type { BaseAvatarHandler } from "./BaseAvatarHandler";
import { RobotHandler } from "./RobotHandler";
import { robotPopSlot } from "./robotPopSlot";
import { playSkill } from "./unitEffects";

/** The copy of a player that is fought in earnest. It casts the skills of its record, and applies its own blows. */
export class BattleRobotHandler extends RobotHandler<RobotVO> {
  private readonly skillai = new UnitSkillAI(this._avo.skill ?? {});

  protected override showEffect(): void {
    if (this._avo.robotType) this._popAction = robotPopSlot.get()?.(this.avatar, this._avo);
  }

  protected override strike(foe: BaseAvatarHandler): AttackVO | undefined {
    const attack = this.skillai.getSkillAttack(this.data);
    if (!attack) return undefined;
    const show = attack.skillaction ?? {};
    this.swingAt(foe, show.action, this.getAtkfre(show));
    if (this.showSkill && show.attack) playSkill(show, this.avatar, foe.avatar);
    foe.bruise(this.launch(attack, foe), false);
    return attack;
  }
}
