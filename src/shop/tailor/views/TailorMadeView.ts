/*
 * Shows one of two packs and sends the buyer's choice from it. The selected side button gives the
 * index of the pack, `showPack` fills the parts from that pack, and `buy` reads the chosen
 * positions back from the two lists. A change of side and a shop update both go through
 * `showPack`, so both start the choice over.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { StringUtil } from "@/core/utils/StringUtil";
import { type PartsOf, ToggleButtonGroup } from "@/engine";
import { priceOf, type ShopGoods } from "@/shop/goods/rules";
import { ShopUtils } from "@/shop/goods/ShopUtils";
import { countToRenewal } from "@/shop/goods/views/countToRenewal";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { TAILOR_SHOP, TailorRequest } from "../protocol";
import { tailorChoices } from "../rules";
import { tailorMadeSkin } from "./TailorMadeView.skin";

/** Two packs of which the buyer chooses a part: what everybody gets, one main goods and one extra. */
export class TailorMadeView extends BaseUI<PartsOf<typeof tailorMadeSkin>> {
  /**
   * The order counts: the left button is index 0 and so stands for the first pack of the sell
   * type.
   */
  private readonly sides = new ToggleButtonGroup([this.parts.leftBtn, this.parts.rightBtn]);
  private readonly guard = new TapGuard();

  constructor() {
    super("TailorMadeView", tailorMadeSkin);
  }

  protected override initEvent(): void {
    const { reSelectBtn, buyBtn } = this.parts;
    this.sides.on("change", this.showPack, this);
    this.own(() => this.sides.off("change", this.showPack, this));
    this.onTap(reSelectBtn, this.clearChoice);
    this.onTap(buyBtn, this.buy);
    this.addGevent(GEvent.TAILOR_SHOP, this.showPack);
  }

  protected override initData(): void {
    const { bgImg, timeTxt } = this.parts;
    bgImg.type = App.shop.getShopInfoByType(TAILOR_SHOP)?.banner ?? 0;
    countToRenewal(timeTxt, DateUtil.getEndWeekSec);
    this.sides.selectedIndex = 0;
  }

  private get pack(): ShopGoods | undefined {
    // Looked up on every use, so it follows the latest shop data. It is undefined while the list
    // has no entry at the selected index.
    return App.shop.getSellGoodsByType(TAILOR_SHOP)[this.sides.selectedIndex];
  }

  private showPack(): void {
    const { pack } = this;
    if (!pack) return;
    const { fixItem, limitTxt, parentList, sonList, reSelectBtn, buyBtn, soldMark } = this.parts;
    const { main, extra } = tailorChoices(pack.id);
    // The button has room for the first cost only; `buy` checks them all.
    const [price] = priceOf(pack);
    fixItem.data = new GoodsInfo(pack.itemid, pack.count);
    limitTxt.richText = StringUtil.getLimitStrByShopInfo(pack);
    parentList.items = main;
    sonList.items = extra;
    if (price) buyBtn.price = price;
    const isForSale = ShopUtils.canBuyCount(pack) > 0;
    buyBtn.visible = reSelectBtn.visible = isForSale;
    soldMark.visible = !isForSale;
    // The positions belong to the lists just replaced, so a choice kept from the other pack would
    // point at different goods.
    this.clearChoice();
  }

  private clearChoice(): void {
    // −1 stands for nothing chosen, which `buy` turns away as below 0.
    this.parts.parentList.selectedIndex = -1;
    this.parts.sonList.selectedIndex = -1;
  }

  private buy(): void {
    const { pack } = this;
    const [main, extra] = [this.parts.parentList.selectedIndex, this.parts.sonList.selectedIndex];
    if (!pack || !this.guard.accept()) return;
    // Finds the first cost that the player can't meet. With a cost of 100 and 30 held, the alert
    // below is opened for the remaining 70.
    const missing = priceOf(pack).find(({ tid, count }) => !App.goods.checkCostEnough(tid, count));
    // An unfinished choice is reported before a shortage, and the request goes out only when
    // neither holds and the income check calls back.
    if (main < 0 || extra < 0) showTip("tailor_choose");
    else if (missing) OutputAlert.show(missing.tid, missing.count - App.goods.getCountByTId(missing.tid));
    else App.indulge.checkIncome(() => App.socket.sendArgs(TailorRequest.buy, pack.id, main, extra));
  }
}
