/*
 * Draws one pack and handles the tap on its button. Both methods read the same condition record:
 * value tells a money pack from a jade pack, p1 is the money price, p2 the jade price and p3 the
 * mascot grade that a money pack asks for. Both also test for a claimable pack before they look at
 * the price, so the label on the button and the message that a tap sends agree. A change to the
 * order of cases in one must be made in the other.
 */
import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import { FunnyMsgProxy } from "@/activity/model/FunnyMsgProxy";
import { TierStatus } from "@/activity/model/protocol";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Currency } from "@/core/goods/currencies";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { BasePackOrShopItem } from "@/widgets/rows/BasePackOrShopItem";
import { colors, cssColor } from "@/widgets/theme";
import { FOR_MONEY, MascotPackOp } from "../rules";

/** A pack for the mascot: for jade, or for money once the mascot has grown enough. It is bought, then taken. */
export class FamilyMascotPackItem extends BasePackOrShopItem<FunnyBagVo> {
  private readonly guard = new TapGuard();

  protected override updateView(tier: FunnyBagVo): void {
    const { titleLab, vipLab, limitLab, rewardGroup, buyBtn } = this.parts;
    const { value = 0, p1 = 0, p2 = 0, p3 = 0, p4 = 0, p7 = "" } = tier.getConditionInfo() ?? {};
    const left = tier.totalGet - tier.haveGet;
    const isClaimable = tier.status === TierStatus.Claimable;
    const isForMoney = value === FOR_MONEY;
    titleLab.text = p7;
    vipLab.text = isForMoney && p3 > App.fm.getMascotGrade ? Language.getString("fm_pack_grade", p3) : "";
    // A pack with several purchases shows how many are left, so 2 of 5 taken gives 3 and 5. A
    // single money pack shows p4 instead until it is taken.
    limitLab.richText =
      tier.totalGet > 1
        ? Language.getString("shop80", cssColor(left > 0 ? colors.gain : colors.warning), left, tier.totalGet)
        : isForMoney && left > 0
          ? Language.getString("funny64", p4)
          : "";
    rewardGroup.items = tier.rewardGoodsList;
    if (isClaimable) buyBtn.set({ smallIcon: "", label: Language.getString("104") });
    else if (isForMoney) buyBtn.set({ smallIcon: "", label: Language.getString("purchase02", p1) });
    else buyBtn.price = { tid: Currency.point, count: p2 };
    // Taking a pack that is already paid for does not depend on the activity still running, but
    // buying one does.
    buyBtn.set({ visible: left > 0, enabled: isClaimable || tier.activity.isProcessing });
    showRedPoint(buyBtn, isClaimable);
    this.showDone(left <= 0);
  }

  protected override __buyHandler(): void {
    const tier = this.data;
    const condition = tier?.getConditionInfo();
    // The guard is asked last, so a tap without data or condition never reaches it.
    if (!tier || !condition || !this.guard.accept()) return;
    const { value, p1: yuan, p2: jade, p3: grade } = condition;
    const held = App.goods.getCountByTId(Currency.point);
    if (tier.status === TierStatus.Claimable) {
      FunnyMsgProxy.sendReceiveReward(tier.id, null, { op: MascotPackOp.Take });
    } else if (value !== FOR_MONEY) {
      // With 30 held and a price of 50, the alert is given the missing 20 and no request goes out.
      if (held < jade) OutputAlert.show(Currency.point, jade - held);
      else FunnyMsgProxy.sendReceiveReward(tier.id, null, { op: MascotPackOp.Jade });
    } else if (App.fm.getMascotGrade < grade) {
      showTip("fm_20");
    } else {
      FunnyMsgProxy.buyFunnyBagWithTicket(tier.id, null, { op: MascotPackOp.Pay }, yuan);
    }
  }
}
