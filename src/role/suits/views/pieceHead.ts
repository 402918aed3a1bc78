/*
 * Builds and fills the head of a pop-up about one piece. pieceHead makes the display tree once and
 * gives out the parts that change; fillPieceHead then writes a piece and its power into them, and
 * may be called again for another piece.
 */
import { App } from "@/core/App";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { column, FILL, group, image, row } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { NumberView } from "@/widgets/numbers/NumberView";
import { caption, colors, gainText, spacing } from "@/widgets/theme";

const HEIGHT = 96;
const POWER_SCALE = 0.8;

/** The head of a pop-up about one piece: its icon beside its name, its grade and its power, on its quality's ground. */
export function pieceHead() {
  const tipBg = image(FILL);
  const item = goodsItem({ showNumTxt: false });
  const nameTxt = qualityLabel({ size: 22 });
  const gradeTxt = gainText();
  const capView = new NumberView().set({ scaleX: POWER_SCALE, scaleY: POWER_SCALE });
  const power = row({ gap: 6 }, caption("tip_power", { textColor: colors.textGold, bold: true }), capView);
  const words = column({ flex: 1, gap: spacing.sm }, row({ gap: spacing.sm }, nameTxt, gradeTxt), power);
  // The ground comes first and fills the whole height, with the row of icon and words laid over
  // it.
  const root = group(
    { height: HEIGHT },
    tipBg,
    row({ ...FILL, gap: spacing.lg, padding: [0, spacing.md] }, item, words),
  );
  return { root, parts: { tipBg, item, nameTxt, gradeTxt, capView } };
}

/**
 * Leaves gradeTxt untouched, so its text is up to the caller.
 */
export function fillPieceHead(head: ReturnType<typeof pieceHead>["parts"], piece: GoodsInfo, power: number): void {
  // The picture is picked by quality: 3 gives equip_tipBg3_png, so each quality in use needs a
  // picture of that name.
  head.tipBg.source = `equip_tipBg${piece.quality}_png`;
  head.item.data = piece;
  head.nameTxt.set({ text: piece.name, quality: piece.quality });
  // Hands in the number view that already sits in the layout, scaled, instead of adding another.
  App.bitmapNum.getView(NumberFont.Power, power, -1, head.capView);
}
