/*
 * Draws one ten body in the row of cards, locked and darkened until it is activated. As on the
 * dragon card, the state is read anew at each refresh, but the red dot here also speaks for the
 * body's talents.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { growthIcons } from "../../growthArt";
import { growthChecks } from "../../redPoints";
import { bodyKind } from "../FedKind";
import { growthCardSkin } from "./growthCard.skin";

const cardSkin = growthCardSkin("FindFairyTenCardItem");

export class FindFairyTenCardItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof cardSkin>> {
  constructor() {
    super(cardSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([bodyKind.event, GEvent.GOODS_UPDATE, GEvent.TOTAL_FIGHT_CHANGE]);
  }

  protected override dataChanged(row: UpgradeTemp): void {
    const { cardImg, infoGroup, nameLab, gradeLab, lockImg, dot } = this.parts;
    const { sonType, icon = 0, name = "", qua = 0 } = row;
    const grade = bodyKind.grade(sonType);
    cardImg.source = growthIcons.getFindTenBodyCard(icon);
    nameLab.set({ text: name, quality: qua });
    // The grade is left blank at 0, where the lock is shown instead.
    gradeLab.text = grade > 0 ? Language.getString("public028", grade) : "";
    lockImg.visible = grade === 0;
    // The mask is removed explicitly, since a card that was drawn dark would otherwise remain so
    // after activation.
    if (grade === 0) GlobalUtils.setDarkMask(infoGroup);
    else GlobalUtils.deleteMask(infoGroup);
    // Either check is enough: a body that has no use for food may still have a talent to point
    // out.
    dot.visible = growthChecks.checkFFTenBodyUpRp(row) || growthChecks.checkFFTenBodySkillRp(row);
  }
}
