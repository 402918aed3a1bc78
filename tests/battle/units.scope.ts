/*
 * Adds a `units` object to the scope that journeys reach inside the page. Its helpers build real
 * unit handlers from bare records, change the common skill rows or put a timed buff on a unit.
 * Grid units are also kept in a shared list, so a journey can make them leave in a later call.
 */
import { BuffUtils } from "@/battle/buffs/BuffUtils";
import { BuffPeriod } from "@/battle/buffs/buffKinds";
import { NodeVO } from "@/battle/maps/NodeVO";
import type { BattleAvo } from "@/battle/records/BattleAvo";
import { BattleData } from "@/battle/records/BattleData";
import { DamageVO } from "@/battle/records/DamageVO";
import { MonsterVO } from "@/battle/records/MonsterVO";
import { RoleVO } from "@/battle/records/RoleVO";
import type { SkillShow } from "@/battle/records/skillTables";
import { GridHandler } from "@/battle/units/GridHandler";
import { MonsterBoneHandler } from "@/battle/units/MonsterBoneHandler";
import { MonsterExpBossHandler } from "@/battle/units/MonsterExpBossHandler";
import { StaticData } from "@/core/config/StaticData";
import type { XY } from "@/core/utils/GMath";
import { AvatarConsts, type Direction } from "@/world/avatar/AvatarConsts";

/**
 * Merges the helpers' type into the driver's Scope, so evaluate callbacks see `units` with its
 * real signatures.
 */
declare module "@tests/driver/page/scope" {
  interface Scope {
    units: typeof units;
  }
}

const onGrid: GridHandler[] = [];

/**
 * The unit is turned before it enters, and B_B alone enters with true. Given fields are assigned
 * after the 100 life, so they can replace it.
 */
function place(facing: Direction, fields: Partial<RoleVO>): GridHandler {
  const unit = new GridHandler(Object.assign(new RoleVO(), { attr: BattleData.of({ hp: 100 }) }, fields));
  unit.initDirection(facing);
  unit.enterScene2(facing === AvatarConsts.B_B);
  onGrid.push(unit);
  return unit;
}

export const units = {
  onGrid,

  /** A leader strikes a transformed foe who stands to one side. Gives how the two face afterwards. */
  skirmish({ x, y }: XY): number[] {
    const leader = place(AvatarConsts.T_T, { name: "前锋", x: x + 120, y: y + 120 });
    // Relative to the leader the foe stands 120 to the right and 180 higher: 240 - 120 and -60 -
    // 120.
    const foe = place(AvatarConsts.B_B, { name: "守将", x: x + 240, y: y - 60, morph: "boss202" });
    leader.addFootCircle();
    foe.transform();
    // skillShow can come back empty. The foe then takes no bruise, and the journey that counts one
    // would fail.
    const show = leader.skillShow({ u: 0, st: 1, l: [] }, foe);
    if (show) foe.playBruise(show, Object.assign(new DamageVO(), { v: 40 }));
    return [leader, foe].map(({ avatar }) => avatar.direction8);
  },

  skeletalBoss: (model: string, { x, y }: XY) =>
    new MonsterBoneHandler(NodeVO.fromRecord({ id: 5, model, x: x + 160, y, attr: { hp: 100 } })),

  // The huge life keeps the boss standing through a journey, unless the fields bring an attr of
  // their own.
  campBoss: (fields: Partial<MonsterVO>) =>
    new MonsterExpBossHandler(
      Object.assign(new MonsterVO(), { isboss: true, attr: BattleData.of({ hp: 1e9 }) }, fields),
    ),

  changePlainAttacks(changes: SkillShow): void {
    // Rows are copied and not changed in place. With `{ atkfre: 2000 }` each common row gets that
    // value and keeps its other columns.
    StaticData.SKILL_INFO_COMMON = StaticData.SKILL_INFO_COMMON.map((show) => ({ ...show, ...changes }));
  },

  /** Puts a buff of this effect type on the unit for two seconds. */
  afflict(unit: BattleAvo, type: number, typeP4?: string): void {
    // The unit is both giver and bearer. The type doubles as the buff's id, so buffs of different
    // types differ in id as well.
    BuffUtils.addBuff({ id: type, type, typeP4, periodType: BuffPeriod.Timed, periodValue: 2000 }, unit, unit);
  },
};
