import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { ClockManager } from "@/core/time/ClockManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { NumberUtil } from "@/core/utils/NumberUtil";
import { boxPrizes } from "@/draw/shared/boxPrizes";
import { DrawSession } from "@/draw/shared/DrawSession";
import type { DrawResult } from "@/draw/shared/protocol";
import { FloatingPrize } from "@/draw/shared/views/FloatingPrize";
import { FILL, group, type Image, image, type PartsOf, row, skin, Tween } from "@/engine";
import { BonesData } from "@/widgets/bones/BonesData";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { TapGuard } from "@/widgets/kit/TapGuard";
import {
  colors,
  glassPanel,
  helpButton,
  hint,
  ONE_LINE,
  outlinedText,
  primaryButton,
  roundButton,
  spacing,
} from "@/widgets/theme";
import { MoonBoxMsgProxy } from "../MoonBoxMsgProxy";
import { moonBones, moonPicture } from "../moonArt";
import { MOON_WHEEL, MoonGoods, WheelOp } from "../protocol";
import { MOON_DRAW_EVENTS, moonChecks } from "../redPoints";
import { wheelPrizes } from "../rules";
import { MoonBoxSuitPopUI } from "./MoonBoxSuitPopUI";

/** The top left corners of the prizes, which stand in an arc over the girl. */
const PLACES = [
  [42, 117],
  [92, 20],
  [192, -22],
  [294, -22],
  [394, 20],
  [450, 117],
] as const;
const TO_CENTRE = 35;
const START = { x: 270, y: 300, scale: 0.5 };
const WAIT_MS = 250;
const BOARD = 564;
/** Behind the girl. */
const LIGHT = { x: 282, y: 400, scaleX: 1.3, scaleY: 1.6 };
/** Half a turn of the rays behind a prize, after which they look the same again. */
const HALF_TURN = { degrees: 180, ms: 1500 };
/** How long an arrow points at the girl. */
const HINT_MS = 5000;

const wheelSkin = skin("MoonWheelView", () => {
  const lightEff = loopingEffect({ ...LIGHT, key: EffectData.js_guang });
  const girl = moonBones(BonesData.MOONGIRL).set({ x: 258, y: 455, touchEnabled: false });
  const spinEff = moonBones(BonesData.MOONGIRL_LOTTERY).set({ x: 280, y: 350, visible: false });
  const hotArea = group({ x: 150, y: 230, width: 260, height: 340, touchThrough: false });
  const arrow = moonBones(BonesData.GUIDE_ARROW).set({ x: 282, y: 345, touchEnabled: false });
  const prizeLayer = group({ y: 50, width: BOARD, height: 260 });
  const suitBtn = roundButton(moonPicture("suit_1"), "mb_change_suit", { left: 16, top: 430 });
  const helpBtn = helpButton({ right: 16, top: 14 });
  const coinIcon = smallIcon({ isJump: true });
  const coinTxt = outlinedText({ ...ONE_LINE, size: 20 });
  const titleImg = image({ source: moonPicture("spin"), alignSelf: "center" });
  const coinGroup = row({ gap: spacing.sm, justify: "center", height: 30 }, coinIcon, coinTxt);
  const resetBtn = primaryButton("cl16", { alignSelf: "center" });
  const root = group(
    FILL,
    group(
      { width: BOARD, height: 620, horizontalCenter: 0, top: 10 },
      lightEff,
      girl,
      hotArea,
      prizeLayer,
      arrow,
      spinEff,
    ),
    suitBtn,
    helpBtn,
    glassPanel(
      { left: 14, right: 14, bottom: 14, gap: spacing.sm },
      titleImg,
      coinGroup,
      resetBtn,
      hint("mb_wheel_note", { textAlign: "center" }),
    ),
  );
  return {
    root,
    parts: {
      girl,
      arrow,
      spinEff,
      hotArea,
      prizeLayer,
      suitBtn,
      helpBtn,
      coinIcon,
      coinTxt,
      titleImg,
      coinGroup,
      resetBtn,
    },
  };
});

const chooseSuit = () => App.ui.popup("MoonWheelFrame", MoonBoxSuitPopUI, null);

/** A prize of the wheel, before turning rays. Without a suit there is none, and its place asks for one. */
class MoonWheelPreItem extends FloatingPrize {
  constructor(place: number) {
    super("MoonWheelPreItem", place);
    this.parts.lightImg.source = moonPicture("rays");
    this.parts.emptyImg.on("tap", chooseSuit);
  }

  protected override moveLight(light: Image): void {
    Tween.get(light, { loop: true }).to({ rotation: HALF_TURN.degrees }, HALF_TURN.ms).set({ rotation: 0 });
  }
}

