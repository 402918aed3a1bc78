/*
 * Adds the owner's side skills to the companions' attack turn. Each turn the three cast methods
 * ask their skill AI for a due time and pass it to castWhenDue, which looks for a foe, checks the
 * reach and only then has an attack chosen. The attack then starts its cooldown, is shown if the
 * fight is in sight, and strikes through the inherited skillAttack. Shows are kept by skill type
 * until replaced or disposed.
 */
import { BuffUtils } from "@/battle/buffs/BuffUtils";
import { MapUtils } from "@/battle/maps/MapUtils";
import type { AttackVO } from "@/battle/records/AttackVO";
import type { BaseTreaSkillAI } from "@/battle/skills/BaseTreaSkillAI";
import type { PlayerSKillAI } from "@/battle/skills/PlayerSKillAI";
import { SkillUtils } from "@/battle/skills/SkillUtils";
import { type BaseAvatarHandler, UnitStatus } from "@/battle/units/BaseAvatarHandler";
import type { RoleHandler } from "@/battle/units/RoleHandler";
import { showsEffects } from "@/battle/units/unitEffects";
import { castShows } from "@/battle/visuals/castShows";
import { isFightInSight } from "@/battle/visuals/isFightInSight";
import { SkillAction } from "@/battle/visuals/SkillAction";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GApp } from "@/core/GApp";
import { SkgmTreasureEffect } from "../skills/SkgmTreasureEffect";
import { MapFollowObiter } from "./MapFollowObiter";

/** How much further than its blows an owner's side skills reach. */
const EXTRA_REACH = 100;

/** A follow controller that also casts what goes off beside its owner's own blows: wings, mount, blade, treasures. */
export abstract class MapCastFollowObiter extends MapFollowObiter {
  /**
   * May be undefined, which leaves out the special and newblade casts; the treasure cast does not
   * depend on it.
   */
  protected abstract readonly skillAi: PlayerSKillAI | undefined;
  protected abstract readonly treaSkillAi: BaseTreaSkillAI;
  /** What the last casts have brought onto the map, by the type of their skill. */
  private readonly shows = new Map<number, { dispose(): void }>();

  override shikigamiAction(): void {
    // The companions take their turn first, and do so even when the owner's state stops his side
    // skills below.
    super.shikigamiAction();
    const owner = this._role;
    if (owner?.status !== UnitStatus.Attacking || owner.isDie || owner.data.is_dizzy) return;
    this.specialSkillAction(owner);
    this.newbladeSkillAction(owner);
    this.treasureSkillAction(owner);
  }

  override dispose(): void {
    // Stops the frame handler first, so no further turn can add a show while these are cleared.
    super.dispose();
    for (const show of this.shows.values()) show.dispose();
    this.shows.clear();
  }

  private specialSkillAction(owner: RoleHandler): void {
    const ai = this.skillAi;
    if (ai) this.castWhenDue(owner, ai.specialNextTime, () => ai.getSpecialAttack(owner.data));
  }

  private newbladeSkillAction(owner: RoleHandler): void {
    const ai = this.skillAi;
    if (ai) this.castWhenDue(owner, ai.newbladeNextTime, () => ai.getNewbladeAttack(owner.data));
  }

  private treasureSkillAction(owner: RoleHandler): void {
    this.castWhenDue(owner, this.treaSkillAi.nextAttackTime, () => this.treaSkillAi.getSkillAttack());
  }

  private castWhenDue(owner: RoleHandler, dueTime: number, choose: () => AttackVO | undefined): void {
    // The foe is looked up only once the skill is due. Without one in reach nothing is chosen and
    // no cooldown starts, so the next turn tries again.
    const foe = GApp.timer >= dueTime && this.getFoe();
    if (!foe || !canReach(owner, foe)) return;
    const attack = choose();
    if (attack) this.showAttackSkill(attack, owner, foe);
  }

  private showAttackSkill(attack: AttackVO, owner: RoleHandler, foe: BaseAvatarHandler): void {
    const { skill, atkAttr: caster } = attack;
    if (!skill || !caster) return;
    SkillUtils.startCooldown(skill, owner.data.attr);
    const isSeen = showsEffects() && isFightInSight();
    // The plain skill action plays only where the treasure effect reports that it has not handled
    // the skill.
    if (isSeen && !SkgmTreasureEffect.do(skill, foe.x, foe.avatar.footy)) {
      SkillAction.action(attack.skillaction, owner.avatar, foe.avatar);
    }
    if (isSeen && caster.isplayer) this.showCast(skill.st, owner, foe);
    // Must precede the strike: skillAttack measures its further targets from atkx and atky, here
    // the owner's position.
    Object.assign(attack, { atkx: owner.x, atky: owner.y, isplayer: caster.isplayer });
    BuffUtils.attackPreTrigger(caster.isplayer && foe.isSyn, caster, attack);
    // Outside the visibility checks, so an unseen cast still does its damage.
    this.skillAttack(attack, foe);
  }

  private showCast(type: number, owner: RoleHandler, foe: BaseAvatarHandler): void {
    const show = castShows.find(type);
    if (!show) return;
    // One show per type: the earlier one is removed first, or nothing would be left to dispose of
    // it.
    this.shows.get(type)?.dispose();
    this.shows.set(type, show(owner, foe));
  }
}

/** Where the player keeps his place he strikes whatever comes into sight, and so do his side skills. */
function canReach(owner: RoleHandler, foe: BaseAvatarHandler): boolean {
  return App.scene.isStand() || MapUtils.calcAttackDis(owner, foe, StaticData.ROLE_ATTACK_DIS + EXTRA_REACH);
}
