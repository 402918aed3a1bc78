import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { PlaneTrack } from "../godsPlane/protocol";

/** What a talent says before it is learnt. */
const UNLEARNT = "#989898";
/** In the words of a star sign's skill. */
const BETWEEN_GAINS = "，";
const LIT = /#41ff28|#ffab3d/g;

/** The skills that her weapon, her gold clothes and the star signs give. */
export const TALENTS = [PlaneTrack.WeaponSuit, PlaneTrack.ClothesSuit, PlaneTrack.StarSignSkill] as const;
export type Talent = (typeof TALENTS)[number];

export const talentRow = (talent: Talent): UpgradeTemp | undefined => rowOf(talent, 1);

export function talentStep(talent: Talent): number {
  const { godsplane } = App;
  if (talent === PlaneTrack.WeaponSuit) return godsplane.getAthenaWeaponSuitStep();
  return talent === PlaneTrack.ClothesSuit ? godsplane.getGoldClothesGrade() : godsplane.getStarSignSkillStep();
}

const skillAt = ({ skillid = 0 }: UpgradeTemp, step: number) => TemplateManager.getSkillTempById(skillid + step);

/** The picture of a talent; undefined while its track does not exist. */
export function talentIcon(talent: Talent): string | undefined {
  const row = talentRow(talent);
  const icon = row && (talent === PlaneTrack.StarSignSkill ? row.icon : skillAt(row, 1)?.icon);
  return icon === undefined ? undefined : IconManager.getSkillIconByIcon(icon);
}

/** What a talent does at a step. Before the first it tells what that will bring, in grey. */
export function talentText(row: UpgradeTemp, step: number): string {
  const shown = Math.max(1, step);
  const text = describe(row, shown);
  return step > 0 ? text : text.replace(LIT, UNLEARNT);
}

function describe(row: UpgradeTemp, step: number): string {
  if (row.masType === PlaneTrack.StarSignSkill) {
    const record = TemplateManager.getAttriTempsById(Number(row.p2 ?? 0) + step);
    const words = Language.getString("athena_44_1", step, record?.desc ?? "");
    return Language.getString("athena_66_1", AttributeUtil.addColor(words, undefined, BETWEEN_GAINS) ?? "");
  }
  const words = skillAt(row, step)?.desc ?? "";
  return row.masType === PlaneTrack.ClothesSuit ? Language.getString("athena_44_2", step, words) : words;
}