/** The wheel of the moon girl: six prizes of the suit, each of which is won once. */
export class MoonWheelView extends BaseUI<PartsOf<typeof wheelSkin>> {
  private readonly slots = PLACES.map((_, place) => this.parts.prizeLayer.addChild(new MoonWheelPreItem(place)));
  private readonly session = new DrawSession(this, MOON_WHEEL);
  private readonly guard = new TapGuard();
  /** Its prize appears when the girl has done her part, or at a tap. */
  private result: DrawResult | undefined;

  constructor() {
    super("MoonWheelView", wheelSkin);
    this.own(() => this.showPrize());
  }

  protected override initEvent(): void {
    const { suitBtn, helpBtn, hotArea, resetBtn, spinEff } = this.parts;
    this.onTap(suitBtn, chooseSuit);
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "MOON_WHEEL"));
    this.onTap(hotArea, this.__lotteryBtnHandler);
    this.onTap(resetBtn, () => {
      if (this.guard.accept()) MoonBoxMsgProxy.sendTimeWheel(WheelOp.Reset);
    });
    bindRedPoint(resetBtn, moonChecks.checkMoonWheelRP, MOON_DRAW_EVENTS);
    this.addEnginEvent(spinEff, "complete", this.showPrize);
    this.onTap(spinEff, this.showPrize);
    this.refreshOn([GEvent.MOON_BOX_INFO, GEvent.TIMEWHEEL_INFO], this.updateView);
    this.refreshOn([GEvent.GOODS_UPDATE], this.showCount);
    this.addGevent(GEvent.LOTTERY_SKGM_GOODS, this.playLotteryEff);
  }

  protected override initData(): void {
    App.goods.isMustPop = true;
    this.parts.coinIcon.goodsTid = MoonGoods.wheelCoin;
    this.parts.girl.play("show");
    ClockManager.setTimeout(() => this.parts.arrow.set({ visible: false }), this, HINT_MS);
    for (const [place, [x, y]] of PLACES.entries()) {
      this.slots[place]?.fly({ x: x + TO_CENTRE, y: y + TO_CENTRE, from: START, wait: WAIT_MS });
    }
    this.updateView();
    this.playLotteryEff();
  }

  protected override removeEvent(): void {
    App.goods.isMustPop = false;
  }

  private updateView(): void {
    // What was won is told only once the girl has done her part.
    if (this.result || this.session.busy) return;
    const suit = App.mb.getSuitType();
    const prizes = wheelPrizes(suit);
    for (const [place, slot] of this.slots.entries()) {
      const isWon = App.mb.getMbWheelIndexStatus(suit, place);
      slot.prize = prizes[place];
      slot.won = isWon;
      slot.lit = prizes[place] !== undefined && !isWon;
    }
    this.parts.suitBtn.parts.picture.source = moonPicture(`suit_${suit || 1}`);
    this.showCount();
  }

  private showCount(): void {
    const { coinTxt, titleImg, coinGroup, resetBtn } = this.parts;
    const held = App.goods.getCountByTId(MoonGoods.wheelCoin);
    const isOver = App.mb.checkMoonWheelEnd() && !this.result && !this.session.busy;
    coinTxt.set({
      text: `${NumberUtil.getOldStoneString(held)}/1`,
      textColor: held > 0 ? colors.gain : colors.warning,
    });
    resetBtn.visible = isOver;
    titleImg.visible = coinGroup.visible = !isOver;
  }

  private __lotteryBtnHandler(): void {
    if (this.result || this.session.busy) return;
    if (!App.mb.getSuitType()) {
      showTip("mb_10");
      chooseSuit();
    } else if (App.mb.checkMoonWheelEnd()) showTip("mb_wheel_over");
    else if (App.goods.getCountByTId(MoonGoods.wheelCoin) === 0) OutputAlert.show(MoonGoods.wheelCoin, 1);
    else if (this.session.begin()) MoonBoxMsgProxy.sendTimeWheel(WheelOp.Spin);
  }

  private playLotteryEff(): void {
    if (this.result) return;
    this.result = App.lottery.takeResult(MOON_WHEEL);
    if (!this.result) return;
    this.session.answered();
    if (App.gamesetting.tweenPlay) this.parts.spinEff.set({ visible: true }).play("show", 1);
    else this.showPrize();
  }

  private showPrize(): void {
    const { result } = this;
    if (!result) return;
    this.result = undefined;
    boxPrizes(result);
    this.session.end();
    if (this.disposed) return;
    this.parts.spinEff.set({ visible: false }).stop();
    this.updateView();
    this.playLotteryEff();
  }
}
