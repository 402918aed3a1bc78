/*
 * Turns a discipline, a page and a position into the row, the present level and a function for the
 * attributes at any other level. The caller can thus show each page's skill in the same way,
 * without knowing which rules lie behind it.
 */
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import type { Discipline } from "../model/college";
import {
  advanceAttrs,
  advanceRow,
  CollegePage,
  elementSkillAttrs,
  elementSkillRow,
  starAttrs,
  starLevel,
  starRow,
} from "./rules";

/** What a page of a discipline teaches. */
export interface CollegeSkill {
  row: UpgradeTemp | undefined;
  level: number;
  attrsAt(level: number): MaybeAttrs;
}

export function collegeSkill(discipline: Discipline, page: CollegePage, position: number): CollegeSkill {
  if (page === CollegePage.Upgrade) {
    const attrsAt = (level: number) => advanceAttrs(discipline, level);
    return { row: advanceRow(discipline), level: discipline.advance, attrsAt };
  }
  if (page === CollegePage.Elements) {
    const attrsAt = (level: number) => elementSkillAttrs(discipline, level);
    return { row: elementSkillRow(discipline), level: discipline.fiveElementSkillLv, attrsAt };
  }
  // Stars are the remaining case, and the only one that uses the position: each has its own row
  // and level.
  const attrsAt = (level: number) => starAttrs(discipline, position, level);
  return { row: starRow(discipline, position), level: starLevel(discipline, position), attrsAt };
}
