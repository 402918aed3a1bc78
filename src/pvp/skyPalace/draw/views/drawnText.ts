import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { Language } from "@/core/text/Language";
import { escapeMarkup, type Label } from "@/engine";
import { caption } from "@/widgets/theme";
import type { DrawnTreasure } from "../protocol";

/** Who has drawn what, as rich text. */
export function drawnWords({ name, tid, count }: DrawnTreasure): string {
  const goods = new GoodsInfo(tid, count);
  return Language.getString(
    "yc_33",
    escapeMarkup(name),
    GoodsQuality.getColorStringByQuality(goods.quality),
    goods.name,
  );
}

/** The same as a line that drifts past. */
export const drawnText = (treasure: DrawnTreasure): Label =>
  caption({ width: 440, height: 20, textAlign: "center", wordWrap: false, richText: drawnWords(treasure) });
