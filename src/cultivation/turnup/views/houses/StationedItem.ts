import { costOf } from "@/advance/shared/rules/upgradeRows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { group, ItemRenderer, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { cardOfKey } from "../../rules/houses";

const SIZE = 34;

const stationedSkin = skin("StationedItem", () => {
  const item = plainItem({ size: SIZE });
  return { root: group({ width: SIZE, height: SIZE }, item), parts: { item } };
});

/** A companion who stands before his house. */
export class StationedItem extends ItemRenderer<string, PartsOf<typeof stationedSkin>> {
  constructor() {
    super(stationedSkin);
  }

  protected override dataChanged(key: string): void {
    const card = cardOfKey(key);
    this.parts.item.data = card && new GoodsInfo(costOf(card).tid);
  }
}
