import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { DisplayQuality } from "@/core/settings/protocol";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { MarqueePlugin } from "@/core/ui/plugins/MarqueePlugin";
import { boxPrizes } from "@/draw/shared/boxPrizes";
import { DrawSession } from "@/draw/shared/DrawSession";
import { parsePrize } from "@/draw/shared/prizes";
import type { DrawResult } from "@/draw/shared/protocol";
import type { PartsOf } from "@/engine";
import type { FunnyBagVo } from "../../model/FunnyBagVo";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import type { FunnyVo } from "../../model/FunnyVo";
import { isClaimedOut } from "../../model/rules";
import { ActivityView } from "../../tiers/views/ActivityView";
import { THEME_DRAW } from "../themes";
import { themeLotterySkin } from "./FTWLotteryView.skin";

const RUN_MS = 2600;
const STEP_MS = 160;

/** Eight prizes, each to be won once. Paying earns the draws. */
export class FTWLotteryView extends ActivityView<PartsOf<typeof themeLotterySkin>> {
  private readonly marquee = new MarqueePlugin();
  private readonly session = new DrawSession(this, THEME_DRAW);
  /** What the light is running to. */
  private result: DrawResult | undefined;

  constructor() {
    super("FTWLotteryView", themeLotterySkin);
    this.own(() => this.marquee.dispose());
  }

  protected override initView(): void {
    const { cells } = this.parts;
    this.marquee.maxIndex = cells.length;
    this.marquee.on("change", () => this.light(this.marquee.currIndex));
    this.marquee.on("complete", this.finish, this);
  }

  protected override initEvent(): void {
    this.onTap(this, this.finish);
    this.onTap(this.parts.lotteryBtn, this.draw);
    this.addGevent(GEvent.LOTTERY_SKGM_GOODS, this.present);
  }

  /** A result may wait from before a reload. */
  protected override updateView(activity: FunnyVo): void {
    const { banner, timeLab, cells, lotteryBtn, descLab } = this.parts;
    const { bagList, actData, countdownEnd, p3 } = activity;
    this.present();
    if (this.result) return;
    banner.funnyVo = activity;
    timeLab.endSecond = countdownEnd;
    for (const [index, cell] of cells.entries()) {
      const tier = bagList[index];
      cell.show(tier && prizeOf(tier), tier !== undefined && isClaimedOut(tier));
    }
    lotteryBtn.visible = !App.funny.checkHasGetOver(activity);
    descLab.richText = Language.getString("theme_draws_left", actData.p1, p3, actData.p2);
  }

  private draw(): void {
    const activity = this.funnyData;
    const [tier] = activity?.bagList ?? [];
    if (!activity || !tier || this.result) return;
    if (!activity.isProcessing) {
      showTip("public035");
    } else if (activity.actData.p1 <= 0) {
      showTip("funny77");
      SwitchHelps.openRecharge();
    } else if (this.session.begin()) {
      FunnyMsgProxy.sendReceiveReward(tier.id);
    }
  }

  private present(): void {
    if (this.result || !this.funnyData) return;
    this.result = App.lottery.takeResult(THEME_DRAW);
    if (!this.result) return;
    this.session.answered();
    const [prize] = this.result.i.map(parsePrize);
    const cell = this.funnyData.bagList.findIndex((tier) => {
      const { tid, count } = prizeOf(tier) ?? {};
      return tid === prize?.tid && count === prize?.count;
    });
    if (cell >= 0 && App.gamesetting.isHigher(DisplayQuality.High)) this.marquee.start(cell, RUN_MS, STEP_MS);
    else this.finish();
  }

  /** The light has arrived, or a tap has cut its run short. */
  private finish(): void {
    const { result } = this;
    if (!result) return;
    this.marquee.stop();
    this.light(undefined);
    this.result = undefined;
    boxPrizes(result);
    this.session.end();
    this.redraw();
  }

  private light(lit: number | undefined): void {
    for (const [index, cell] of this.parts.cells.entries()) cell.lit = index === lit;
  }
}

const prizeOf = (tier: FunnyBagVo) => tier.rewardGoodsList[0];
