import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  type CountOf,
  NO_SUCH_THING,
  priced,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberMap } from "@/core/config/configParsers";
import type { UpgradeTemp } from "@/core/config/rows";
import { getRevolveLifeGrade } from "@/core/player/rebirth";
import { type BodySkills, RoadTrack } from "../protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** By the first skill of a group, the rebirth grade that opens the group. */
    FAIRYROAD_MAGIC_OPEN: Record<number, number>;
  }
}
ConfigManager.instance.define("FAIRYROAD_MAGIC_OPEN", asNumberMap);

/** Further groups are announced, but can't be opened yet. */
const OPEN_GROUPS = 3;

const openings = () => ConfigManager.instance.getDataByName("FAIRYROAD_MAGIC_OPEN") ?? {};
export const bodySkill = (sonType: number) => rowOf(RoadTrack.BodySkill, sonType);

/** The skills that stand for the groups, in the order of their places. */
export function skillGroups(): UpgradeTemp[] {
  return Object.keys(openings())
    .flatMap((sonType) => bodySkill(Number(sonType)) ?? [])
    .sort((a, b) => a.tid - b.tid);
}

/** Whether a group may be entered by a player of this rebirth grade. */
export function groupVerdict(group: UpgradeTemp | undefined, rebirth: number): Verdict {
  if (!group) return NO_SUCH_THING;
  const place = skillGroups().findIndex(({ sonType }) => sonType === group.sonType);
  if (place >= OPEN_GROUPS) return refused("co11");
  const needed = openings()[group.sonType] ?? 0;
  return rebirth >= needed ? allowed() : refused("road_talent_needs", getRevolveLifeGrade(needed));
}

export function skillsOfGroup({ p1 }: UpgradeTemp): UpgradeTemp[] {
  return rowsOf(RoadTrack.BodySkill)
    .filter((row) => row.p1 === p1)
    .sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0));
}

/** The skill that has to come first, while it is still too low. */
export function missingSkill({ p2, p3 }: UpgradeTemp, skills: BodySkills): UpgradeTemp | undefined {
  const needed = Number(p2 ?? 0);
  return needed > 0 && (skills[needed] ?? 0) < Number(p3 ?? 0) ? bodySkill(needed) : undefined;
}

export function skillVerdict(
  row: UpgradeTemp | undefined,
  skills: BodySkills,
  rebirth: number,
  countOf: CountOf,
): Verdict {
  if (!row) return NO_SUCH_THING;
  const open = groupVerdict(
    skillGroups().find(({ p1 }) => p1 === row.p1),
    rebirth,
  );
  if (!open.ok) return open;
  if ((skills[row.sonType] ?? 0) >= row.maxgrade) return AT_THE_TOP;
  const missing = missingSkill(row, skills);
  return missing ? refused("fairyroad13", missing.name ?? "", Number(row.p3)) : priced(costOf(row), countOf);
}

export const bodySkillAttrs = (skills: BodySkills): MaybeAttrs[] =>
  Object.entries(skills).map(([sonType, grade]) => levelAttrs(bodySkill(Number(sonType)), grade));
