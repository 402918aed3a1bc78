/*
 * Renders one affix as an icon and a text. `textOf` picks the words from the affix's row, its
 * skill or its computed attributes, and the base renderer puts them into the label. The preview
 * renderer reuses all this and adds an arrow for affixes that carry a `percent`.
 */
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { type PartsOf, row, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { arrowUp, caption, spacing } from "@/widgets/theme";
import { affixAttrs, isSkillAffix, type RandomCardAttrVO } from "../affixes";
import { randomCardArt } from "../cardArt";

const ICON = 24;

const attrSkin = skin("RandomCardAttrItem", () => {
  const iconImg = iconView({ width: ICON, height: ICON });
  const descLab = caption({ flex: 1 });
  // Hidden from the start, since the base renderer does not touch it. The preview renderer alone
  // switches it on.
  const upImg = arrowUp({ width: 18, height: 18, visible: false });
  return {
    root: row({ gap: spacing.xs, align: "start" }, iconImg, descLab, upImg),
    parts: { iconImg, descLab, upImg },
  };
});

/** What an affix does: the words of a skill, or else its attributes. */
function textOf(affix: RandomCardAttrVO): string {
  const { skillId } = TemplateManager.getAffixattrTempById(affix.tempId) ?? {};
  // The grade is added to the row's skill id to find the skill: id 1000 at grade 3 reads row 1003.
  // Without a skill id no lookup is made.
  const skill = skillId ? TemplateManager.getSkillTempById(skillId + affix.grade) : undefined;
  // A skill affix never falls back to attributes: if its skill row is missing, the text is empty.
  if (isSkillAffix(affix)) return skill ? Language.getString("rc_28", skill.desc ?? "") : "";
  // Other affixes prefer a skill's description too, if they have one. Otherwise their attributes
  // are written one to a line.
  return skill?.desc ?? AttributeUtil.addColor(AttributeUtil.getAttrArrByTemp(affixAttrs(affix)).join("\n")) ?? "";
}

/** An affix of a card. */
export class RandomCardAttrItem extends BaseItemRenderer<RandomCardAttrVO, PartsOf<typeof attrSkin>> {
  constructor() {
    super(attrSkin);
  }

  protected override dataChanged(affix: RandomCardAttrVO): void {
    const { iconImg, descLab } = this.parts;
    iconImg.source = randomCardArt.getRandomAttrIcon(TemplateManager.getAffixattrTempById(affix.tempId)?.icon ?? 0);
    descLab.richText = textOf(affix);
  }
}

/** The same on a preview, where an arrow marks what would be better than before. */
export class RandomCardPreAttrItem extends RandomCardAttrItem {
  protected override dataChanged(affix: RandomCardAttrVO): void {
    super.dataChanged(affix);
    // Being set is what counts, not the number. Assigning both ways also clears the arrow that
    // earlier data may have left.
    this.parts.upImg.visible = affix.percent !== undefined;
  }
}
