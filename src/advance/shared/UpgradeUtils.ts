import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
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

  /** What a row's skill or extra attribute does, filled in from the player's growth record. */
  getSpecialDesc({ skillid, attrext, masType, sonType }: UpgradeTemp): string {
    const extra = attrext ? TemplateManager.getRow("attrtemp", attrext + 1) : undefined;
    const desc = (skillid ? TemplateManager.getSkillTempById(skillid) : extra)?.desc;
    return desc ? App.player.getGrowthRecordByContent(desc, masType, sonType) : "";
  },
};
