/*
 * Shows the suit part that belongs to a pack, gray while the VIP grade is too low for it. Whether
 * the pack was bought makes no difference here, so the tile listens for the VIP event alone.
 */
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, type PartsOf, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, smallButton, spacing } from "@/widgets/theme";
import { isUnlocked } from "../SuitCollManager";

/**
 * Shared by the column and the name, so a long name stays within its tile.
 */
const WIDTH = 108;

const partSkin = skin("SuitCollectionPartItem", () => {
  const item = goodsItem();
  const nameTxt = qualityLabel({ ...ONE_LINE, size: 16, width: WIDTH });
  // The button keeps its room while hidden, so tiles with and without it have the same height in
  // the grid.
  const vipBtn = smallButton({ width: 92, keepSpace: true });
  const root = column({ width: WIDTH, gap: spacing.xs, align: "center" }, item, nameTxt, vipBtn);
  return { root, parts: { item, nameTxt, vipBtn } };
});

/** The suit part of a pack. While the grade is lacking, its button leads to the VIP screen. */
export class SuitCollectionPartItem extends BaseItemRenderer<GiftPackTemp, PartsOf<typeof partSkin>> {
  constructor() {
    super(partSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.VIP_INFO_UPDATE]);
    this.onTap(this.parts.vipBtn, () => SwitchHelps.openVip());
  }

  protected override dataChanged(indulTemp: GiftPackTemp): void {
    const { item, nameTxt, vipBtn } = this.parts;
    // The goods info is built from the pack's p2, so the part can be shown whether or not the
    // player owns it.
    const part = new GoodsInfo(indulTemp.p2);
    // A pack with value1 of 3 is locked at grade 2, and its button then names grade 3. From grade
    // 3 on the button is hidden and the part is in full color.
    const locked = !isUnlocked(indulTemp);
    item.set({ data: part, gray: locked });
    nameTxt.set({ text: part.name, quality: part.quality });
    vipBtn.set({ label: StringUtil.getVipStr(indulTemp.value1 ?? 0), visible: locked });
  }
}
