import type { GoodsTemp } from "@/core/config/rows";
import { FIRST_SERIES_STEPS, getRevolveLifeGrade } from "@/core/player/rebirth";
import { Language } from "@/core/text/Language";
import { builder } from "@/widgets/builder";
import { GoodsItemView } from "@/widgets/items/GoodsItemView";
import { TipsManager } from "@/widgets/items/TipsManager";

/** The icon of a piece of equipment, with its level in place of a count; empty, it shows the outline of its part. */
export class EquipGoodsItem extends GoodsItemView {
  /** Off to draw nothing while it holds no piece. */
  showQuality = true;
  private part = 0;

  /** @param tipType Handed on to the tip. */
  constructor(public tipType?: number) {
    super("EquipGoodsItem");
  }

  get curEquipPart(): number {
    return this.part;
  }

  showEquipLvName(): void {
    const template = this.data?.isEquip ? this.data.templateInfo : undefined;
    this.changeNumTxt(template ? equipLevelName(template) : "");
  }

  changeNumTxt(text: string): void {
    this.specialNumType = text;
  }

  /** Call it after setting `data`. The part is its position in the ten-part list, from 1. */
  showEquipDefaultByPart(part: number): void {
    this.part = part;
    if (!this.data) this.parts.qualityDisplay.source = this.showQuality ? `equip_json.equip_bg_${part}_png` : "";
  }

  protected override showTips(): void {
    TipsManager.instance.show(this.data, false, this.tipType);
  }
}

export const equipGoodsItem = builder(EquipGoodsItem);

/** The rebirth that a piece needs, or else the level. */
export function equipLevelName({ step = 0, needgrade }: GoodsTemp): string {
  if (step > FIRST_SERIES_STEPS) return Language.getString("public231", step - FIRST_SERIES_STEPS);
  if (step > 0) return Language.getString("revelry5", getRevolveLifeGrade(step));
  return Language.getString("public028", needgrade || 1);
}
