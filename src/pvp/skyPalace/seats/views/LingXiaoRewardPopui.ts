/*
 * Shows the free gift of one seat and lets the player claim it. The seat arrives through preData,
 * and initData draws the text and the goods of that seat. A tap sends the claim but doesn't change
 * the button: LINGXIAO_MASTER_UPDATE runs updateView, which reads the state in App.lx again and
 * either swaps the button for the stamp or closes the window.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { holdGuides } from "@/core/guide/viewReports";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, footer, insetPanel, primaryButton, stamp } from "@/widgets/theme";
import { LingXiaoMsgProxy } from "../../LingXiaoMsgProxy";
import { SEAT_EVENTS, seatChecks } from "../redPoints";
import { giftForAll } from "../rules";

const rewardSkin = skin("LingXiaoRewardPopui", () => {
  const descTxt = bodyText("lx3", { textAlign: "center" });
  const rewards = rewardStrip({ size: 72 });
  const getBtn = primaryButton("104");
  const gotImg = stamp("mail_received", "jade", { visible: false });
  const frameGroup = popGroup(
    "yc_20",
    descTxt,
    insetPanel(row({ justify: "center" }, rewards)),
    footer(getBtn, gotImg).set({ height: 72 }),
  );
  return { root: frameGroup, parts: { frameGroup, descTxt, rewards, getBtn, gotImg } };
});

/** What everybody may claim before a seat is contested. */
export class LingXiaoRewardPopui extends BasePopFrame<PartsOf<typeof rewardSkin>> {
  private seat = 0;

  constructor() {
    super("LingXiaoRewardPopui", rewardSkin);
  }

  /**
   * initData builds a language key and the goods from the seat, so it has to be set before that
   * runs; until then it is 0.
   */
  override preData(seat: number): void {
    this.seat = seat;
  }

  protected override initEvent(): void {
    const { getBtn } = this.parts;
    this.onTap(getBtn, () => {
      // Read at the tap, not when the handler is bound: a claimed gift only brings up the tip, and
      // no second request goes out.
      if (App.lx.getReadyReward1(this.seat)) showTip("lx6");
      else LingXiaoMsgProxy.getWholePeoReward(this.seat);
    });
    bindRedPoint(getBtn, () => seatChecks.checkWholdPeopleReward(this.seat), SEAT_EVENTS);
    this.refreshOn([GEvent.LINGXIAO_MASTER_UPDATE], this.updateView);
  }

  protected override initData(): void {
    holdGuides(this);
    this.parts.descTxt.text = Language.getString(`yc_34_${this.seat}`);
    this.parts.rewards.goods = App.goods.getGoodsListByPreId(giftForAll(this.seat));
    this.updateView();
  }

  private updateView(): void {
    // The gift ends with the day or hour that brings it.
    if (!App.lx.showReadyByType(this.seat)) {
      this.dispose();
      return;
    }
    // Button and stamp share the footer, so exactly one of them is visible.
    const isClaimed = App.lx.getReadyReward1(this.seat);
    this.parts.getBtn.visible = !isClaimed;
    this.parts.gotImg.visible = isClaimed;
  }
}
