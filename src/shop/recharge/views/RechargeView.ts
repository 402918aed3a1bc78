/*
 * Lists the amounts a player may pay, two to a row, below a panel with the VIP progress and a
 * button to the VIP screen. RechargeView filters the tiers through canOrder and hands them to the
 * list, whose RechargeItem renderers draw one tier each and send the order on a tap. The two
 * halves refresh apart: VIP_INFO_UPDATE redraws the progress, GOODS_UPDATE rebuilds the tiers.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { canOrder } from "@/core/player/charging";
import { PlayerMsgProxy } from "@/core/player/PlayerMsgProxy";
import { FEN_PER_YUAN } from "@/core/player/protocol";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, FILL, group, image, type PartsOf, row, scroller, skin, tileList } from "@/engine";
import { vipExpView } from "@/shop/vip/views/VipExpView";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, figure, goldPanel, ONE_LINE, page, panel, smallButton, spacing } from "@/widgets/theme";
import { bonusOf, POINTS_PER_YUAN, type RechargeTier, rechargeTiers } from "../rules";

const TILE = { width: 244, height: 172 } as const;

const rechargeItemSkin = skin("RechargeItem", () => {
  const tierImg = image({ left: 8, top: 8 });
  const doubleImg = image("recharge_json.recharge_double_png", { right: 0, top: 0 });
  const countTxt = figure({ ...ONE_LINE, width: 120 });
  const bonusTxt = caption({ ...ONE_LINE, width: 120 });
  const buyBtn = priceButton({ width: 216, height: 46, effVisible: false });
  const words = column({ right: 10, top: 24, width: 120, gap: 4 }, countTxt, bonusTxt);
  return {
    root: group(TILE, panel(FILL), tierImg, words, group({ left: 14, bottom: 12 }, buyBtn), doubleImg),
    parts: { tierImg, doubleImg, countTxt, bonusTxt, buyBtn },
  };
});

/** An amount that the player may pay, and the premium currency for it. */
class RechargeItem extends BaseItemRenderer<RechargeTier, PartsOf<typeof rechargeItemSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super(rechargeItemSkin);
    this.refreshOn([GEvent.RECHARGE_UPDATE]);
    this.onTap(this.parts.buyBtn, () => {
      // The handler is bound once, in the constructor, so it reads the tier from this.data at the
      // moment of the tap. The data test comes first, so that a tap without a tier never reaches
      // the guard.
      if (this.data && this.guard.accept()) {
        PlayerMsgProxy.sendCreatChargeWithTicket({ total_fee: this.data.yuan * FEN_PER_YUAN });
      }
    });
  }

  protected override dataChanged(tier: RechargeTier): void {
    const { tierImg, doubleImg, countTxt, bonusTxt, buyBtn } = this.parts;
    // The counts are keyed by the price in yuan. A missing entry gives undefined, which bonusOf
    // takes as 0 purchases: a 6-yuan tier then shows 60 with a bonus of 60 and the double mark.
    // After one purchase the bonus is the row's own and the mark goes.
    const bought = App.player.rechargeCount[tier.yuan];
    const bonus = bonusOf(tier, bought);
    tierImg.source = `recharge_json.recharge_${tier.yuan}_png`;
    doubleImg.visible = !bought;
    countTxt.text = String(tier.yuan * POINTS_PER_YUAN);
    // A bonus of 0 leaves the line empty.
    bonusTxt.richText = bonus ? Language.getString("recharge_bonus", bonus) : "";
    buyBtn.label = Language.getString("purchase02", tier.yuan);
  }
}

const rechargeSkin = skin("RechargeView", () => {
  const expView = vipExpView({ flex: 1 });
  const vipBtn = smallButton("recharge_vip");
  const tierList = tileList({ renderer: RechargeItem, columns: 2, gap: spacing.md });
  return {
    root: page(goldPanel(row({ gap: spacing.sm }, expView, vipBtn)), scroller({ flex: 1 }, tierList)),
    parts: { expView, vipBtn, tierList },
  };
});

/** Premium currency for money, and what it does for the VIP grade. */
export class RechargeView extends BaseUI<PartsOf<typeof rechargeSkin>> {
  constructor() {
    super("RechargeView", rechargeSkin);
  }

  protected override initData(): void {
    this.onTap(this.parts.vipBtn, () => SwitchHelps.openVip());
    this.refreshOn([GEvent.VIP_INFO_UPDATE], this.showVip);
    // A change of goods matters here because a voucher can decide whether a tier may be ordered.
    this.refreshOn([GEvent.GOODS_UPDATE], this.showTiers);
    this.showVip();
    this.showTiers();
  }

  /** Where paying is not allowed, those for which the player holds a voucher. */
  private showTiers(): void {
    this.parts.tierList.items = rechargeTiers().filter(({ yuan }) => canOrder(yuan));
  }

  private showVip(): void {
    this.parts.expView.show(App.vip.svipgp, App.vip.svipGrade);
  }
}
