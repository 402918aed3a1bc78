/*
 * Draws one place in the row of fighters of a vein window. The two optional fields of a Seat lead
 * to the looks: a card shows its item, a condition shows the lock with its text, and neither shows
 * the add picture.
 */
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { CENTER, group, image, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { emptySlot, lock, ONE_LINE, outlinedText } from "@/widgets/theme";
import { cardOfKey } from "../../rules/houses";
import { housePicture } from "../../turnupArt";

const SIZE = 76;

/** A place for a companion: taken by a card, free, or still locked. */
export interface Seat {
  /**
   * A card key, which is turned back into its row by cardOfKey.
   */
  card?: string;
  /** What opens it, while it is locked. */
  condition?: string;
}

const fightItemSkin = skin("TurnupVeinFightItem", () => {
  const slot = emptySlot({ width: SIZE, height: SIZE });
  const addImg = image(housePicture("add"), { ...CENTER, width: 34, height: 34 });
  const lockImg = lock({ ...CENTER });
  const conditionLab = outlinedText({ ...ONE_LINE, left: 2, right: 2, bottom: 4 });
  const item = plainItem({ size: SIZE });
  return {
    root: group({ width: SIZE, height: SIZE, touchThrough: false }, slot, addImg, lockImg, item, conditionLab),
    parts: { item, addImg, lockImg, conditionLab },
  };
});

export class TurnupVeinFightItem extends BaseItemRenderer<Seat, PartsOf<typeof fightItemSkin>> {
  override elastic = false;

  constructor() {
    super(fightItemSkin);
  }

  protected override dataChanged({ card, condition }: Seat): void {
    const { item, addImg, lockImg, conditionLab } = this.parts;
    // An absent or empty key, or one without a row, counts as no companion.
    const row = card ? cardOfKey(card) : undefined;
    item.visible = row !== undefined;
    item.data = row && new GoodsInfo(costOf(row).tid);
    // The add picture needs both: no companion and no condition.
    addImg.visible = !row && condition === undefined;
    // The lock looks at the condition alone, so a seat with both card and condition shows both,
    // the item drawn over the lock and the text over the item.
    lockImg.visible = condition !== undefined;
    // Emptied for an open seat, so that no earlier text is left when the renderer is used again.
    conditionLab.text = condition ?? "";
  }
}
