import { IconManager } from "@/core/resources/IconManager";
import { builder } from "@/widgets/builder";
import { iconView } from "@/widgets/items/BaseIconView";
import { GoodsItemView } from "@/widgets/items/GoodsItemView";
import { TipsManager } from "@/widgets/items/TipsManager";
import { equipLevelName } from "./equipLevelName";

const STONE_PLACE = { left: 4, top: 4, width: 22, height: 22 };

/** The icon of a piece of equipment, with its level in place of a count; empty, it shows the outline of its part. */
export class EquipGoodsItem extends GoodsItemView {
  /** Off to draw nothing while it holds no piece. */
  showQuality = true;
  private part = 0;
  private stoneBadge: ReturnType<typeof iconView> | undefined;

  /** @param tipType Handed on to the tip. */
  constructor(public tipType?: number) {
    super("EquipGoodsItem");
  }

  get curEquipPart(): number {
    return this.part;
  }

  /** That of the part on which the piece is worn, as a badge; 0 for none. */
  set stoneLevel(level: number) {
    if (level > 0) this.stoneBadge ??= this.parts.maskGroup.addChild(iconView(STONE_PLACE));
    this.stoneBadge?.set({ visible: level > 0, icon: level > 0 ? IconManager.getForging(level) : undefined });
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
