/*
 * Shows the goods of the aura's activation pack as the reward of the day, with a button to take
 * them and a stamp that replaces it once they are taken. A tap only sends the request; nothing is
 * marked as taken here. The view is filled when it opens and again whenever ROLE_AURA is raised.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { caption, footer, insetPanel, primaryButton, stamp } from "@/widgets/theme";
import { AuraType } from "../protocol";
import { RoleAuraMsgProxy } from "../RoleAuraMsgProxy";
import { auraChecks } from "../redPoints";
import { activationPack } from "../rules";

const DAYS = 30;

const dailyPopSkin = skin("RoleAuraDailyPopUI", () => {
  const descLab = caption({ textAlign: "center" });
  const rewards = rewardStrip();
  const getBtn = primaryButton("104");
  const getImg = stamp("turnup_taken");
  const frameGroup = popGroup("directbuy17", descLab, insetPanel(rewards), footer(getBtn, getImg));
  return { root: frameGroup, parts: { frameGroup, descLab, rewards, getBtn, getImg } };
});

/** The aura's reward of the day. */
export class RoleAuraDailyPopUI extends BasePopFrame<PartsOf<typeof dailyPopSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super("RoleAuraDailyPopUI", dailyPopSkin);
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.ROLE_AURA, this.updateView);
    this.onTap(this.parts.getBtn, () => {
      // An inactive aura is ruled out first, so a tap that only brings the tip does not use up the
      // guard.
      if (!App.ra.checkAct()) showTip("ra_3");
      else if (this.guard.accept()) RoleAuraMsgProxy.getDailyReward();
    });
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { descLab, rewards, getBtn, getImg } = this.parts;
    const pack = activationPack(AuraType.Aura);
    // Without a pack nothing is touched, and the parts keep what they showed before.
    if (!pack) return;
    rewards.goods = previewGoods(pack.preview);
    // The number shown wraps after 30: a cd of 29 shows 29, 30 shows 0 and 31 shows 1.
    descLab.text = Language.getString("ra_7", (App.ra.serverInfo.cd ?? 0) % DAYS);
    getImg.visible = App.ra.isGetDailyReward();
    getBtn.visible = !getImg.visible;
    showRedPoint(getBtn, auraChecks.checkRoleAuraRed());
  }
}
