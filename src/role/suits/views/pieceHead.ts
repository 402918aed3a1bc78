import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { column, FILL, group, image, row } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { caption, gainText, spacing } from "@/widgets/theme";

const HEIGHT = 96;

/** The head of a pop-up about one piece: its icon beside its name, its grade and its power, on its quality's ground. */
export function pieceHead() {
  const tipBg = image(FILL);
  const item = goodsItem({ showNumTxt: false });
  const nameTxt = qualityLabel({ size: 22 });
  const gradeTxt = gainText();
  const powerTxt = caption();
  const words = column({ flex: 1, gap: spacing.sm }, row({ gap: spacing.sm }, nameTxt, gradeTxt), powerTxt);
  const root = group(
    { height: HEIGHT },
    tipBg,
    row({ ...FILL, gap: spacing.lg, padding: [0, spacing.md] }, item, words),
  );
  return { root, parts: { tipBg, item, nameTxt, gradeTxt, powerTxt } };
}

export function fillPieceHead(head: ReturnType<typeof pieceHead>["parts"], piece: GoodsInfo, power: number): void {
  head.tipBg.source = `equip_tipBg${piece.quality}_png`;
  head.item.data = piece;
  head.nameTxt.set({ text: piece.name, quality: piece.quality });
  head.powerTxt.text = Language.getString("godsuit_power", power);
}
