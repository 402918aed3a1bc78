/*
 * Lists the rewards for money paid during the edition, with the total paid and the time left above
 * them. updateView builds everything anew from App.dd, both at the start and whenever one of two
 * events arrives. A claim only sends a request from here.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, row, skin, spacer } from "@/engine";
import { RechargeJump } from "@/shop/recharge/protocol";
import { claimList } from "@/widgets/kit/ClaimList";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { claimStateOf } from "@/widgets/kit/claimState";
import { roadTo } from "@/widgets/links/roadTo";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { bodyText, page } from "@/widgets/theme";
import { DemonDisplayMsgProxy } from "../DemonDisplayMsgProxy";
import { DEMON_BANNERS } from "../demonArt";
import { chargeRows, yuanNeeded } from "../rules";

const chargeSkin = skin("DemonDispalyChargeView", () => {
  const banner = bannerView({ alignSelf: "center", type: DEMON_BANNERS.charge });
  const totalLab = bodyText();
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const itemList = claimList();
  return { root: page(banner, row(totalLab, spacer(), timeLab), itemList), parts: { totalLab, timeLab, itemList } };
});

/** What comes back for the money that is paid during an edition. */
export class DemonDispalyChargeView extends BaseUI<PartsOf<typeof chargeSkin>> {
  constructor() {
    super("DemonDispalyChargeView", chargeSkin);
  }

  protected override initData(): void {
    // Needs both events: one for the payments and claims, the other for the edition and its end.
    this.refreshOn([GEvent.DEMON_DISPALY_CHARGE, GEvent.DEMON_DISPLAY], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { totalLab, timeLab, itemList } = this.parts;
    const { dd } = App;
    // Nothing counts as paid while the amount is missing.
    const { m: paid = 0 } = dd.chargeInfo;
    totalLab.richText = Language.getString("dd_charged", paid);
    timeLab.endSecond = dd.endSecond;
    // With 80 paid, a row that asks for 60 shows 60 of 60 and is reached, while one that asks for
    // 100 shows 80 of 100. Inside the callback, row is a gift row and hides the layout helper of
    // that name.
    itemList.entries = chargeRows(dd.currCount).map((row) => ({
      title: Language.getString("dd_charge_goal", yuanNeeded(row)),
      rewards: previewGoods(row.preview),
      progress: [Math.min(paid, yuanNeeded(row)), yuanNeeded(row)],
      state: claimStateOf(paid >= yuanNeeded(row), dd.isGetChargeReward(row.tid)),
      // The entry does not change here; it shows as claimed once an event brings the new state and
      // the entries are rebuilt.
      claim: () => DemonDisplayMsgProxy.reqChargeReward(row.tid),
      ...roadTo(RechargeJump),
      goKey: "activity_charge",
    }));
  }
}
