/*
 * Fills one row with a tier's title, what is left of its limit and its rewards, and hands price
 * and purchase to a `TierSale` that works on the row's own button. Display and tap both take the
 * activity from the tier itself, so the row needs no activity of its own.
 */
import { Language } from "@/core/text/Language";
import { BasePackOrShopItem } from "@/widgets/rows/BasePackOrShopItem";
import { colors, cssColor } from "@/widgets/theme";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { isClaimedOut } from "../../model/rules";
import { TierSale } from "../TierSale";

/** The row of a tier for sale, in any activity. */
export class SouthRelicPackItem extends BasePackOrShopItem<FunnyBagVo> {
  private readonly sale = new TierSale(this.parts.buyBtn, this.parts.hasBuyImg);

  protected override updateView(tier: FunnyBagVo): void {
    const { titleLab, vipLab, limitLab, rewardGroup } = this.parts;
    const remaining = tier.totalGet - tier.haveGet;
    const color = cssColor(remaining > 0 ? colors.gain : colors.warning);
    titleLab.text = tier.bagTitle;
    vipLab.text = "";
    // A tier with 3 in all and 1 taken shows 2 of 3 in the gain colour; a tier that can be had
    // once shows no limit.
    limitLab.richText = tier.totalGet > 1 ? Language.getString("shop80", color, remaining, tier.totalGet) : "";
    rewardGroup.items = tier.rewardGoodsList;
    this.sale.show(tier.activity, tier);
    this.showDone(isClaimedOut(tier), !tier.getConditionInfo()?.value);
  }

  protected override __buyHandler(): void {
    if (this.data) this.sale.run(this.data.activity, this.data);
  }
}
