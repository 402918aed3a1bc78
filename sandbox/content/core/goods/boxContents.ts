import { formatGoodsList } from "@/core/goods/goodsList";

/** Preview keys begin with the kind of preview; this is the kind for the contents of boxes. */
export const contentsKey = (box: number, part: "fixed" | "random" | number) => `30801_${box}_${part}`;

export const goodsText = (...entries: [tid: number, count: number][]) =>
  formatGoodsList(entries.map(([tid, count]) => ({ tid, count })));
