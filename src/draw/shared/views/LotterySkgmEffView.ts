import { FilterHelp } from "@/battle/visuals/FilterHelp";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { LuckTemplate } from "@/core/config/rows";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { DisplayQuality } from "@/core/settings/protocol";
import { SoundIds } from "@/core/sound/SoundIds";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { Layer, LayerMode } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Ease, type PartsOf, Tween } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { MatrixFilterTween } from "@/widgets/effects/MatrixFilterTween";
import { heldOfNeeded } from "@/widgets/items/countText";
import { colors } from "@/widgets/theme";
import { drawScope } from "../drawScope";
import { LotteryMsgProxy } from "../LotteryMsgProxy";
import { presentNewCards } from "../newCards";
import { DrawPrompt, payDraw } from "../payDraw";
import { type DrawOffer, isInItems } from "../prices";
import type { DrawResult } from "../protocol";
import { LotterySkgmDrawCard } from "./LotterySkgmDrawCard";
import { ALONE, effViewSkin } from "./LotterySkgmEffView.skin";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** Who has drawn so often of a type sees no intro any more. */
    LOTTERY_SKGM_SKIP: number;
  }
}

const State = { Created: 0, Intro: 1, IntroOver: 2, Cards: 3, Over: 4 } as const;
const INTRO = { fromScale: 0.2, ms: 700, flashMs: 200 };
const DEAL = { fromY: 420, ms: 260, staggerMs: 55, lightMs: 500 };
/** From one card to the next. */
const PACE = { firstMs: 350, plainMs: 150, rareMs: 620, climbMs: 430, lastMs: 500 };
const SHAKE = { far: 7, ms: 40, times: 4 };

/** How the page of a draw prices and sends it. */
export interface DeskTerms {
  offer(draws: number): DrawOffer | undefined;
  send(offer: DrawOffer): void;
}

/**
 * The prizes of one draw as cards over the whole screen, and then the offer to draw as many again, on the terms of its
 * page. Before it draws again it emits `complete`, by which the page knows that the next result is its own.
 */
export class LotterySkgmEffView extends BaseUI<PartsOf<typeof effViewSkin>> {
  desk: DeskTerms | undefined;
  protected info: DrawResult | undefined;
  protected temp: LuckTemplate | undefined;
  /** Under which key the player may silence the question before jade is spent; nothing for no question. */
  protected readonly promptKey: number | undefined = DrawPrompt.Again;
  /** Whether it makes way for where to get what another draw lacks. */
  protected readonly leavesWhenShort: boolean = true;
  /** Whether there is more than the cards: an intro, and a line about the best of them. */
  protected readonly isFestive: boolean = true;
  private cardList: LotterySkgmDrawCard[] = [];
  private currState: number = State.Created;

  constructor(id = "LotterySkgmEffView") {
    super(id, effViewSkin);
  }

  /** How many the player may draw again. */
  protected get count(): number {
    return this.cardList.length > 1 ? 10 : 1;
  }

  preData(info: DrawResult, temp: LuckTemplate | undefined): void {
    this.info = info;
    this.temp = temp;
    this.playCardEffect();
  }

  show(): void {
    App.layer.addToLayer(this, Layer.Popups, LayerMode.Cover);
  }

  protected override initEvent(): void {
    const { backBtn, nextBtn } = this.parts;
    this.onTap(this, this.skip);
    this.onTap(backBtn, () => this.dispose());
    this.onTap(nextBtn, this.__nextBtnClickHandler);
    this.addGevent(GEvent.SHAKE_UI, this.shake);
    this.refreshOn([GEvent.GOODS_UPDATE, GEvent.POINT_CHANGE], this.updateConsume);
    reportClosing(this, GuideView.LotteryEffect);
  }

  protected override initData(): void {
    this.playCardEffect();
  }

  /** Starts once the view is built and has its result, whichever comes last. */
  protected playCardEffect(): void {
    if (!this.initFinish || !this.info || this.currState !== State.Created) return;
    this.currState = State.Intro;
    const { i: prizes, t: type } = this.info;
    const canSkip = !this.isFestive || App.lottery.getTotalTimes(type) >= StaticData.LOTTERY_SKGM_SKIP;
    if (prizes.length > 1 && !canSkip && App.gamesetting.isHigher(DisplayQuality.Middle)) this.playIntro();
    else this.__bonesEffCompleteHandler();
  }

  /** The offer of the same count, with its price. */
  protected offer(): DrawOffer | undefined {
    return this.desk?.offer(this.count);
  }

  private playIntro(): void {
    const { circleImg } = this.parts;
    App.sound.playEff(SoundIds.dengjitishen);
    Tween.get(circleImg.set({ scaleX: INTRO.fromScale, scaleY: INTRO.fromScale, alpha: 0, rotation: -200 }))
      .to({ scaleX: 1, scaleY: 1, alpha: 1, rotation: 0 }, INTRO.ms, Ease.quadOut)
      .to({ alpha: 0.35 }, INTRO.flashMs)
      .call(this.__bonesEffCompleteHandler, this);
  }

  private __bonesEffCompleteHandler(): void {
    if (this.currState !== State.Intro) return;
    this.currState = State.IntroOver;
    this.playShowEffect();
  }

  private playShowEffect(): void {
    this.currState = State.Cards;
    this.updateView();
    if (this.disposed) return;
    App.guide.execute(GuideView.LotteryEffect, 1);
    this.reveal();
  }

