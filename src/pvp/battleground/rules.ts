import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { GMath, type XY } from "@/core/utils/GMath";
import { sequence } from "@/core/utils/lists";
import { claimStateOf } from "@/widgets/kit/claimState";

/** As a share of the way between two sides: so near to his own birth point a fighter is left alone. */
const SHELTER_SHARE = 0.1;

/** Whether a fighter stands where his side comes to life, and can't be struck. */
export function isSheltered(place: XY, home: XY, wayBetween: number): boolean {
  return distanceTo(place, home) < SHELTER_SHARE * wayBetween;
}

export const distanceTo = (from: XY, to: XY): number => GMath.distance(from.x, from.y, to.x, to.y);

/** The nearest to a point of those that are nearer than `reach`. */
export function nearest<Unit extends XY>(point: XY, units: Iterable<Unit>, reach = Infinity): Unit | undefined {
  let best: Unit | undefined;
  let least = reach;
  for (const unit of units) {
    const distance = distanceTo(point, unit);
    if (distance >= least) continue;
    least = distance;
    best = unit;
  }
  return best;
}

/** The ids of all skills that battles sell. */
export const WAR_SKILLS: readonly number[] = sequence(4, 1).map((number) =>
  skillIdOf(SkillType.SkyPalaceWar * 1000 + number, 1),
);

/** Whether the index-th of the scores that earn something is reached, and whether that is claimed. */
export function stageState(
  { score, stage }: { score: number; stage: number },
  stages: readonly number[],
  index: number,
) {
  return claimStateOf(score >= (stages[index] ?? Infinity), ((stage >> index) & 1) === 1);
}
