/*
 * Draws one pack of the collection as a numbered tile and lets the player take it. Whether it is
 * locked, ready or taken is worked out from the VIP grade and the purchase status at each redraw,
 * and nothing is stored in the tile. A tap sends the request and changes nothing on the screen;
 * the tile is redrawn when one of its two events arrives.
 */
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";
import { group, image, type PartsOf, skin } from "@/engine";
import { DirectBuyMsgProxy } from "@/shop/packs/DirectBuyMsgProxy";
import { isPackBought } from "@/shop/packs/isPackBought";
import { plainItem } from "@/widgets/items/BaseItemView";
import { TipsManager } from "@/widgets/items/TipsManager";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, stamp, valueText } from "@/widgets/theme";
import { collectionPicture } from "../collectionArt";
import { canTake, isUnlocked } from "../SuitCollManager";

const packSkin = skin("SuitCollectionItem", () => {
  const bgImg = image();
  const numberTxt = valueText({ horizontalCenter: 0, top: 10, size: 22 });
  const item = plainItem({ horizontalCenter: 0, top: 46 });
  const gradeTxt = caption({ horizontalCenter: 0, bottom: 14 });
  const takenMark = stamp("collection_taken", "jade", { horizontalCenter: 0, top: 54, touchChildren: false });
  return {
    root: group({ width: 116, height: 170 }, bgImg, numberTxt, item, gradeTxt, takenMark),
    parts: { bgImg, numberTxt, item, gradeTxt, takenMark },
  };
});

/** A pack: locked, ready or taken. A tap takes one that is ready, and describes any other. */
export class SuitCollectionItem extends BaseItemRenderer<GiftPackTemp, PartsOf<typeof packSkin>> {
  constructor() {
    super(packSkin);
  }

  protected override initEvent(): void {
    const { item } = this.parts;
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE, GEvent.VIP_INFO_UPDATE]);
    this.onTap(item, () => {
      // The pack is checked again at the tap, so the choice between taking and describing follows
      // the present state and not the last drawing.
      if (this.data && canTake(this.data)) DirectBuyMsgProxy.buyGoodPackageWithTicket(this.data.tid);
      else TipsManager.instance.show(item.data);
    });
  }

  protected override dataChanged(pack: GiftPackTemp): void {
    const { bgImg, numberTxt, item, gradeTxt, takenMark } = this.parts;
    const unlocked = isUnlocked(pack);
    // A bought pack counts as taken only while the grade still unlocks it. For a pack with value1
    // of 5, grade 4 draws it locked, grade 5 draws it ready with a red point, and after the
    // purchase it turns gray with the mark.
    const taken = unlocked && isPackBought(pack);
    // The tile shows the first of the preview goods and ignores the rest.
    const [showcase] = App.goods.getGoodsListByPreId(pack.preview ?? "");
    bgImg.source = collectionPicture(unlocked ? "img_4" : "img_3");
    // The number is the tile's place in its tab counted from 1, not the pack's tid.
    numberTxt.set({ text: String(this.itemIndex + 1), textColor: unlocked ? Color.x4eff28 : Color.xf9f3d7 });
    item.set({ data: showcase, gray: taken, showRedPoint: canTake(pack) });
    gradeTxt.text = StringUtil.getVipStr(pack.value1 ?? 0);
    takenMark.visible = taken;
  }
}
