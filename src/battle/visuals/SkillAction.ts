import { GConfig } from "@/core/GConfig";
import { GObj } from "@/core/pools/GObj";
import { AvatarHelp } from "@/world/avatar/AvatarHelp";
import { ActionId } from "../actions/ActionId";
import { BattleAction } from "../actions/BattleAction";
import type { SkillShow } from "../records/skillTables";
import type { UnitFigure } from "../units/UnitMover";
import { isFightInSight } from "./isFightInSight";
import { playEffect } from "./playEffect";
import { SkillImpaleView } from "./SkillImpaleView";
import { SkillParabolaView } from "./SkillParabolaView";
import { SkillShootView } from "./SkillShootView";

export type SkillEffectType = NonNullable<SkillShow["atktype"]>;

/** The middle of the body that a skill is aimed at, and the place of its feet. */
export interface SkillTarget {
  readonly bx: number;
  readonly by: number;
  readonly footy?: number;
}

interface Flight {
  shoot(key: string, x: number, y: number, tx: number, ty: number, trail?: readonly string[]): void;
}

const FLIGHTS: Partial<Record<SkillEffectType, new () => Flight>> = {
  mage: SkillShootView,
  shoot: SkillShootView,
  impale: SkillImpaleView,
  parabola: SkillParabolaView,
};

/** Shows skills on the map. */
export const SkillAction = {
  do: playEffect,

  /** The whole cast: the caster's teleport and effect, and the attack on its way to the target. */
  action(show: SkillShow | undefined, caster: UnitFigure | undefined, target?: SkillTarget): void {
    if (!show || !caster) return;
    const x = caster.x;
    const y = caster.y - GConfig.ROLE_CAST_OFF_Y;
    const { bx, by } = target ?? { bx: x + 1, by: y + 1 };
    if (show.vanishTime) BattleAction.instance.do(ActionId.Teleport, caster, bx, by, undefined, show);
    if (!isFightInSight()) return;

    const hitY = by - GConfig.NPC_BRUISE_OFF_Y;
    const direction = AvatarHelp.getDirection8(x, y, bx, hitY);
    const soy = caster.footy - caster.y - GConfig.ROLE_BRUISE_OFF_Y;
    playEffect(show.cast, direction, x, y, bx, hitY, soy);
    if (!show.attack) return;

    const flight = show.atktype && FLIGHTS[show.atktype];
    if (flight) {
      GObj.create(flight).shoot(show.attack, x, y, bx, hitY, show.trail);
    } else if (show.atktype === "bruise") {
      // Art that stands on the ground keeps its height above it, however tall the target is.
      const groundedY = target?.footy === undefined ? by : target.footy - GConfig.ROLE_CAST_OFF_Y;
      playEffect(show.attack, direction, bx, groundedY, x, y);
    } else playEffect(show.attack, direction, x, y, bx, hitY, soy);
  },
};
