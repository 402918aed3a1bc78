/*
 * Draws one small slot in a row of companions from a card key. The slot and its add picture are
 * fixed; showing a card just means laying the goods item over them.
 */
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { CENTER, group, ItemRenderer, image, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { emptySlot } from "@/widgets/theme";
import { cardOfKey } from "../../rules/houses";
import { housePicture } from "../../turnupArt";

const SIZE = 34;
const ADD_SIZE = 18;

const stationedSkin = skin("StationedItem", () => {
  const slot = emptySlot({ width: SIZE, height: SIZE });
  // It lies beneath the item and is not switched off, so it appears whenever the item is hidden.
  const addImg = image(housePicture("add"), { ...CENTER, width: ADD_SIZE, height: ADD_SIZE });
  const item = plainItem({ size: SIZE });
  return { root: group({ width: SIZE, height: SIZE }, slot, addImg, item), parts: { item } };
});

/** Without a card, the place is still to be taken. */
export const NOBODY = "";

/** A companion who stands before his house. */
export class StationedItem extends ItemRenderer<string, PartsOf<typeof stationedSkin>> {
  constructor() {
    super(stationedSkin);
  }

  protected override dataChanged(key: string): void {
    // A key for which cardOfKey finds no card ends up like NOBODY: the item is hidden and its data
    // is undefined.
    const card = key === NOBODY ? undefined : cardOfKey(key);
    this.parts.item.set({ visible: card !== undefined, data: card && new GoodsInfo(costOf(card).tid) });
  }
}
