import { App } from "@/core/App";
import { GMath } from "@/core/utils/GMath";
import { SceneType } from "@/world/map/rules";
import type { BuffInfo } from "../buffs/BuffInfo";
import type { RoleVO } from "../records/RoleVO";
import type { BaseAvatarHandler } from "../units/BaseAvatarHandler";
import { RobotHandler } from "../units/RobotHandler";

const SUMMON_SPREAD = 150;

/** The likenesses that buffs summon to fight beside their masters. */
export class MirrorRobots {
  /** By the id of the unit that summoned each. */
  readonly huituDict = new Map<number, RobotHandler>();

  constructor(private readonly unitOf: (id: number) => BaseAvatarHandler | undefined) {}

  createHuituRobot(role: RoleVO | undefined, { caster, target }: BuffInfo): void {
    if (!role || !caster || !target || !App.scene.isHuituRebirth() || this.huituDict.has(caster.id)) return;
    // The monsters of the road fall so fast that he would only flash up.
    if (App.scene.sceneType === SceneType.Chapter && !target.isboss) return;
    const near = (coordinate: number) => coordinate + GMath.randomInt(-SUMMON_SPREAD, SUMMON_SPREAD);
    const { x, y } = target.view ?? target;
    const robot = new RobotHandler(role);
    robot.initPos({ x: near(x), y: near(y) });
    robot.selectedFoe = this.unitOf(target.id);
    this.huituDict.set(caster.id, robot);
  }

  clearHuituRobot(casterId: number): void {
    this.huituDict.get(casterId)?.dispose();
    this.huituDict.delete(casterId);
  }

  clearAllHuituRobot(): void {
    for (const casterId of this.huituDict.keys()) this.clearHuituRobot(casterId);
  }
}
