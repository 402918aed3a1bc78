/*
 * Draws one dragon in the row of cards, with its art, quality frame, name, grade and red dot. It
 * holds no state of its own: each refresh reads the grade from `dragonKind` again and asks
 * `canGrow` about the dot.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { fairyFrame, growthIcons } from "../../growthArt";
import { canGrow, dragonKind } from "../FedKind";
import { growthCardSkin } from "./growthCard.skin";

const cardSkin = growthCardSkin("FindFairyDragonCardItem");

export class FindFairyDragonCardItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof cardSkin>> {
  constructor() {
    super(cardSkin);
  }

  protected override initEvent(): void {
    // Goods count because feeding needs an item in the bag, and player attributes because
    // activation hangs on a condition.
    this.refreshOn([dragonKind.event, GEvent.GOODS_UPDATE, GEvent.PLAYER_ATTR_UPDATE]);
  }

  protected override dataChanged(row: UpgradeTemp): void {
    const { cardImg, frameImg, infoGroup, nameLab, gradeLab, lockImg, dot } = this.parts;
    const { sonType, icon = 0, name = "", qua = 0 } = row;
    const grade = dragonKind.grade(sonType);
    cardImg.source = growthIcons.getFindDrgonCard(icon);
    // The frame is picked by quality, so quality 3 uses `ff_card_s_3`.
    frameImg.set({ source: fairyFrame(`ff_card_s_${qua}`), visible: true });
    nameLab.set({ text: name, quality: qua });
    gradeLab.text = Language.getString("public028", grade);
    // Dragons never show the lock; the dark mask alone marks one that is not activated.
    lockImg.visible = false;
    if (grade === 0) GlobalUtils.setDarkMask(infoGroup);
    else GlobalUtils.deleteMask(infoGroup);
    dot.visible = canGrow(dragonKind, row);
  }
}
