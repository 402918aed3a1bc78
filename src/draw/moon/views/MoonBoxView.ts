import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { DisplayQuality } from "@/core/settings/protocol";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import { DrawEffect } from "@/draw/shared/drawArt";
import { DrawPrompt } from "@/draw/shared/payDraw";
import type { DrawOffer } from "@/draw/shared/prices";
import { FloatingPrize } from "@/draw/shared/views/FloatingPrize";
import { LotterySkgmEffView } from "@/draw/shared/views/LotterySkgmEffView";
import type { PartsOf } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { addBtnEff } from "@/widgets/effects/addBtnEff";
import { EffectData } from "@/widgets/effects/EffectData";
import { MoonBoxMsgProxy } from "../MoonBoxMsgProxy";
import { moonPicture } from "../moonArt";
import { MOON_LUCK, MoonGoods, MoonSwitch } from "../protocol";
import { MOON_DRAW_EVENTS, moonChecks } from "../redPoints";
import { grandPrizes, luckAfter, suitRewards } from "../rules";
import { MoonBoxBigRewardPopUI } from "./MoonBoxBigRewardPopUI";
import { MoonBoxPrePopUI } from "./MoonBoxPrePopUI";
import { MoonBoxSuitPopUI } from "./MoonBoxSuitPopUI";
import { moonBoxSkin } from "./MoonBoxView.skin";

/** Where the small prizes float, and where they come from. */
const PLACES = [
  [87, 206],
  [100, 310],
  [204, 249],
  [253, 343],
  [318, 250],
  [416, 311],
  [430, 206],
] as const;
const START = { x: 282, y: 600, scale: 0.5 };
const LAG_MS = 50;
const INTO_THE_BOX = { x: 282, y: 535, scale: 0.2 };
const FLIGHT_MS = 500;

const chooseSuit = () => App.ui.popup(UIConst.LOTTERY_SKGM, MoonBoxSuitPopUI, null);

/** One of the lesser prizes of the suit. An empty place asks for a suit. */
class MoonBoxSmallReward extends FloatingPrize {
  constructor(place: number) {
    super("MoonBoxSmallReward", place);
    this.parts.emptyImg.on("tap", chooseSuit);
  }
}

/** The cards of the moon box, without any ado. */
class MoonBoxEffView extends LotterySkgmEffView {
  protected override readonly isFestive = false;
  protected override readonly leavesWhenShort = false;

  constructor() {
    super("MoonBoxEffView");
  }
}

/** The moon box: a suit of prizes and the grand one among them are chosen first, and then it is opened. */
export class MoonBoxView extends BaseUI<PartsOf<typeof moonBoxSkin>> {
  private readonly slots = PLACES.map((_, place) => this.parts.slotLayer.addChild(new MoonBoxSmallReward(place)));
  private readonly desk = new DrawDesk(this, {
    type: MOON_LUCK,
    promptKey: DrawPrompt.MoonBox,
    promptsFrom: 10,
    resultView: MoonBoxEffView,
    allows: (offer) => this.hasChosen() && this.canPay(offer),
    send: ({ kind, draws }) => MoonBoxMsgProxy.sendMoonBox(kind, draws),
    reveal: (showCards) => this.openBox(showCards),
  });
  private grandTid = 0;
  /** Ends the opening of the box. */
  private opened: (() => void) | undefined;

  constructor() {
    super("MoonBoxView", moonBoxSkin);
  }

  protected override initView(): void {
    const { oneBtn, tenBtn } = this.parts;
    for (const { parts } of [oneBtn, tenBtn]) addBtnEff(parts.drawBtn);
  }

