import { builder } from "@/widgets/builder";
import { GoodsItemView } from "@/widgets/items/GoodsItemView";
import { TipsManager } from "@/widgets/items/TipsManager";
import { equipLevelName } from "./equipLevelName";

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
