import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";

export const activationPreviewKey = (masterType: number, quality: number): string => `310_${masterType}_${quality}`;

/** What activating a growth item of some quality earns. */
export function activationGift(masterType: number, quality = 0): GoodsAmount[] {
  return previewGoods(activationPreviewKey(masterType, quality));
}