  protected override initEvent(): void {
    const { oneBtn, tenBtn, sourceBtn, helpBtn, previewBtn, suitBtn, girlBtn, grandEmpty, grandBtn, boxBones } =
      this.parts;
    this.desk.bind(oneBtn, 1);
    this.desk.bind(tenBtn, 10);
    this.onTap(suitBtn, chooseSuit);
    for (const button of [grandEmpty, grandBtn]) this.onTap(button, () => this.chooseGrandPrize());
    this.onTap(sourceBtn, () => OutputAlert.showSources(MoonGoods.ticket));
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "MOON_BOX"));
    this.onTap(previewBtn, () => App.ui.popup(null, MoonBoxPrePopUI, null, App.mb.getSuitType() || 1));
    this.onTap(girlBtn, () => SwitchHelps.openMoonWheel());
    bindRedPoint(girlBtn, moonChecks.checkMoonWheelRP, MOON_DRAW_EVENTS);
    this.addEnginEvent(boxBones, "complete", () => this.opened?.());
    this.onTap(boxBones, () => this.opened?.());
    this.refreshOn([GEvent.MOON_BOX_INFO], this.updateView);
  }

  protected override initData(): void {
    this.parts.girlBtn.visible = isopen(MoonSwitch.Wheel, false);
    this.parts.boxBones.play();
    this.gatherSlots(START);
    this.updateView();
    this.desk.showNext();
  }

  /** Whoever hasn't is told so, and can choose at once. */
  private hasChosen(): boolean {
    if (App.mb.getSuitType() && App.mb.getCurUpIndex()) return true;
    showTip(App.mb.getSuitType() ? "mb_11" : "mb_10");
    this.chooseGrandPrize();
    return false;
  }

  /** Who lacks jade as well is told where the item of the draw comes from. */
  private canPay({ draws, affordable }: DrawOffer): boolean {
    if (!affordable) OutputAlert.show(MoonGoods.ticket, draws - App.goods.getSpendableCount(MoonGoods.ticket));
    return affordable;
  }

  private chooseGrandPrize(): void {
    if (App.mb.getSuitType()) App.ui.popup(UIConst.LOTTERY_SKGM, MoonBoxBigRewardPopUI, null);
    else chooseSuit();
  }

  private updateView(): void {
    const { suitBtn } = this.parts;
    const suit = App.mb.getSuitType();
    const rewards = suitRewards(suit);
    for (const [place, slot] of this.slots.entries()) slot.prize = rewards[place];
    suitBtn.parts.picture.source = moonPicture(`suit_${suit || 1}`);
    this.showLuck();
    this.showGrandPrize();
  }

  /** It begins anew with a grand prize, so it would tell of one before the box is open. */
  private showLuck(): void {
    if (this.opened || this.desk.session.busy) return;
    this.parts.luckTxt.richText = Language.getString("mb_12", App.mb.moonBox.p5 || luckAfter(0));
  }

  private showGrandPrize(): void {
    const { grandGroup, grandItem, grandEmpty, grandGlow, grandBtn } = this.parts;
    const chosen = App.mb.getCurUpIndex();
    const prize = grandPrizes(App.mb.getSuitType()).find(({ index }) => index === chosen);
    if (prize && this.grandTid && this.grandTid !== prize.tid) {
      const { width, height } = grandGroup;
      grandGroup.addChild(App.uiEffFactory.getBurst(DrawEffect.LOTTERY_KAIJIANG2, width / 2, height / 2));
    }
    this.grandTid = prize?.tid ?? 0;
    grandItem.visible = grandBtn.visible = prize !== undefined;
    grandGlow.fineKey = prize ? EffectData.CK_JINKA : undefined;
    grandEmpty.visible = prize === undefined;
    if (prize) grandItem.data = GoodsInfo.of(prize);
  }

  private gatherSlots(from?: typeof START): void {
    for (const [place, [x, y]] of PLACES.entries()) {
      this.slots[place]?.set({ visible: true }).fly({ x, y, from, wait: (place % 2) * LAG_MS });
    }
  }

  /** The prizes vanish into the box, and it opens. A tap on it is enough. */
  private openBox(showCards: () => void): void {
    const { boxBones } = this.parts;
    if (!App.gamesetting.isHigher(DisplayQuality.Middle)) {
      showCards();
      this.showLuck();
      return;
    }
    for (const slot of this.slots) slot.leave(INTO_THE_BOX, FLIGHT_MS);
    this.opened = () => {
      this.opened = undefined;
      boxBones.play();
      this.gatherSlots(INTO_THE_BOX);
      showCards();
      this.showLuck();
    };
    boxBones.play("show", 1);
  }
}
