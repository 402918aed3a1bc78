import { column, row } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { caption, gainText, spacing } from "@/widgets/theme";

/** The head of a pop-up about one piece: its icon beside its name, its grade and its power. */
export function pieceHead() {
  const item = goodsItem({ showNumTxt: false });
  const nameTxt = qualityLabel({ size: 22 });
  const gradeTxt = gainText();
  const powerTxt = caption();
  const words = column({ flex: 1, gap: spacing.sm }, row({ gap: spacing.sm }, nameTxt, gradeTxt), powerTxt);
  return { root: row({ gap: spacing.lg }, item, words), parts: { item, nameTxt, gradeTxt, powerTxt } };
}
