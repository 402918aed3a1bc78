/*
 * Builds one sword card and paints it from a sword type and a grade. The skin function creates the
 * pieces once, and `setData` then looks up the config row and fills every piece in one pass. The
 * card reads no player state itself, so whoever places it passes the grade and calls `setData`
 * again when that changes.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { stepView } from "@/advance/shared/views/parts/BaseStepView";
import { CENTER, Component, group, type PartsOf, skin } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { lock, ONE_LINE, textSizes } from "@/widgets/theme";
import { NINE_SWORDS } from "../protocol";
import { nineSwordArt, SWORD_CARD, SwordEffect } from "../swordArt";
import type { SwordEntry } from "./NineFSwordGoodsItem";

const FIRST_BURNING_QUALITY = 7;

const singleItemSkin = skin("NineFSwordSingleItem", () => {
  const fireEff = loopingEffect(CENTER);
  const cardImg = iconView({ ...SWORD_CARD, x: 0, y: 0 });
  const quaEff = qualityBadge({ left: 12, top: 12 });
  const stepImg = stepView({ right: 12, top: 12 });
  const lockImg = lock({ horizontalCenter: 0, bottom: 70 });
  const nameLab = qualityLabel({ ...ONE_LINE, left: 20, right: 20, bottom: 24, size: textSizes.large });
  return {
    root: group({ ...SWORD_CARD }, cardImg, fireEff, quaEff, stepImg, lockImg, nameLab),
    parts: { fireEff, cardImg, quaEff, stepImg, lockImg, nameLab },
  };
});

/** A sword on a card: with a lock until it is owned, and aflame from then on if it is a rare one. */
export class NineFSwordSingleItem extends Component<PartsOf<typeof singleItemSkin>> {
  constructor() {
    super(singleItemSkin);
    // Moves the anchor to the middle of the card, so that x and y name its centre and a change of
    // scale shrinks or grows it around that point.
    this.set({ anchorOffsetX: SWORD_CARD.width / 2, anchorOffsetY: SWORD_CARD.height / 2 });
  }

  setData({ stype, grade }: SwordEntry): void {
    const row = rowOf(NINE_SWORDS, stype);
    // An unknown type leaves the card as it was.
    if (!row) return;
    const { fireEff, cardImg, quaEff, stepImg, lockImg, nameLab } = this.parts;
    const { name = "", qua = 0 } = row;
    cardImg.source = nineSwordArt.getNineFairySwordCard(stype);
    nameLab.set({ text: name, quality: qua });
    quaEff.show(qua);
    // Grade 1 shows neither lock nor step; the step appears from grade 2.
    stepImg.visible = grade > 1;
    stepImg.updateStep(grade);
    lockImg.visible = grade === 0;
    // Both conditions must hold: quality 7 at grade 0 gets no fire, at grade 1 it does. Setting
    // undefined clears an earlier effect.
    fireEff.fineKey = grade > 0 && qua >= FIRST_BURNING_QUALITY ? SwordEffect.UI_NFW_CARD : undefined;
  }
}
