/*
 * Completes the equipment tip with a comparison, the sections that other features supply and a
 * button that puts the piece on. showSections fills the comparison at once and the other sections
 * when their loaders resolve, all through fill, which owns the blocks it is given. A tap on the
 * button checks for a refusal first, then asks wearPiece to move the piece and closes the tip.
 */
import { App } from "@/core/App";
import { BagType } from "@/core/goods/BagType";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { rebirthFault } from "@/core/goods/rules";
import { vyr } from "@/core/log/vyr";
import { Language } from "@/core/text/Language";
import { msgTip } from "@/core/ui/msgTip";
import type { DisplayObject } from "@/engine";
import { type EquipSectionKey, equipTipSections } from "../tipSlots";
import { EquipComparison } from "./EquipComparison";
import { EquipTipBaseView } from "./EquipTipBaseView";
import { wearPiece } from "./wearPiece";

/**
 * A piece whose son type is in none of these lists gets neither a comparison nor a wear button.
 */
const WEARABLE_PARTS = [
  ...GoodsSonTypeArray.EQUIP_TYPE_ARRAY,
  ...GoodsSonTypeArray.COLOR_EQUIP_TYPE_ARRAY,
  ...GoodsSonTypeArray.POJUNEQUIPGOODS_LIST,
  ...GoodsSonTypeArray.QISHAQUIPGOODS_LIST,
];

/** The tip of a piece of equipment. One from the bag is compared with what is worn, and can be put on. */
export class EquipTips extends EquipTipBaseView {
  constructor() {
    super("EquipTips");
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this.parts.wearBtn, this.wear);
  }

  protected override showSections(): void {
    const piece = this.goodsData;
    // Spare means the local player's own piece, lying in the equipment bag and of a wearable part.
    // Any uid other than 0 rules it out.
    const isSpare = !this.uid && piece.btype === BagType.Equipment && WEARABLE_PARTS.includes(piece.sonType);
    const worn = isSpare ? App.goods.getWornPiece(piece.sonType) : undefined;
    // Compared with true, as the flag can also be UNROLLED_PREVIEW, which must not bring up the
    // button.
    this.parts.wearBtn.visible = isSpare && this.specialType === true;
    // With nothing worn on that part, undefined is passed, which empties and hides the comparison.
    this.fill("compare", worn && new EquipComparison(piece, worn));
    for (const [key, load] of equipTipSections.entries()) {
      // The loaders run side by side, and one that fails is logged without holding up the rest.
      load(piece, this.uid, this.equipType).then(
        (block) => this.fill(key, block),
        (error) => vyr.warn(`Could not load the tip's section "${key}"`, error),
      );
    }
  }

  private fill(key: EquipSectionKey | "compare", block: DisplayObject | undefined): void {
    // A loader can resolve after the tip was closed. The block then has no parent to dispose of
    // it, so it is disposed of here.
    if (this.disposed) {
      block?.dispose();
      return;
    }
    const section = this.parts[key];
    // Loops over a copy, so that disposing of a child cannot disturb the iteration if it leaves
    // the list.
    for (const old of [...section.children]) old.dispose();
    section.visible = block !== undefined;
    if (block) section.addChild(block);
  }

  private wear(): void {
    const { canWear, templateInfo, id, sonType } = this.goodsData;
    const fault = templateInfo && rebirthFault(templateInfo, App.player.revolveLifeInfo.grade);
    // The first truthy value wins and is shown as the reason. Here a truthy canWear is itself a
    // refusal text, not a permission.
    const refusal = canWear || (fault && Language.getString(fault)) || App.equip.whyPartClosed(sonType);
    if (refusal) {
      msgTip(refusal);
      return;
    }
    // Only the id is passed, as wearPiece looks the piece up again and does nothing if it has left
    // the equipment bag.
    wearPiece(id);
    this.dispose();
  }
}
