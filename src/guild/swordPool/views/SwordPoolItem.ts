/*
 * Draws one member's sword as a card with its grade and the owner's name. The pool's view makes
 * these items once and hands them other swords through update as pages turn, so the item remembers
 * its current sword for the tap on the card.
 */
import { stepView } from "@/advance/shared/views/parts/BaseStepView";
import { nineSwordArt } from "@/collection/nineSwords/swordArt";
import { App } from "@/core/App";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, group, image, type PartsOf, skin } from "@/engine";
import { glow, ONE_LINE, outlinedText } from "@/widgets/theme";
import type { PoolSword } from "../protocol";

const CARD = { width: 92, height: 120 } as const;
const WIDTH = 140;
const STEP_SCALE = 0.7;

const placeSkin = skin("SwordPoolItem", () => {
  // Larger than the 92 by 120 card, so the glow reaches out around it.
  const light = glow({ horizontalCenter: 0, verticalCenter: 0, width: 150, height: 150 });
  const swordImg = image({ ...CARD, horizontalCenter: 0, top: 0 });
  const stepImg = stepView({ horizontalCenter: 0, bottom: 0, scaleX: STEP_SCALE, scaleY: STEP_SCALE });
  const nameTxt = outlinedText(ONE_LINE);
  // The group has the card's height, so the name stands below the card whatever the glow measures.
  const root = column({ width: WIDTH, gap: 2 }, group({ height: CARD.height }, light, swordImg, stepImg), nameTxt);
  return { root, parts: { light, swordImg, stepImg, nameTxt } };
});

/** A place in the pool, with the sword of a member. */
export class SwordPoolItem extends BaseUI<PartsOf<typeof placeSkin>> {
  private sword: PoolSword | undefined;

  constructor() {
    super("SwordPoolItem", placeSkin);
    // Reads the sword at the moment of the tap, because the same item shows other members after a
    // page turn.
    this.onTap(this.parts.swordImg, () => App.chat.showPlayerInfoByUid(this.sword?.uid ?? 0));
  }

  update(sword: PoolSword | undefined): void {
    const { swordImg, stepImg, nameTxt } = this.parts;
    this.sword = sword;
    this.visible = sword !== undefined;
    // An empty place is hidden with its old picture and name still set; the next sword overwrites
    // them.
    if (!sword) return;
    swordImg.source = nineSwordArt.getNineFairySwordCard(sword.sword);
    stepImg.updateStep(sword.grade);
    nameTxt.text = sword.name;
  }
}
