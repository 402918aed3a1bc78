/*
 * Shows one drawn prize as a card that is dealt with its back up. The constructor parses the
 * prize, `initView` fills the face while it is still hidden, and `showQuaBack` paints the back for
 * the current step. After that the caller sets the pace: `playUpQua` as often as `climbs` says,
 * then `playBoomEff` and `playFlip`. The flip swaps back for face halfway and then starts the
 * lights of `playShanGuang`.
 */
import { App } from "@/core/App";
import { SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { IconManager } from "@/core/resources/IconManager";
import { DisplayQuality } from "@/core/settings/protocol";
import { SoundIds } from "@/core/sound/SoundIds";
import { ClockManager } from "@/core/time/ClockManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Ease, type PartsOf, Tween } from "@/engine";
import { cardStarsSlot } from "@/mainui/bars/PieceWatcher";
import { qualityColor } from "@/widgets/theme";
import { CARD, cardPicture, DrawEffect, drawPicture } from "../drawArt";
import { type DrawnPrize, parsePrize } from "../prizes";
import { drawCardSkin } from "./LotterySkgmDrawCard.skin";

/**
 * The face replaces the back while the card is 2% of its width, too narrow for the swap to be
 * seen.
 */
const EDGE_ON = 0.02;
/**
 * A normal turn takes 130 + 130 = 260 ms and a fast one 70 + 70 = 140 ms. A swollen card needs
 * another 220 ms to settle.
 */
const FLIP = { halfMs: 130, fastHalfMs: 70, swell: 1.22, settleMs: 220 };
const CLIMB = { shakeAfterMs: 20, tremble: 5, trembleMs: 35, times: 3 };
const MOON_TURN_MS = 2600;
const LIGHT_TURN_MS = 9000;
const HEART = { x: CARD.width / 2, y: CARD.height / 2 };

/** One prize: a card that lies face down, may climb to rarer backs, bursts open and turns. */
export class LotterySkgmDrawCard extends BaseUI<PartsOf<typeof drawCardSkin>> {
  readonly prize: DrawnPrize;
  readonly ginfo: GoodsInfo;
  /** The quality of the back on show, and its place among those that the card passes through. */
  qua = 0;
  quaIndex = 0;
  /**
   * Set by the first `playFlip` and not reset, so a skip may call it on all cards, even those
   * already turned.
   */
  private opened = false;

  constructor(info: string) {
    super("LotterySkgmDrawCard", drawCardSkin);
    this.prize = parsePrize(info);
    this.ginfo = new GoodsInfo(this.prize.tid, this.prize.count);
  }

  /**
   * Goes by the quality of the prize itself, not by that of the back on show.
   */
  get isRare(): boolean {
    return this.ginfo.quality >= GoodsQuality.QUALITY_5;
  }

  private get isCompanion(): boolean {
    return this.ginfo.templateInfo?.masttype === SHIKIGAMI_CARDS;
  }

  /** How often the back changes before the card opens. */
  get climbs(): number {
    // The first back is there from the start: three backs make two climbs, and an empty list makes
    // none instead of -1.
    return Math.max(0, this.prize.backs.length - 1);
  }

  protected override initView(): void {
    const { goodsView, cardImg, nameTxt, numTxt, faceImg, newImg, quaImg } = this.parts;
    const { templateInfo, name, quality } = this.ginfo;
    goodsView.visible = !this.isCompanion;
    cardImg.visible = this.isCompanion;
    if (this.isCompanion) cardImg.source = IconManager.getShikigamiCard(templateInfo?.sontype ?? 0);
    else goodsView.data = this.ginfo;
    faceImg.source = cardPicture("face", quality);
    quaImg.show(quality);
    nameTxt.set({ text: name, textColor: qualityColor(quality) });
    numTxt.text = this.ginfo.count > 1 ? `×${this.ginfo.count}` : "";
    // Without a star grade for this prize, or with nothing in the slot, the grade counts as 0 and
    // the prize as not owned.
    const isOwned = (cardStarsSlot.get()?.getGoodsUpStarGrade(this.prize.tid) ?? 0) > 0;
    newImg.visible = this.prize.isNew && this.isRare && !isOwned;
    this.showQuaBack();
  }

  /** Lit or, for slow devices, plain. */
  showQuaBack(bright = App.gamesetting.isHigher(DisplayQuality.Middle)): void {
    const { backImg, moonImg } = this.parts;
    // A missing or zero back falls through to the quality of the prize, and a zero there to
    // `QUALITY_3`.
    this.qua = this.prize.backs[this.quaIndex] || this.ginfo.quality || GoodsQuality.QUALITY_3;
    backImg.source = cardPicture(bright ? "qua_b" : "qua_p", this.qua);
    moonImg.set({ visible: bright, source: cardPicture("qua_m", this.qua) });
    // Each climb comes through here again. Without this a second endless turn would run on the
    // same moon.
    Tween.removeTweens(moonImg);
    if (bright) Tween.get(moonImg, { loop: true }).to({ rotation: 360 }, MOON_TURN_MS).set({ rotation: 0 });
  }

  /** The card turns out to be better than it looked. */
  playUpQua(): void {
    // The cap keeps the index inside `backs`: with three of them it goes 0, 1, 2 and stays at 2.
    this.quaIndex = Math.min(this.quaIndex + 1, this.climbs);
    this.showQuaBack();
    this.burst(DrawEffect.LOTTERY_UP_EFFECT);
    App.sound.playEff(SoundIds.jihuo);
    const tremble = Tween.get(this.parts.cardGroup);
    for (let turn = 0; turn < CLIMB.times; turn++) {
      tremble.to({ shiftX: -CLIMB.tremble }, CLIMB.trembleMs).to({ shiftX: CLIMB.tremble }, CLIMB.trembleMs);
    }
    // Brings the card back to its place. With the six steps before it the tremble lasts 7 × 35 =
    // 245 ms, well within the 430 ms that the result view waits after a climb.
    tremble.to({ shiftX: 0 }, CLIMB.trembleMs);
    // The card does not shake the screen itself: the result view listens for this event and shakes
    // its whole board.
    ClockManager.setTimeout(() => DispatcherManager.dispatch(GEvent.SHAKE_UI), this, CLIMB.shakeAfterMs);
  }

  playBoomEff(): void {
    // Reads the back on show, so it belongs after the last climb.
    const isBig = this.qua >= GoodsQuality.QUALITY_5;
    this.burst(isBig ? DrawEffect.LOTTERY_KAIJIANG : DrawEffect.LOTTERY_KAIJIANG2);
    if (isBig) DispatcherManager.dispatch(GEvent.SHAKE_UI);
  }

  /** Turns the card over. A companion comes towards the player. */
  playFlip(fast = false): void {
    if (this.opened) return;
    this.opened = true;
    const { cardGroup } = this.parts;
    const slot = this.parent;
    const half = fast ? FLIP.fastHalfMs : FLIP.halfMs;
    const swell = this.isCompanion && !fast ? FLIP.swell : 1;
    // Adding the slot again puts it in front of its neighbours, which would otherwise cover the
    // swollen card.
    if (swell > 1) slot?.parent?.addChild(slot);
    this.quaIndex = this.climbs;
    // A tremble may still be running. It has to stop, and its shift be undone, or the card would
    // turn off its place.
    Tween.removeTweens(cardGroup.set({ shiftX: 0 }));
    Tween.get(cardGroup)
      .to({ scaleX: EDGE_ON, scaleY: swell }, half, Ease.quadIn)
      .call(this.turnUp, this)
      .to({ scaleX: swell }, half, Ease.quadOut)
      .call(this.playShanGuang, this)
      .to({ scaleX: 1, scaleY: 1 }, swell > 1 ? FLIP.settleMs : 0, Ease.quadInOut);
  }

  /** Rare prizes keep shining in the colour of their quality, and lucky ones say so. */
  playShanGuang(): void {
    const { luckImg, lightImg, glowEff } = this.parts;
    const { luck } = this.prize;
    const isHigh = App.gamesetting.isHigher(DisplayQuality.High);
    luckImg.set({ visible: luck > 0, source: luck > 0 ? drawPicture(String(luck)) : undefined });
    if (this.isRare) {
      lightImg.set({ visible: true, alpha: 0, tint: qualityColor(this.ginfo.quality), blendMode: "add" });
      // Fading in and turning are separate tweens on the same light: the first ends at 0.85, the
      // second goes on.
      Tween.get(lightImg).to({ alpha: 0.85 }, FLIP.settleMs);
      if (isHigh) Tween.get(lightImg, { loop: true }).to({ rotation: 360 }, LIGHT_TURN_MS).set({ rotation: 0 });
    }
    if (luck === 0 || !isHigh) return;
    glowEff.key = DrawEffect.CHOUJIANG_GUANG;
    this.burst(DrawEffect.CHOUJIANG_SHANGUANG);
  }

  private turnUp(): void {
    const { backImg, moonImg, faceGroup } = this.parts;
    // The moon is hidden from here on, so its endless turn must be ended too.
    Tween.removeTweens(moonImg);
    backImg.visible = moonImg.visible = false;
    faceGroup.visible = true;
  }

  private burst(key: string): void {
    if (!App.gamesetting.isHigher(DisplayQuality.High)) return;
    // The burst goes on the card itself, above `cardGroup`, so it is not squeezed by the flip.
    this.addChild(App.uiEffFactory.getBurst(key, HEART.x, HEART.y));
  }
}
