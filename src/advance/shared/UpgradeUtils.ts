import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { ownerOf } from "./growthOwners";
import { getRate, gradeCurves, starRates } from "./rules/curves";
import { rowOf } from "./rules/upgradeRows";

/** The growth curves by name, with the two readings of a card that need the player's models. */
export const UpgradeUtils = {
  ...starRates,
  ...gradeCurves,
  getRate,

  /** The power of a card's stars, or its base power while it is not owned. */
  calCapByMasSonType(type: number, sonType: number): number {
    const { ratedByStars, starPower } = ownerOf(type);
    const power = ratedByStars ? starPower?.(sonType) : 0;
    return power || (AttributeUtil.getAttrByTemp(rowOf(type, sonType), 1)?.attrcap ?? 0);
  },

  /** What a row's skill or extra attribute does. */
  getSpecialDesc(row: UpgradeTemp): string {
    const special = specialOf(row);
    return special ? specialText(special) : "";
  },
};

/** A special attribute of a card, in its own words. */
export interface SpecialAttr {
  desc: string;
  masType: number;
  subType: number;
  /** The star from which it works. */
  condVal?: number;
}

export function specialOf(row: UpgradeTemp): SpecialAttr | undefined {
  const { skillid, attrext, masType, sonType: subType } = row;
  const extra = attrext ? TemplateManager.getRow("attrtemp", attrext + 1) : undefined;
  const ownText = ownerOf(masType).skillText?.(row);
  const desc = ownText ?? (skillid ? TemplateManager.getSkillTempById(skillid)?.desc : extra?.desc);
  return desc ? { desc, masType, subType, condVal: skillid ? undefined : extra?.calcstar } : undefined;
}

export const isAsleep = ({ masType, subType, condVal = 0 }: SpecialAttr): boolean =>
  App.tool.getUpStarGrade(masType, subType) < condVal;

/** Filled in from the player's growth record. While its star is not reached, it says only what it is and when it opens. */
export function specialText(special: SpecialAttr): string {
  const { desc, masType, subType, condVal = 0 } = special;
  const [summary = ""] = desc.split("{n}");
  if (isAsleep(special)) return Language.getString("public274", summary, condVal);
  return App.player.getGrowthRecordByContent(desc, masType, subType);
}