  private updateView(): void {
    const { cardGroups, circleImg } = this.parts;
    const prizes = this.info?.i ?? [];
    if (prizes.length === 0) {
      this.dispose();
      return;
    }
    Tween.get(circleImg, { loop: true }).to({ rotation: 360 }, 40_000).set({ rotation: 0 });
    this.cardList = prizes.slice(0, cardGroups.length).map((prize) => new LotterySkgmDrawCard(prize));
    if (this.cardList.length === 1) cardGroups[0]?.set(ALONE);
    for (const [index, card] of this.cardList.entries()) {
      cardGroups[index]?.addChild(card);
      Tween.get(card.set({ shiftY: DEAL.fromY, alpha: 0 }))
        .wait(index * DEAL.staggerMs)
        .call(() => light(card))
        .to({ shiftY: 0, alpha: 1 }, DEAL.ms, Ease.cubicOut);
    }
  }

  /** Opens the cards one after another. Rare ones take their time. */
  private reveal(): void {
    const tween = Tween.get<LotterySkgmEffView>(this).wait(PACE.firstMs + this.cardList.length * DEAL.staggerMs);
    for (const card of this.cardList) {
      for (let climb = 0; climb < card.climbs; climb++) tween.call(card.playUpQua, card).wait(PACE.climbMs);
      tween
        .call(() => {
          card.playBoomEff();
          card.playFlip();
          App.sound.playEff(card.isRare ? SoundIds.gongxihuode : SoundIds.drop_1);
        })
        .wait(card.isRare ? PACE.rareMs : PACE.plainMs);
    }
    tween.wait(PACE.lastMs).call(this.revealed, this);
  }

  /** A tap turns all cards at once. */
  private skip(): void {
    if (this.currState === State.Intro) {
      Tween.removeTweens(this.parts.circleImg);
      this.parts.circleImg.set({ scaleX: 1, scaleY: 1, alpha: 0.35 });
      this.__bonesEffCompleteHandler();
    } else if (this.currState === State.Cards) {
      this.currState = State.Over;
      Tween.removeTweens(this);
      for (const card of this.cardList) {
        Tween.removeTweens(card.set({ shiftY: 0, alpha: 1 }));
        card.playFlip(true);
      }
      ClockManager.setTimeout(this.revealed, this, PACE.lastMs);
    }
  }

  private revealed(): void {
    this.currState = State.Over;
    if (this.info) LotteryMsgProxy.reportShown(this.info);
    this.parts.skipTxt.visible = false;
    this.showBest();
    presentNewCards(this, () => this.updateContinue());
  }

  private showBest(): void {
    const [best] = [...this.cardList].sort((a, b) => b.prize.luck - a.prize.luck || b.ginfo.quality - a.ginfo.quality);
    if (!best || !this.isFestive) return;
    const { quality, name } = best.ginfo;
    const color = GoodsQuality.getColorStringByQuality(quality);
    this.parts.luckLab.set({ visible: true, richText: Language.getString("lottery_best", color, name) });
  }

  private updateContinue(): void {
    const { continueGroup, nextBtn, backBtn, doneEff } = this.parts;
    drawScope.showGains();
    continueGroup.visible = true;
    doneEff.key = App.lottery.isCloseCardFrane() ? EffectData.task_complete : undefined;
    nextBtn.label = Language.getString("lottery25", this.count);
    App.guide.execute(GuideView.LotteryEffect, 2, backBtn);
    this.updateConsume();
  }

  private updateConsume(): void {
    const { costGroup, costIcon, costTxt, nextBtn } = this.parts;
    const offer = this.offer();
    costGroup.visible = nextBtn.visible = offer !== undefined;
    if (!offer) return;
    const { cost, affordable } = offer;
    costIcon.goodsTid = cost.id;
    if (isInItems(offer)) {
      const { text, color } = heldOfNeeded(App.goods.getSpendableCount(cost.id), cost.count);
      costTxt.set({ richText: text, textColor: color });
    } else {
      costTxt.set({ richText: String(cost.count), textColor: affordable ? colors.gain : colors.warning });
    }
  }

  private __nextBtnClickHandler(): void {
    const offer = this.offer();
    if (!offer) {
      // The event has ended over the cards.
      showTip("public035");
      this.updateConsume();
      return;
    }
    if (!offer.affordable && this.leavesWhenShort) this.dispose();
    payDraw(offer, this.promptKey, () => this.drawAgain(offer));
  }

  /** The page must know before the view, and with it its listeners, are gone. */
  private drawAgain(offer: DrawOffer): void {
    if (this.disposed) return;
    this.emit("complete");
    this.dispose();
    this.desk?.send(offer);
  }

  private shake(): void {
    const { board } = this.parts;
    Tween.removeTweens(board);
    const tween = Tween.get(board);
    for (let turn = 0; turn < SHAKE.times; turn++) {
      const far = (SHAKE.far * (SHAKE.times - turn)) / SHAKE.times;
      tween.to({ shiftX: turn % 2 ? far : -far, shiftY: far / 2 }, SHAKE.ms);
    }
    tween.to({ shiftX: 0, shiftY: 0 }, SHAKE.ms);
  }
}

/** A card appears out of white light. */
function light(card: LotterySkgmDrawCard): void {
  if (!App.gamesetting.isHigher(DisplayQuality.Middle)) return;
  MatrixFilterTween.from(card, DEAL.lightMs, FilterHelp.damageWhite);
}

/** The same without the question: for every gold page but the first. */
export class LotterySkgmVipEffView extends LotterySkgmEffView {
  protected override readonly promptKey = undefined;
  protected override readonly leavesWhenShort = false;

  constructor() {
    super("LotterySkgmVipEffView");
  }
}
