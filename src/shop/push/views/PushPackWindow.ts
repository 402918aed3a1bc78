import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { DirectBuyMsgProxy } from "@/shop/packs/DirectBuyMsgProxy";
import { PushPackOp } from "@/shop/packs/protocol";
import { PackType, priceInGoods } from "@/shop/packs/rules";
import { PackPop } from "@/shop/showcase/PackPop";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { hasClock, PushTime } from "../pushPacks";

/** "Do not ask again" before spending the premium currency on a pack. */
const SPEND_PROMPT = 9;

/** The window of a pack that comes to the player by itself. While it shows, no daily pack pops up. */
export abstract class PushPackWindow extends PackPop {
  override preData(pack: GiftPackTemp | undefined): void {
    this.offers = pack ? [pack] : [];
  }

  protected override initData(): void {
    super.initData();
    App.directBuy.ispushPackOpen = true;
    if (!this.offer) return;
    this.reportShown(this.offer);
    if (App.gamesetting.tweenPlay) TweenPlugin.showLogoTween(this.parts.stages);
  }

  protected override removeEvent(): void {
    App.directBuy.ispushPackOpen = false;
  }

  /** It is here for this one pack, so its button also calls whoever has the currency for it. */
  protected override showAction(pack: GiftPackTemp): void {
    this.action.show(pack, App.directBuy.canTakePack(pack));
  }

  protected override act(pack: GiftPackTemp): void {
    const price = priceInGoods(pack);
    if (price?.tid !== Currency.point) {
      this.buy(pack);
      return;
    }
    const color = App.goods.checkCostEnough(price.tid, price.count) ? Color.C : Color.D;
    const question = Language.getString("purchase09", color, price.count);
    Alert.show(question, { promptKey: SPEND_PROMPT, confirm: () => this.buy(pack) });
  }

  /** The end of a pack's time, if it has any. */
  protected endOf({ mastype, tid, p1 }: GiftPackTemp): number | undefined {
    if (p1 === PushTime.Daily) return App.clock.serverSecond + DateUtil.getEndDaySec();
    return App.directBuy.getGoodPackageEndTime(mastype, tid) || undefined;
  }

  private buy(pack: GiftPackTemp): void {
    if (this.action.run(pack) && pack.mastype === PackType.UpgradeGift) this.dispose();
  }

  /** The server remembers until midnight that the player has seen it. */
  private reportShown(pack: GiftPackTemp): void {
    const { mastype, tid, p1 } = pack;
    const isLimited = hasClock(pack) || p1 === PushTime.Daily;
    if (isLimited && !App.directBuy.getGoodPackagePopup(mastype, tid)) {
      DirectBuyMsgProxy.pushPackSend(PushPackOp.Popped, tid);
    }
  }
}
