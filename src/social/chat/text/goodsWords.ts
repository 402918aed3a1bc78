import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { Language } from "@/core/text/Language";

/** The colour and the outline of a quality, as the texts of lines take them. */
export const colorsOf = (quality = 0): [color: string, stroke: string] => [
  GoodsQuality.getColorStringByQuality(quality),
  GoodsQuality.getStrokeColorByQuality(quality),
];

/** The name of a card's goods without the word for "card". */
export const shortName = (name: string): string => name.replace(Language.getString("chat139"), "");
