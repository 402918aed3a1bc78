import { App } from "@/core/App";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BaseBuyFrame, type BuyTerms } from "@/shop/goods/views/BaseBuyFrame";
import { colors, cssColor } from "@/widgets/theme";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import { setsHeld } from "../../model/rules";

/** Takes a tier's reward several times over, for goods. */
export abstract class TierBuyFrame extends BaseBuyFrame<FunnyBagVo> {
  /** Whether it makes way for where to get the goods that run short. */
  protected readonly leavesWhenShort: boolean = true;
  protected readonly limitKey: string = "shop80";

  /** Hook: what one purchase takes. */
  protected abstract priceOf(tier: FunnyBagVo): readonly GoodsAmount[];

  protected termsOf(tier: FunnyBagVo): BuyTerms {
    const [reward] = tier.rewardGoodsList;
    const maxCount = tier.totalGet - tier.haveGet;
    return {
      goods: { tid: reward?.tid ?? 0, count: reward?.count ?? 1 },
      price: this.priceOf(tier),
      maxCount,
      limitText: Language.getString(
        this.limitKey,
        cssColor(maxCount > 0 ? colors.gain : colors.warning),
        maxCount,
        tier.totalGet,
      ),
    };
  }

  protected override __buyGoodsHandler(): void {
    const leaves = this.leavesWhenShort && this.selectCount > 0 && !this.parts.costView.affordable;
    super.__buyGoodsHandler();
    if (leaves && !this.disposed) this.dispose();
  }

  protected shopbuy({ id }: FunnyBagVo): void {
    FunnyMsgProxy.sendReceiveReward(id, this.selectCount);
  }
}

/** Buys a tier for a currency: `App.ui.showPopup("DiscountBuyFrame", tier)`. */
export class DiscountBuyFrame extends TierBuyFrame {
  constructor() {
    super("DiscountBuyFrame");
  }

  protected priceOf(tier: FunnyBagVo): GoodsAmount[] {
    const condition = tier.getConditionInfo();
    return condition ? [{ tid: condition.p1, count: condition.p3 }] : [];
  }
}

/** Exchanges the goods that a tier asks for. It starts at as many as the player can pay for. */
export class FunnyExchangeBuyFrame extends TierBuyFrame {
  protected override readonly limitKey = "shop79";

  constructor() {
    super("FunnyExchangeBuyFrame");
  }

  override preData(tier: FunnyBagVo): void {
    const affordable = setsHeld(this.priceOf(tier), (tid) => App.goods.getCountByTId(tid));
    const times = Math.max(1, Math.min(affordable, tier.totalGet - tier.haveGet));
    super.preData(tier, times * this.termsOf(tier).goods.count);
  }

  protected override initView(): void {
    super.initView();
    this.title = Language.getString("funny109");
  }

  protected priceOf(tier: FunnyBagVo): GoodsAmount[] {
    return tier.getConditionGoods();
  }
}
