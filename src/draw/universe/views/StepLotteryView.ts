import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { DisplayQuality } from "@/core/settings/protocol";
import { SoundIds } from "@/core/sound/SoundIds";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { Alert } from "@/core/ui/Alert";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import { DrawEffect } from "@/draw/shared/drawArt";
import type { DrawOffer } from "@/draw/shared/prices";
import { CostKind, type DrawResult } from "@/draw/shared/protocol";
import type { PartsOf, Skin } from "@/engine";
import { LotteryInfoProxy } from "../LotteryInfoProxy";
import { LotteryCost, type LotteryKind, sourceOf } from "../protocol";
import { drawsLeftToday, LAST_STEP, lotteryTerms, MOST_AT_ONCE, onceOffer, stepOf, tenOffer } from "../rules";
import { LotteryBestPrePop } from "./LotteryBestPrePop";
import { type LotteryResultPop, popPrizes } from "./LotteryResultPop";
import { type stepLotterySkin, stepPicture } from "./StepLotteryView.skin";

export type StepLotteryParts = PartsOf<ReturnType<typeof stepLotterySkin<Record<never, never>>>>;

/** From so many prizes on they are shown as cards. */
const CARDS_FROM = 10;
/** From the draw's burst to its prizes. */
const DRAW_MS = 600;
const countOf = (tid: number): number => App.goods.getSpendableCount(tid);

/** A lottery of five steps, each with grand prizes of its own. */
export abstract class StepLotteryView<P extends StepLotteryParts> extends BaseUI<P> {
  private readonly desk: DrawDesk;
  /** Whether a ten draw may fill the screen with cards. */
  protected readonly showsCards: boolean = true;

  constructor(
    id: string,
    skin: Skin<P>,
    readonly kind: LotteryKind,
  ) {
    super(id, skin);
    this.desk = new DrawDesk(this, {
      type: sourceOf(kind),
      offer: (draws) => this.offerOf(draws),
      allows: (offer) => this.allows(offer),
      send: ({ draws, kind: paid }) => {
        const cost = paid === CostKind.Second ? LotteryCost.Item : LotteryCost.Currency;
        LotteryInfoProxy.sendLotteryInfo(draws, kind, cost);
      },
      present: (result) => this.present(result),
    });
  }

  /** Hook: shows the prizes of a step. */
  protected abstract showPrizes(step: number): void;

  /** Hook: the heading of a step. */
  protected abstract stepTitle(step: number): string;

  protected override initEvent(): void {
    const { oneBtn, tenBtn, previewBtn } = this.parts;
    this.onTap(previewBtn, () => App.ui.popup(UIConst.LOTTERY, LotteryBestPrePop, null, this.kind));
    this.refreshOn([GEvent.LOTTERY_INFO_UPDATE, GEvent.VIP_INFO_UPDATE], this.updateInfo);
    this.refreshOn([GEvent.GOODS_UPDATE], this.updateLabel);
    this.desk.bind(oneBtn, () => this.ifLeft(this.onceOffer));
    this.desk.bind(tenBtn, () => this.ifLeft(this.tenOffer));
    for (const { parts } of [oneBtn, tenBtn]) this.addEnginEvent(parts.drawBtn, "refused", this.offerVip);
  }

  protected override initData(): void {
    this.updateView();
  }

  /** The tab has come into view, and with it any result that waits. */
  pageShown(): void {
    App.lottery.curLotteryType = this.kind;
    this.parts.skipBox.selected = App.lottery.skipsShow;
    if (this.initFinish) this.desk.showNext();
  }

  private get drawsLeft(): number {
    return drawsLeftToday(this.kind, App.playerVo.vip, App.lottery.getPrizeInfo(this.kind));
  }

  /** The highest VIP grade has no better one to look forward to. */
  private get canRaiseVip(): boolean {
    return App.vip.svipGrade < App.vip.maxVipGrade;
  }

  /** The day has not as many draws left as the button makes. */
  private offerVip(): void {
    if (this.canRaiseVip) Alert.show(Language.getString("lottery_raise_vip"), { confirm: () => SwitchHelps.openVip() });
    else showTip("lottery_too_few");
  }

  private get onceOffer(): DrawOffer {
    return onceOffer(lotteryTerms(this.kind), countOf, this.drawsLeft);
  }

  private get tenOffer(): DrawOffer {
    return tenOffer(lotteryTerms(this.kind), countOf);
  }

  /** An offer of so many draws, if the day allows as many. */
  private ifLeft(offer: DrawOffer | undefined): DrawOffer | undefined {
    return offer && offer.draws <= this.drawsLeft ? offer : undefined;
  }

  /** What the cards of a draw offer next. */
  private offerOf(draws: number): DrawOffer | undefined {
    return this.ifLeft([this.onceOffer, this.tenOffer].find((offer) => offer.draws === draws));
  }

  private allows({ affordable }: DrawOffer): boolean {
    if (!affordable) showTip("public015");
    return affordable;
  }

  /** What a draw has won is told once it has been announced. */
  private updateInfo(): void {
    if (!this.desk.session.busy) this.updateView();
  }

  private updateView(): void {
    const { stepImg, stepTxt, prizeTxt, leftTxt } = this.parts;
    const info = App.lottery.getPrizeInfo(this.kind);
    const step = stepOf(info);
    stepImg.source = stepPicture(step);
    stepTxt.text = this.stepTitle(step);
    prizeTxt.text =
      step < LAST_STEP ? Language.getString("lottery04", info.minimum ?? 0) : Language.getString("lottery08");
    leftTxt.visible = Number.isFinite(this.drawsLeft);
    leftTxt.richText =
      this.drawsLeft > 0
        ? Language.getString("lottery_left", this.drawsLeft)
        : Language.getString(this.canRaiseVip ? "lottery_none_left" : "lottery_day_over");
    this.showPrizes(step);
    this.desk.reprice();
    this.updateLabel();
  }

  private updateLabel(): void {
    const { draws } = this.onceOffer;
    const label = { 1: "lottery02", [MOST_AT_ONCE]: "lottery03" }[draws] ?? "lottery09";
    this.parts.oneBtn.parts.drawBtn.label = Language.getString(label, draws);
  }

  private present(result: DrawResult): LotteryResultPop | undefined {
    if (this.showsCards && result.i.length >= CARDS_FROM && !this.parts.skipBox.selected) {
      this.updateView();
      return undefined;
    }
    return popPrizes(result, (done) =>
      this.playDraw(() => {
        this.updateView();
        done();
      }),
    );
  }

  /** The prize announces itself, unless the player has no patience for that. */
  private playDraw(done: () => void): void {
    if (this.parts.skipBox.selected || !App.gamesetting.isHigher(DisplayQuality.Middle)) {
      done();
      return;
    }
    this.addChild(App.uiEffFactory.getBurst(DrawEffect.LOTTERY_KAIJIANG, this.width / 2, this.height * 0.4));
    App.sound.playEff(SoundIds.jihuo);
    ClockManager.setTimeout(done, this, DRAW_MS);
  }
}
