/*
 * Lists the gifts for the grades of favour and lets a due one be taken with a tap on its item. The
 * pop-up fills the list once and scrolls it, while the rows listen for changes themselves.
 * `isStepGiftDue` decides both how a row looks and what its tap does.
 */
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { ClockManager } from "@/core/time/ClockManager";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { alter, group, list, type PartsOf, row, scroller, skin } from "@/engine";
import { DirectBuyMsgProxy } from "@/shop/packs/DirectBuyMsgProxy";
import { popGroup } from "@/widgets/frame/PopGroup";
import { plainItem } from "@/widgets/items/BaseItemView";
import { TipsManager } from "@/widgets/items/TipsManager";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, rowPlate, spacing, stamp } from "@/widgets/theme";
import { isStepGiftDue, stepGifts } from "../stepGifts";

const itemSkin = skin("AthenaStepPopItem", () => {
  const gradeNum = pictureNumber({ font: NumberFont.Rank });
  const descTxt = bodyText({ flex: 1 });
  const item = plainItem();
  const gotImg = stamp("claim_taken", "jade", { horizontalCenter: 0, verticalCenter: 0, touchChildren: false });
  const root = rowPlate(
    { gap: spacing.md, height: 110 },
    row({ width: 60, justify: "center" }, gradeNum),
    descTxt,
    group(item, gotImg),
  );
  return { root, parts: { gradeNum, descTxt, item, gotImg }, states: { locked: [alter(descTxt, { alpha: 0.6 })] } };
});

/** A gift of Athena's for a grade of her favour. */
export class AthenaStepPopItem extends BaseItemRenderer<GiftPackTemp, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE, GEvent.ATHENAFAVORINFO]);
    this.onTap(this.parts.item, () => {
      // Whether the gift is due is asked again at the tap, not read from what was last drawn. A
      // gift that is not due shows the tip of its item instead.
      if (this.data && isStepGiftDue(this.data)) DirectBuyMsgProxy.buyGoodPackageWithTicket(this.data.tid);
      else TipsManager.instance.show(this.parts.item.data);
    });
  }

  protected override dataChanged(pack: GiftPackTemp): void {
    const { gradeNum, descTxt, item, gotImg } = this.parts;
    const isTaken = App.directBuy.getGoodPackageStatus(pack.mastype, pack.tid);
    const isDue = isStepGiftDue(pack);
    gradeNum.text = pack.value1 ?? 0;
    descTxt.richText = pack.desc ?? "";
    // Only the first item of the preview is shown. Grey and the red dot both follow `isDue`, so
    // they never appear together.
    item.set({
      data: App.goods.getGoodsListByPreId(pack.preview ?? "")[0],
      gray: !isDue,
      showRedPoint: isDue,
    });
    gotImg.visible = isTaken;
    // Only a gift neither taken nor due is locked, which dims its text to 0.6. A taken one keeps
    // its text bright and carries the stamp.
    this.currentState = isTaken || isDue ? "" : "locked";
  }
}

const popSkin = skin("AthenaStepPop", () => {
  const giftList = list({ renderer: AthenaStepPopItem, gap: spacing.sm });
  // Starts invisible, so the jump from the top to the right row is not seen. `initData` must set
  // `alpha` back to 1, or the list stays hidden.
  const giftScroller = scroller({ alpha: 0 }, giftList);
  const frameGroup = popGroup("athena_2", { height: 620 }, giftScroller);
  return { root: frameGroup, parts: { frameGroup, giftList, giftScroller } };
});

/** The gifts for the grades of Athena's favour. It opens at the first that can be taken. */
export class AthenaStepPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("AthenaStepPop", popSkin);
  }

  protected override initData(): void {
    const { giftList, giftScroller } = this.parts;
    const gifts = stepGifts();
    giftList.items = gifts;
    // Gives -1 when no gift qualifies, which `Math.max` below turns into 0, so the list opens at
    // its top. With the third gift as the first match, it opens at index 2.
    const first = gifts.findIndex((pack) => PrivilegeHelp.isGPackCanShowByTemp(pack));
    // The delay of 0 moves the scrolling out of the present call, as the items have only just been
    // set. The list is shown after it has scrolled.
    ClockManager.setTimeout(
      () => {
        giftList.scrollToIndex(Math.max(0, first), "start");
        giftScroller.alpha = 1;
      },
      this,
      0,
    );
  }
}
