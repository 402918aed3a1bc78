import { StaticData } from "@/core/config/StaticData";
import { random } from "@/engine";
import { MapUtils } from "../maps/MapUtils";
import type { AttackVO } from "../records/AttackVO";
import type { WayPoint } from "../records/BattleAvo";
import type { RoleVO } from "../records/RoleVO";
import { SkillUtils } from "../skills/SkillUtils";
import type { BaseAvatarHandler } from "./BaseAvatarHandler";
import { RoleHandler } from "./RoleHandler";
import { playSkill } from "./unitEffects";

export type RobotCallback = (robot: RobotHandler, nodeId: number) => void;

/** A robot that keeps the player company. It fights for show: its blows deal no damage. */
export class RobotHandler<Data extends RoleVO = RoleVO> extends RoleHandler<Data> {
  /** The node that its paths lead to. */
  private _nodeid = -1;
  private onIdle: RobotCallback | undefined;

  override get isSyn(): boolean {
    return false;
  }

  /** The callback runs whenever the robot has nothing left to fight or to walk. */
  setActionCall(callback: RobotCallback | undefined): void {
    this.onIdle = callback;
  }

  override attack(foe: BaseAvatarHandler): AttackVO | undefined {
    if (this._die) return undefined;
    if (foe.isDie) this._selectedFoe = undefined;
    // The next action is asked for a moment later, so that a callback that hands back the same foe cannot recurse.
    if (foe.unAtk || this._avo.is_dizzy) this.waitNextAction();
    else if (foe.data.isboss || !MapUtils.gotoAtkTar(this, foe)) return this.strike(foe);
    return undefined;
  }

  override dispose(): void {
    this.onIdle = undefined;
    super.dispose();
  }

  protected strike(foe: BaseAvatarHandler): AttackVO | undefined {
    const isPlain = foe.data.is_changeAvatar;
    const plainAttack = isPlain ? StaticData.SKILL_INFO_COMMON_NONE[0] : random.pick(StaticData.SKILL_INFO_COMMON);
    const show = SkillUtils.getReplaceSkill(this._avo) ?? plainAttack ?? {};
    this.swingAt(foe, show.action, this.getAtkfre());
    if (this.showSkill && !isPlain) playSkill(show, this.avatar, foe.avatar);
    return undefined;
  }

  protected override foeChanged(): void {
    if (this._selectedFoe) this.attack(this._selectedFoe);
  }

  protected override computePaths(points: readonly WayPoint[]): void {
    super.computePaths(points);
    const nodeId = points[0]?.n ?? -1;
    if (nodeId >= 0) this._nodeid = nodeId;
  }

  protected override actionOver(): void {
    super.actionOver();
    const foe = this._selectedFoe;
    if (foe && !foe.isDie) this.attack(foe);
    else this.onIdle?.(this, this._nodeid);
  }
}
