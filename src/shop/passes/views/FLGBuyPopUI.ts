/*
 * Fills the purchase window of one pass and starts the purchase. The pass type arrives through
 * `preData`, and the pack, the tiers and the state of the pass are looked up from it on each
 * update, so an event only has to trigger `updateView` again. A tap on the button runs the pack
 * through `PackAction` if its conditions are met, and otherwise offers the way to the recharge
 * page.
 */
import { App } from "@/core/App";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import type { PartsOf } from "@/engine";
import { PackAction } from "@/shop/packs/PackAction";
import { bestGoods } from "../bestGoods";
import { passTracks } from "../passTracks";
import { targetOf } from "../rules";
import { flgBuyPopSkin } from "./FLGBuyPopUI.skin";

/** Sells a pass, and shows all that it brings: `SwitchHelps.openFLGBuyPop(passType)`. */
export class FLGBuyPopUI extends BasePopFrame<PartsOf<typeof flgBuyPopSkin>> {
  private passType = 0;
  private readonly action = new PackAction(this.parts.buyBtn, this.parts.haveBuyImg);

  constructor() {
    super("FLGBuyPopUI", flgBuyPopSkin);
  }

  override preData(passType: number): void {
    this.passType = passType;
    // Before the view is initialised there is nothing to fill yet, and `initData` makes the first
    // update itself. Later calls turn the open window to another pass.
    if (this.initFinish) this.updateView();
  }

  protected override initData(): void {
    this.onTap(this.parts.buyBtn, this.buy);
    this.refreshOn([GEvent.FU_LI_GUAN, GEvent.GOODPACKAGE_UPDATE, GEvent.VIP_INFO_UPDATE], this.updateView);
    this.updateView();
  }

  private get pack(): GiftPackTemp | undefined {
    return App.flg.getUpLvIndulTempByType(this.passType);
  }

  private updateView(): void {
    const { passType, pack, parts } = this;
    // Without a pack the window keeps what it showed before.
    if (!pack) return;
    const [title = "", gains = ""] = passTracks.find(passType)?.sale ?? [];
    const tiers = App.flg.getIndulTempByType(passType);
    // The index is used as an exclusive end: 3 takes the tiers 0, 1 and 2, while 0 takes none and
    // hides the whole section below.
    const atOnce = tiers.slice(0, App.flg.getRewardIndexAfterUpLv(passType));
    parts.frameGroup.title = Language.getString(title, pack.name ?? "");
    parts.titleLab2.text = Language.getString(gains);
    parts.dataGroup.items = bestGoods(tiers);
    parts.dataGroup2.items = bestGoods(atOnce);
    parts.gainsAtOnce.visible = atOnce.length > 0;
    this.showPrice(pack);
  }

  private showPrice(pack: GiftPackTemp): void {
    const { buyBtn, haveBuyImg, preMoney, buyLimitLab } = this.parts;
    const isActive = App.flg.isActive(this.passType);
    // The action holds the same button and stamp, so it goes first; the settings that follow have
    // the last word on visibility and on the button being enabled.
    this.action.show(pack);
    buyBtn.set({ visible: !isActive, enabled: true });
    haveBuyImg.visible = isActive;
    preMoney.set({
      richText: pack.p2 ? Language.getString("funny73", pack.p2) : "",
      visible: !isActive && pack.p2 !== undefined,
    });
    // Shown under the same condition that makes `buy` ask instead of purchasing. The button stays
    // enabled meanwhile, since the tap is what leads to the recharge offer.
    buyLimitLab.visible = !isActive && !isGPackCanShowByTemp(pack, false);
    // For the pack, `value1` is the VIP level to name here, not the goal of a tier.
    buyLimitLab.text = Language.getString("shop32", StringUtil.getVipStr(targetOf(pack)));
  }

  private buy(): void {
    const { pack } = this;
    if (!pack) return;
    if (isGPackCanShowByTemp(pack, false)) {
      this.action.run(pack);
      return;
    }
    const raiseGrade = () => {
      SwitchHelps.openRecharge();
      this.dispose();
    };
    Alert.show(Language.getString("campaign24"), { confirm: raiseGrade });
  }
}
