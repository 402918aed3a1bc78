/*
 * Turns the state of one part's line into ready strings, keeping nothing between calls. The part
 * leads to its line's row, and the line's grade then sets the goal that each part is measured
 * against. The same grade decides whether the gift is told as in force or as a preview.
 */
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { pieceName } from "../../SuitOwner";
import { attrText, goalColor, inColor, memberColor } from "../../views/attrText";
import type { StepSuit } from "../StepSuit";

const COLOR_TAGS = /<\/?font[^>]*>/g;

/** What is told of a part's line, in rich text: how far it is, its parts, its name and what it gives. */
export interface LineTexts {
  progress: string;
  members: string;
  name: string;
  gift: string;
}

export function lineTexts(suit: StepSuit, part: number): LineTexts | undefined {
  const row = suit.lineRow(suit.getLineByEquipType(part));
  if (!row) return undefined;
  const grade = suit.getSuitGradeByLine(row.sonType);
  // One above the present grade, but held at the top: with maxgrade 3, grade 0 aims at 1 and grade
  // 3 stays at 3.
  const target = Math.min(grade + 1, row.maxgrade);
  const parts = suit.partsOfLine(row.sonType);
  const hasReached = (member: number) => suit.getStepLvByType(member) >= target;
  const count = parts.filter(hasReached).length;
  const shown = [goalColor(count === parts.length), count, parts.length];
  return {
    progress:
      grade > 0
        ? Language.getString("godsuit28", target, ...shown)
        : Language.getString("godsuit27", parts.length, ...shown),
    members: parts
      .map((member) => inColor(memberColor(hasReached(member)), pieceName(suit.shownPiece(member))))
      .join("\n"),
    name: row.name ?? "",
    gift: giftText(suit, row.sonType, grade),
  };
}

/** An inactive line shows, in grey, what its first grade will give. */
function giftText(suit: StepSuit, line: number, grade: number): string {
  const { skillid } = suit.lineRow(line) ?? {};
  // Skill ids run on by grade: with skillid 500, grade 2 reads 502, and grade 0 reads 501. Without
  // a skill text the attributes are told instead.
  const skill = skillid ? TemplateManager.getSkillTempById(skillid + (grade || 1))?.desc : undefined;
  if (skill === undefined) return attrText(suit.lineAttrs(line, grade || 1), grade > 0);
  // Font tags inside the text would override the grey, so they are taken out first.
  return grade > 0 ? skill : inColor(memberColor(false), skill.replace(COLOR_TAGS, ""));
}
