/*
 * Fills the shared tip head for a piece of equipment and keeps its computed power in `cap` for
 * callers to read.
 */
import { App } from "@/core/App";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { FIRST_SERIES_STEPS, getRevolveLifeGrade } from "@/core/player/rebirth";
import { Language } from "@/core/text/Language";
import { TipHead } from "./TipHead";

/** A piece of equipment at a glance: name, part and power. */
export class BTipEqHeadInfo extends TipHead {
  cap = 0;

  constructor() {
    super("BTipEqHeadInfo");
  }

  set goodsInfo(piece: GoodsInfo) {
    // Quality 7 borrows the ground of quality 8.
    const ground = piece.quality === GoodsQuality.QUALITY_7 ? GoodsQuality.QUALITY_8 : piece.quality;
    this.cap = App.goods.calCap(piece);
    this.showGoods(piece, `equip_tipBg${ground}_png`);
    this.showPower(this.cap);
    // Must follow `showGoods`, which writes the plain name into the same text.
    this.title = nameLine(piece);
    this.kind = Language.getStringByKey("equippart", piece.sonType);
  }
}

function nameLine({ name, p1: bonus, templateInfo }: GoodsInfo): string {
  const step = templateInfo?.step ?? 0;
  if (!bonus) return name;
  // Steps past the first series are counted afresh, so the first one beyond it reads as 1.
  if (step > FIRST_SERIES_STEPS) return Language.getString("equip08", step - FIRST_SERIES_STEPS, name, bonus);
  if (step > 0) return Language.getString("equip02", getRevolveLifeGrade(step), name, bonus);
  return Language.getString("equip03", templateInfo?.needgrade || 1, name, bonus);
}
