import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsAwardAvatarFrame } from "./GoodsAwardAvatarFrame";

/** The show of a legend weapon's soul, which tells its skill, and whether it is new. */
export class GoodsWeaponSoulFrame extends GoodsAwardAvatarFrame {
  constructor() {
    super("GoodsWeaponSoulFrame");
  }

  override preData(soul: UpgradeTemp, showType?: number): void {
    super.preData(soul, showType);
    this.parts.newImg.visible = App.tool.getUpStarGrade(soul.masType, soul.sonType) === 0;
  }

  protected override speechOf({ skillid, desc = "" }: UpgradeTemp): string {
    return (skillid && TemplateManager.getSkillTempById(skillid + 1)?.desc) || desc;
  }
}
