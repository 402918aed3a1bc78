/*
 * Draws the page of a theme week's lottery and turns a tap on its button into a draw request.
 * Updates arrive through the base class, which hands over the activity; they fill the prize cells,
 * the button and the text below. Both the update and the tap go through one shared run, created on
 * the first update, and while that run is busy neither of them does anything.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DisplayQuality } from "@/core/settings/protocol";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import type { PartsOf } from "@/engine";
import { RED_DOT } from "@/widgets/theme";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import type { FunnyVo } from "../../model/FunnyVo";
import { PrizeRun } from "../../prizes/PrizeRun";
import { placeOfPrize, showTiers } from "../../prizes/tierCells";
import { ActivityView } from "../../tiers/views/ActivityView";
import { THEME_DRAW } from "../themes";
import { themeLotterySkin } from "./FTWLotteryView.skin";

/** Eight prizes, each to be won once. Paying earns the draws. */
export class FTWLotteryView extends ActivityView<PartsOf<typeof themeLotterySkin>> {
  private run: PrizeRun | undefined;

  constructor() {
    super("FTWLotteryView", themeLotterySkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.lotteryBtn, this.draw);
  }

  protected override updateView(activity: FunnyVo): void {
    const { banner, timeLab, cells, lotteryBtn, descLab } = this.parts;
    const { bagList, actData, showEnd, p3 } = activity;
    this.run ??= this.startRun();
    // An update during a draw must not touch the cells or the counts, so the page stays as it was
    // when the draw began.
    if (this.run.busy) return;
    banner.funnyVo = activity;
    timeLab.endSecond = showEnd;
    showTiers(cells, bagList);
    const canDraw = actData.p1 > 0;
    const isEmpty = App.funny.checkHasGetOver(activity);
    lotteryBtn.set({
      visible: !isEmpty,
      label: Language.getString(canDraw ? "theme_draw" : "funny3"),
      icon: canDraw ? RED_DOT : undefined,
    });
    descLab.richText = isEmpty
      ? Language.getString("funny82")
      : Language.getString("theme_draws_left", actData.p1, p3, bagList.length, actData.p2);
  }

  private startRun(): PrizeRun {
    return new PrizeRun(this, {
      type: THEME_DRAW,
      // The run outlives single updates, so the list is read at the time of the call and not
      // captured when the run is made.
      cellOf: (prize) => placeOfPrize(this.funnyData?.bagList ?? [], prize),
      isMoonlit: App.gamesetting.isHigher(DisplayQuality.High),
    });
  }

  private draw(): void {
    const activity = this.funnyData;
    const [tier] = activity?.bagList ?? [];
    // The request carries the id of the first tier, so an empty list ends the tap here.
    if (!activity || !tier || this.run?.busy) return;
    // Checked before the draws, so that nobody is sent to recharge for an activity that no longer
    // runs.
    if (!activity.isProcessing) {
      showTip("public035");
    } else if (activity.actData.p1 <= 0) {
      showTip("funny77");
      SwitchHelps.openRecharge();
    } else {
      this.run?.draw(() => FunnyMsgProxy.sendReceiveReward(tier.id));
    }
  }
}
