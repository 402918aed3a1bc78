/*
 * Shows a popup with the picture, name and description of one skill. The skin builds the fixed
 * layout once, and the skill number handed over at opening is looked up in the skill table to fill
 * it.
 */
import { TemplateManager } from "@/core/config/TemplateManager";
import { IconManager } from "@/core/resources/IconManager";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { bodyText, caption, heading, spacing } from "@/widgets/theme";

const tipSkin = skin("FkdBossSkillTips", () => {
  const icon = iconView({ width: 84, height: 84 });
  const nameTxt = heading();
  const descTxt = bodyText();
  const texts = column({ flex: 1, gap: spacing.xs }, nameTxt, caption("shikigami14"), descTxt);
  const frameGroup = popGroup("fkd_skill", row({ gap: spacing.md }, icon, texts));
  return { root: frameGroup, parts: { frameGroup, icon, nameTxt, descTxt } };
});

/** The great skill of the demons. */
export class FkdBossSkillTips extends BasePopFrame<PartsOf<typeof tipSkin>> {
  constructor() {
    super("FkdBossSkillTips", tipSkin);
  }

  /**
   * The number is the row's key in "skilltemp". A missing row, or a missing field in it, falls
   * back to empty texts and picture 0, so the popup still opens.
   */
  override preData(skill: number): void {
    const { icon, nameTxt, descTxt } = this.parts;
    const { name = "", desc = "", icon: picture = 0 } = TemplateManager.getRow("skilltemp", skill) ?? {};
    icon.icon = IconManager.getSkillIconByIcon(picture);
    nameTxt.text = name;
    descTxt.richText = desc;
  }
}
