import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";

export const tailorKey = (rowId: number, list: "main" | "extra"): string => `tailor_${rowId}_${list}`;

/** What a buyer chooses from: one of the main goods, and one of the extras. */
export function tailorChoices(rowId: number): Record<"main" | "extra", GoodsAmount[]> {
  return { main: previewGoods(tailorKey(rowId, "main")), extra: previewGoods(tailorKey(rowId, "extra")) };
}
