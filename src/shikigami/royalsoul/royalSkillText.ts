/*
 * Puts a royal skill into words for the tips. royalSkillText reads the grade and the progress from
 * App.shikigami and gives two separate texts, each a title line followed by its attributes.
 * royalSkillSection sets the same texts closer together under the skill's name, and relies on the
 * title being the first line.
 */
import { attrText } from "@/advance/shared/attrText";
import { numbersOf } from "@/advance/shared/rules/upgradeRows";
import { litText } from "@/advance/shared/suitText";
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";

/** What a royal skill gives now, in colour, and what its next grade would give, in grey. */
export function royalSkillText({ sonType, maxgrade, p5 }: UpgradeTemp): { current?: string; next?: string } {
  const { shikigami } = App;
  const grade = shikigami.getRoyalGradeBySontype(sonType);
  const attrsAt = (wanted: number) => attrText(sumAttrs(shikigami.royalSkillAttrs(sonType, wanted)));
  const [progress, needed] = [shikigami.getRSProBySontype(sonType), numbersOf(p5).length];
  const title = (wanted: number, state: string, isMet: boolean) =>
    StringUtil.addColor(Language.getString("shikigami110", wanted, state), isMet ? Color.C : Color.D);
  const current = `${title(grade, Language.getString("tendons11"), true)}\n${attrsAt(grade)}`;
  const reached = Language.getString("public055", progress, needed);
  // The title takes its colour from the progress: with 6 of 8 parts it gets Color.D, with 8 of 8
  // Color.C. The attributes below stay unlit in both cases.
  const next = `${title(grade + 1, reached, progress >= needed)}\n${litText(attrsAt(grade + 1), false)}`;
  // With a maxgrade of 5, grade 0 gives only `next`, grade 3 gives both and grade 5 only
  // `current`. Callers take an undefined `next` as the sign of the top grade.
  return { current: grade > 0 ? current : undefined, next: grade < maxgrade ? next : undefined };
}

/** The same for the tips of its parts, with two attributes to a line, as these have little height. */
export function royalSkillSection(skill: UpgradeTemp): string {
  const { current, next } = royalSkillText(skill);
  // A missing text comes back from inPairs as an empty string, which the filter drops, so no blank
  // line is left.
  return [skill.name, inPairs(current), inPairs(next)].filter(Boolean).join("\n");
}

function inPairs(text = ""): string {
  const [title = "", ...attrs] = text.split("\n");
  // Each even index starts a line and takes the attribute after it: five attributes start lines at
  // 0, 2 and 4, and the last stands alone.
  const pairs = attrs.flatMap((_, index) => (index % 2 === 0 ? [attrs.slice(index, index + 2).join("　　")] : []));
  return [title, ...pairs].join("\n");
}
