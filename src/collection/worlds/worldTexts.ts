import { attrText } from "@/advance/shared/attrText";
import { dimmedUnless } from "@/advance/shared/dimmedUnless";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { type AttrKey, AttrKind, attrKind } from "@/core/attributes/attributeKeys";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import { cssColor } from "@/widgets/theme";
import { trackAttrs } from "./WorldState";
import { tracksOf, type World } from "./worlds";

const INLINE = "，";

/** The figures of a world's skill, as they stand. */
export function skillFigures({ type, skill }: World): { desc: string; value: string }[] {
  const total = App.collectionSec.getTotalAttrTemp(type);
  const shown = (key: AttrKey) => {
    if (attrKind(key) !== AttrKind.Rate) return String(total[key]);
    const percent = total[key] / PER_MILLE_IN_PERCENT;
    return `${key.endsWith("_chance") ? percent.toFixed(1) : percent}%`;
  };
  return skill.map(([title, key]) => ({ desc: Language.getString(title), value: shown(key) }));
}

/** What the world's skill does. Until it is activated, it has no figures to tell. */
export function worldSkillText(world: World): string {
  const figures = skillFigures(world);
  const { desc = "" } = rowOf(world.type, 1) ?? {};
  return desc.replace(/\{p(\d+)\}/gi, (_mark, number) => figures[Number(number) - 1]?.value ?? "0");
}

/** What a track gives at a grade: the words of its skill, or else a line for each attribute. */
export function trackText(row: UpgradeTemp, grade: number): string {
  const skill = row.skillid && TemplateManager.getSkillTempById(row.skillid + grade);
  return skill ? (skill.desc ?? "") : attrText(trackAttrs(row, grade));
}

export const inOneLine = (text: string): string => text.replaceAll("\n", INLINE);

/** How many points or animals are ready for the next grade of the whole. */
export function partsText(whole: number): string {
  const { collectionSec } = App;
  const needed = collectionSec.getSwordSuitNeedPartGrade(whole);
  const [ready, required] = collectionSec.getValidPartNumByMasAndGarde(whole, needed);
  const color = cssColor(ready >= required ? Color.C : Color.D);
  return Language.getString("cts_parts", needed, color, ready, required);
}

/** What sword, skills and suit of a world add, under a title each. */
export function worldGroups(world: World): string[] {
  const { sword, skills, suit } = tracksOf(world);
  return [
    ...groupText(world.titles.sword, sword),
    ...groupText(world.titles.skills, skills),
    ...groupText(world.titles.suit, suit),
  ];
}

function groupText(title: string, masType: number): string[] {
  const grades = rowsOf(masType).map((row) => ({
    row,
    grade: App.collectionSec.getGradeByMasAndSonType(masType, row.sonType),
  }));
  const heading = Language.getString("cts_35", Language.getString(title));
  const lines = grades.map(({ row, grade }) =>
    dimmedUnless(grade > 0, Language.getString("23", row.name ?? "", inOneLine(trackText(row, Math.max(1, grade))))),
  );
  return [
    dimmedUnless(
      grades.some(({ grade }) => grade > 0),
      heading,
    ),
    ...lines,
  ];
}
