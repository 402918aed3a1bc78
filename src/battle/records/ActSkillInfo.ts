import type { UpgradeTemp } from "@/core/config/rows";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";

/** The master type of the upgrade table under which the skills for the inlay slots lie. */
export const INLAID_SKILL_MAS_TYPE = 198;

/** An active skill that the player has learned. */
export class ActSkillInfo {
  masType = INLAID_SKILL_MAS_TYPE;
  subType = 0;
  lv: number | undefined;

  get grade(): number {
    return this.lv ?? 0;
  }

  get upgradeTemp(): UpgradeTemp | undefined {
    return UpgradeTempCate.getTempByParams(this.masType, this.subType, 1);
  }
}
