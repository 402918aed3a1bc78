/*
 * Shows a skill as an icon button over its name, and opens the popup that can activate it. The
 * config row gives the icon and the name; the force state tells whether the skill is learnt and
 * whether it can be learnt now.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { column, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, ONE_LINE } from "@/widgets/theme";
import { popOnSoul } from "../popOnSoul";
import { SoulSkillBtn } from "../SoulSkillBtn";
import { SoulTalentPop } from "./SoulTalentPop";

const skillItemSkin = skin("SoulSkillItem", () => {
  const icon = new SoulSkillBtn();
  const nameTxt = caption({ ...ONE_LINE, width: 88, height: 24 });
  return { root: column({ align: "center", gap: 2 }, icon, nameTxt), parts: { icon, nameTxt } };
});

/** A skill that a soul's force opens. A tap shows it, to be activated. */
export class SoulSkillItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof skillItemSkin>> {
  constructor() {
    super(skillItemSkin);
  }

  protected override initEvent(): void {
    // The popup needs the soul as a number beside the skill, and the row holds it in p2.
    this.onTap(this, () => this.data && popOnSoul(SoulTalentPop, this.data, Number(this.data.p2)));
    this.refreshOn([GEvent.SOUL_FORCE_INFO_UPDATE]);
  }

  protected override dataChanged({ sonType, icon, name = "" }: UpgradeTemp): void {
    const { force } = App.soul;
    // Two separate answers go to the icon: a grade above 0 means learnt, and the verdict of learn
    // tells whether activating would be allowed.
    this.parts.icon.show(icon, force.getSoulSkillGrade(sonType) > 0, force.learn(sonType).ok);
    this.parts.nameTxt.text = name;
  }
}
