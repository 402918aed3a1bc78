import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, type PartsOf, skin } from "@/engine";
import { rewardsOf, targetOf } from "@/shop/passes/rules";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { claimStateOf } from "@/widgets/kit/claimState";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { goldPill, ONE_LINE, outlinedText, page, primaryButton, rowPlate, spacing, stamp } from "@/widgets/theme";
import { filledHeight } from "@/widgets/track/filledHeight";
import { tierTrack } from "@/widgets/track/TierTrack";
import type { TrackTier } from "@/widgets/track/TrackTier";
import { MoonBoxMsgProxy } from "../MoonBoxMsgProxy";
import { MOON_BANNER } from "../moonBanners";
import { TrackReward } from "../protocol";
import { trackGoals } from "../rules";
import { MoonBoxVipPopUI } from "./MoonBoxVipPopUI";

const taskSkin = skin("MoonBoxTaskView", () => {
  const valueLab = outlinedText({ ...ONE_LINE, maxWidth: 190 });
  const timeLab = countdown("flg_reset", { ...ONE_LINE, textAlign: "left" });
  const vipBtn = primaryButton("mb_vip", { width: 132, height: 50 });
  const vipMark = stamp("flg_active", "jade");
  const offer = rowPlate(
    { gap: spacing.md, padding: [spacing.xs, spacing.md] },
    column({ flex: 1, gap: spacing.xs, align: "start" }, goldPill(valueLab), timeLab),
    vipBtn,
    vipMark,
  );
  const track = tierTrack({ flex: 1 });
  return {
    root: page(bannerView({ type: MOON_BANNER.track, alignSelf: "center" }), offer, track),
    parts: { valueLab, timeLab, vipBtn, vipMark, track },
  };
});

/** The goals of the month's draws: each pays everybody, and more to those who have bought the privilege. */
export class MoonBoxTaskView extends BaseUI<PartsOf<typeof taskSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super("MoonBoxTaskView", taskSkin);
  }

  pageShown(): void {
    this.parts.track.showCurrent();
  }

  protected override initData(): void {
    const { track, vipBtn } = this.parts;
    track.titles = ["flg_1", "flg_2", "southrelic61"];
    this.onTap(vipBtn, () => App.ui.popup(UIConst.LOTTERY_SKGM, MoonBoxVipPopUI, null));
    this.refreshOn([GEvent.MOON_BOX_INFO], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { valueLab, timeLab, vipBtn, vipMark, track } = this.parts;
    const { draws = 0, end = 0 } = App.mb.moonBox.track ?? {};
    const goals = trackGoals(App.mb.moonBoxVip);
    const isVip = App.mb.isActiveVip();
    valueLab.text = Language.getString("mb_17", draws);
    timeLab.endSecond = end;
    vipBtn.visible = !isVip && isChargingOpen();
    vipMark.visible = isVip;
    track.show(
      goals.map((goal) => this.describe(goal)),
      filledHeight(goals.map(targetOf), draws, goals.length),
    );
  }

  private describe(goal: GiftPackTemp): TrackTier {
    const { free, best } = rewardsOf(goal);
    const reached = App.mb.isGoalReached(goal);
    const isVip = App.mb.isActiveVip();
    const rewardOf = (reward: TrackReward, goods: typeof free, isOpen: boolean) => ({
      goods,
      state: claimStateOf(isOpen, App.mb.getTaskStautsByTemp(goal, reward)),
      claim: () => {
        if (this.guard.accept()) MoonBoxMsgProxy.sendMoonBoxVip(reward, goal.tid);
      },
    });
    return {
      label: Language.getString("mb_goal", targetOf(goal)),
      reached,
      free: rewardOf(TrackReward.Free, free, reached),
      best: rewardOf(TrackReward.Vip, best, reached && isVip),
      locked: !isVip,
    };
  }
}
