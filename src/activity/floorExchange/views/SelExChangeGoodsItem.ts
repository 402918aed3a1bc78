import { Language } from "@/core/text/Language";
import { BaseShopItem, type ShopOffer } from "@/widgets/rows/BaseShopItem";
import { colors, cssColor } from "@/widgets/theme";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import { TierStatus } from "../../model/protocol";

interface FloorOffer extends ShopOffer {
  isOpen: boolean;
}

/** Goods on a floor. Their button waits until the floor is open, and has a dot while they can be paid for. */
export class SelExChangeGoodsItem extends BaseShopItem<FloorOffer> {
  protected override dataChanged(offer: FloorOffer): void {
    super.dataChanged(offer);
    this.parts.buyBtn.enabled = offer.isOpen;
  }
}

/**
 * A tier of an exchange with floors.
 * @param currency The goods that pays; the amount is the condition's `p3`.
 * @param lacking Called when the player cannot pay.
 */
export function floorOffer(tier: FunnyBagVo, currency: number, isOpen: boolean, lacking: () => void): FloorOffer {
  const [reward] = tier.rewardGoodsList;
  const remaining = tier.totalGet - (isOpen ? tier.haveGet : 0);
  const color = cssColor(remaining > 0 ? colors.gain : colors.warning);
  const payable = tier.status === TierStatus.Claimable;
  return {
    goods: { tid: reward?.tid ?? 0, count: reward?.count ?? 0 },
    price: { tid: currency, count: tier.getConditionInfo()?.p3 ?? 0 },
    limitText: Language.getString("shop80", color, remaining, tier.totalGet),
    soldOut: remaining <= 0,
    isOpen,
    calls: payable,
    buy: () => (payable ? FunnyMsgProxy.sendReceiveReward(tier.id) : lacking()),
  };
}
