/*
 * Draws one row of the big skill list, a name with its level and a description, for a soul number
 * counted from 1. The row looks up the skill and its level, picks green or grey by whether the
 * level is above 0, and has describe write the text from a skill template or from attributes. It
 * also refreshes on the soul update event.
 */
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { type PartsOf, row, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, insetPanel, spacing } from "@/widgets/theme";
import { bigSkillRow } from "../../rules/RingRules";
import { ownedColor } from "../metColor";

const skillRowSkin = skin("SoulViewSkillTipsItem", () => {
  const nameTxt = bodyText({ width: 190 });
  const descTxt = caption({ flex: 1 });
  // On a dark ground, since a locked skill is told in grey.
  return {
    root: insetPanel({ padding: [6, spacing.lg] }, row({ gap: spacing.md }, nameTxt, descTxt)),
    parts: { nameTxt, descTxt },
  };
});

function describe({ skillid, attrid }: UpgradeTemp, level: number): string {
  // Each level has a template of its own, numbered on from the skill id: id 500 at level 3 reads
  // template 503. A skill id takes precedence over an attribute id.
  if (skillid) return TemplateManager.getSkillTempById(skillid + level)?.desc ?? "";
  return attrid ? AttributeUtil.getAttrArrByTemp(AttributeUtil.getAttrTempByAttrId(attrid + 1, level)).join("\n") : "";
}

/** The big skill of the soul with this number. One that is locked tells of its first level, in grey. */
export class SoulViewSkillTipsItem extends BaseItemRenderer<number, PartsOf<typeof skillRowSkin>> {
  constructor() {
    super(skillRowSkin);
    this.refreshOn([GEvent.SOUL_INFO_UPDATE]);
  }

  protected override dataChanged(soul: number): void {
    const skill = bigSkillRow(soul - 1);
    if (!skill) return;
    const level = App.soul.rings.soulbSkilllv(soul);
    const textColor = ownedColor(level > 0);
    this.parts.nameTxt.set({ text: Language.getString("soul_level", skill.name ?? "", level), textColor });
    // Level 0 is described as level 1, while the name beside it still shows 0.
    this.parts.descTxt.set({ text: describe(skill, Math.max(1, level)), textColor });
  }
}
