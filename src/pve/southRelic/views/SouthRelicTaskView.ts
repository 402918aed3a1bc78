/*
 * Shows the pass tasks under a banner, with the time left and the offer to buy the pass.
 * updateView takes the banner and the time from the activity, but the tasks and the state of the
 * pass from App.southRelic. The button opens SouthRelicVipPopUI, which handles the purchase.
 */
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { showTimeLeft } from "@/activity/tiers/showTimeLeft";
import { ActivityView } from "@/activity/tiers/views/ActivityView";
import { App } from "@/core/App";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { ONE_LINE, page, primaryButton, rowPlate, spacing, stamp } from "@/widgets/theme";
import { SouthRelicTaskItem } from "./SouthRelicTaskItem";
import { SouthRelicVipPopUI } from "./SouthRelicVipPopUI";

const taskSkin = skin("SouthRelicTaskView", () => {
  const banner = bannerView({ alignSelf: "center" });
  const timeTxt = countdown("time_left", { ...ONE_LINE, textAlign: "left", flex: 1 });
  const vipBtn = primaryButton("southrelic61", { width: 132, height: 50 });
  const vipMark = stamp("flg_active", "jade");
  const taskList = list({ renderer: SouthRelicTaskItem, gap: spacing.sm });
  // The button and the stamp stand side by side in the row, but updateView never shows both, so
  // they can share the end of it.
  const offer = rowPlate({ padding: [spacing.xs, spacing.md] }, timeTxt, vipBtn, vipMark);
  return {
    root: page(banner, offer, scroller({ flex: 1 }, taskList)),
    parts: { banner, timeTxt, vipBtn, vipMark, taskList },
  };
});

/** The tasks of the relic's pass. */
export class SouthRelicTaskView extends ActivityView<PartsOf<typeof taskSkin>> {
  constructor() {
    super("SouthRelicTaskView", taskSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.vipBtn, () => App.ui.popup(null, SouthRelicVipPopUI, null));
  }

  protected updateView(activity: FunnyVo): void {
    const { banner, timeTxt, vipBtn, vipMark, taskList } = this.parts;
    const isVip = App.southRelic.isActiveVip();
    banner.funnyVo = activity;
    showTimeLeft(timeTxt, activity);
    // Buying is offered while the pass is missing and charging is open. If charging is closed, a
    // player without the pass sees neither button nor stamp.
    vipBtn.visible = !isVip && isChargingOpen();
    vipMark.visible = isVip;
    // The manager prepares the list, so each redraw takes its present order and progress from
    // there.
    taskList.items = App.southRelic.getTaskListData();
  }
}
