/*
 * Draws one equipment set on the shared card skin, reading its grade and progress from
 * `App.el.equip` whenever its data is drawn. The grade decides both the look of the picture and
 * the text under it. The parts of the skin that a set has no use for are hidden once, at the
 * start.
 */
import { cardItemSkin } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { EQUIP_EVENTS } from "../../EnlivenerManager";
import { enlivenerChecks } from "../../redPoints";

/** An equipment set in the list: dark, with its progress, until it is activated. */
export class EnlivenerEquipCard extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof cardItemSkin>> {
  constructor() {
    super(cardItemSkin);
  }

  protected override initView(): void {
    this.parts.starView.visible = false;
    this.parts.wearImg.visible = false;
    // Stars and grades change without a new row being given to the card, so it has to follow the
    // equipment events.
    this.refreshOn(EQUIP_EVENTS);
  }

  protected override dataChanged({ sonType, icon = 0, name = "", qua = 0 }: UpgradeTemp): void {
    const { equip } = App.el;
    const { cardIcon, nameLab, conditionLab, redPointImg } = this.parts;
    const grade = equip.getEquipSkillGrade(sonType);
    const progress = equip.getEquipProBySontype(sonType);
    // The empty filter list matters: it takes the dark look off a card that was drawn before its
    // set was activated.
    cardIcon.set({ source: IconManager.getEnlivenerCard(icon), filters: grade > 0 ? [] : [UIFilter.getDarkFilter()] });
    nameLab.set({ text: name, quality: qua });
    // Grade 2 is written as a grade; at grade 0 the progress values fill the text instead.
    conditionLab.text =
      grade > 0 ? Language.getString("public105", grade) : Language.getString("shikigami159", ...progress);
    redPointImg.visible = enlivenerChecks.checkElEquipCardRed(sonType);
  }
}
