import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { builder } from "@/widgets/builder";
import { BaseItemView } from "@/widgets/items/BaseItemView";
import { isEssenceRune, levelOf } from "../rules";

/** A rune with its level in place of a count, or an empty slot. */
class RuneIcon extends BaseItemView {
  set rune(rune: GoodsInfo | null | undefined) {
    this.specialNumType = rune && !isEssenceRune(rune) ? `Lv.${levelOf(rune)}` : "";
    this.data = rune;
  }
}

export const runeIcon = builder(RuneIcon);
