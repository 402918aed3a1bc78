import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, row, skin } from "@/engine";
import { builder } from "../builder";
import { spacing } from "../theme";
import { heldCount } from "./BaseGoodsCountItem";

const heldCountsSkin = skin("BaseGoodsCountView", () => {
  const itemGroup = row({ gap: spacing.sm, justify: "center" });
  return { root: itemGroup, parts: { itemGroup } };
});

/** What the player holds of several goods, side by side. A tap on an icon says where to get more. */
export class BaseGoodsCountView extends BaseUI<PartsOf<typeof heldCountsSkin>> {
  constructor() {
    super("BaseGoodsCountView", heldCountsSkin);
  }

  /** The goods ids. An empty list leaves the view as it is. */
  set gidArr(goodsIds: readonly number[]) {
    if (goodsIds.length === 0) return;
    this.clearItem();
    for (const goodsId of goodsIds) {
      const item = this.parts.itemGroup.addChild(heldCount({ goodsId }));
      item.parts.iconImg.isJump = true;
    }
  }

  clearItem(): void {
    for (const item of [...this.parts.itemGroup.children]) item.dispose();
  }
}

export const heldCounts = builder(BaseGoodsCountView);
