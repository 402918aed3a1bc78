/*
 * Runs the pop-up in which one egg is hatched: the next mount on a stage, the score towards a big
 * reward, the draw button and what today's payment brings. preData has to store the egg before
 * initData runs, since title, effect, draw desk and texts are all chosen by it. After that,
 * ROLE_AURA_HATCH and GOODS_UPDATE run updateView, which fills the score and then calls showMount
 * and showPayment.
 */
import { BAR_GLINT } from "@/advance/shared/advanceArt";
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { specialAttrPanel } from "@/advance/shared/views/parts/BaseUpgAttrUI";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { nameCard } from "@/advance/show/views/nameCard";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { Color } from "@/core/utils/Color";
import { inPercent } from "@/core/utils/shares";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import type { DrawOffer } from "@/draw/shared/prices";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { DrawRewardPreviewPop } from "@/draw/shared/views/LotterySkgmHelpPop";
import { CENTER, group, image, type PartsOf, row, skin, spacer } from "@/engine";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { popGroup } from "@/widgets/frame/PopGroup";
import { nameGroup } from "@/widgets/names/nameGroups";
import { bodyText, caption, ONE_LINE, progressBar, smallButton, stamp, valueText } from "@/widgets/theme";
import { eggEffect, eggTag } from "../auraArt";
import { AuraType, type Egg, HatchLuck } from "../protocol";
import { dailyTarget, hatchItem, mountOf, type ShownReward } from "../rules";

const TITLES = { [AuraType.BlueEgg]: "ra_26", [AuraType.VioletEgg]: "ra_27" };
const TEN = 10;
/**
 * The effect hangs by its corner in a group without size at the middle of the stage, so it is
 * moved left and up by this much.
 */
const EGG_OFFSET = -120;
const BAR = { width: 380, slideDuration: 300, alignSelf: "center" } as const;

const hatchSkin = skin("RoleAuraHatchView", () => {
  const descLab = bodyText({ textAlign: "center" });
  const plate = nameGroup({ left: 0, top: 10 });
  const figure = cardFigure(CENTER);
  const tagImg = image({ horizontalCenter: 0, top: 0 });
  const eggGroup = group({ ...CENTER, width: 0, height: 0 });
  const ownedImg = stamp("card_tip_active", "jade", { right: 0, top: 10 });
  const special = specialAttrPanel({ horizontalCenter: 0, bottom: 0 });
  const stage = group({ height: 310, touchThrough: false }, figure, eggGroup, plate, tagImg, ownedImg, special);
  const barGlint = loopingEffect({ right: 0, verticalCenter: 0 });
  // The glint is the head of the bar, and is also handed out as a part so that updateView can
  // switch it by its key.
  const scoreBar = progressBar({ ...BAR, labelled: false, head: barGlint });
  const scoreLab = valueText(ONE_LINE);
  const payLab = caption({ textAlign: "center" });
  const previewBtn = smallButton("ra_23");
  const hatchBtn = drawButton("ra_hatch", { main: true });
  const frameGroup = popGroup(
    "ra_26",
    { width: 500 },
    row(spacer(), previewBtn),
    stage,
    descLab,
    scoreBar,
    scoreLab,
    row({ justify: "center" }, hatchBtn),
    payLab,
  );
  const parts = {
    frameGroup,
    descLab,
    plate,
    tagImg,
    figure,
    eggGroup,
    ownedImg,
    special,
    stage,
    scoreBar,
    barGlint,
    scoreLab,
  };
  return { root: frameGroup, parts: { ...parts, payLab, previewBtn, hatchBtn } };
});

/** Hatching an egg: every draw brings its mount nearer. */
export class RoleAuraHatchView extends BasePopFrame<PartsOf<typeof hatchSkin>> {
  private egg: Egg = AuraType.BlueEgg;
  /**
   * What showMount last put on the stage. The tap on the stage reads it, and does nothing while it
   * is undefined.
   */
  private shown: ShownReward | undefined;

  constructor() {
    super("RoleAuraHatchView", hatchSkin);
  }

  override preData(egg: Egg): void {
    this.egg = egg;
  }

  protected override initData(): void {
    const { hatchBtn, previewBtn, stage, eggGroup, tagImg, plate, special } = this.parts;
    const { egg } = this;
    tagImg.source = eggTag(egg);
    // Made here and not in the constructor, because the luck type depends on the egg, which is not
    // known there yet.
    const desk = new DrawDesk(this, { type: HatchLuck[egg] });
    this.title = Language.getString(TITLES[egg]);
    eggGroup.addChild(App.uiEffFactory.getUIEffect(eggEffect(egg)).set({ x: EGG_OFFSET, y: EGG_OFFSET }));
    // The offer is passed as a function, so the number of items held is counted when the desk asks
    // and not once at opening.
    desk.bind(hatchBtn, () => this.offer());
    this.onTap(previewBtn, () => {
      // The blank belongs to the name.
      App.ui.popup(UIConst.ROLE_AURA, DrawRewardPreviewPop, null, `animal_egg_preview_ ${egg}`, "ra_29_");
    });
    this.onTap(stage, () => this.shown && App.goods.showGoodsTips(costOf(this.shown.mount).tid));
    this.refreshOn([GEvent.ROLE_AURA_HATCH, GEvent.GOODS_UPDATE], this.updateView);
    this.updateView();
    desk.showNext();
    // What follows is only movement; the view is already filled at this point.
    if (!App.gamesetting.tweenPlay) return;
    TweenPlugin.showBtnTween(previewBtn);
    special.mpTween();
    for (const part of [tagImg, plate]) TweenPlugin.showTopToBtmTween(part);
  }

  /** Ten at once, as soon as there are so many. */
  private offer(): DrawOffer | undefined {
    const held = App.goods.getCountByTId(hatchItem(this.egg));
    // There are two sizes only. With 23 items the button offers ten and reads 23/10, with 7 it
    // offers one and reads 7/1, and with none it still asks for a single draw, as 0/1.
    const size = held >= TEN ? TEN : 1;
    const offer = App.lottery.offer(HatchLuck[this.egg], size);
    // A missing offer is passed on as it is. Otherwise the text goes into a copy, so the lottery's
    // own object is left unchanged.
    return offer && { ...offer, text: `${held}/${size}` };
  }

  private updateView(): void {
    const { descLab, scoreBar, barGlint, scoreLab } = this.parts;
    const reward = App.ra.getBigRewCfg(this.egg);
    const mount = reward && mountOf(reward.tid);
    // Returning here also skips showMount and showPayment, so stage and payment line keep their
    // last state.
    if (!reward || !mount) return;
    const color = GoodsQuality.getColorStringByQuality(mount.qua ?? 0);
    const score = App.ra.getCurDrawExp(this.egg);
    descLab.richText = Language.getString("ra_21", reward.shown, color, mount.name ?? "");
    scoreLab.text = Language.getString("ra_22", score, reward.need);
    // Rounded down, so that the bar is not full too early: 199 of 200 gives 99.
    scoreBar.value = Math.floor(inPercent(score, reward.need));
    // An empty bar has no end for the glint to sit on.
    barGlint.key = score > 0 ? BAR_GLINT : undefined;
    this.showMount();
    this.showPayment();
  }

  /** The first mount still lies in its egg. */
  private showMount(): void {
    const { plate, tagImg, figure, eggGroup, ownedImg, special } = this.parts;
    const shown = App.ra.getShowBigRewTemp(this.egg);
    this.shown = shown;
    plate.visible = tagImg.visible = shown !== undefined;
    // With nothing to show the index is undefined, which is neither 0 nor above it, so egg and
    // figure are both hidden. Otherwise exactly one of them is seen.
    eggGroup.visible = shown?.index === 0;
    figure.visible = shown !== undefined && shown.index > 0;
    special.upgradeTemp = shown?.mount;
    // The stamp is kept for the last mount, which nextReward goes on showing even when the player
    // owns it. A grade of 0 gives no stamp.
    ownedImg.visible = Boolean(shown?.isLast && App.tool.getUpStarGrade(shown.mount.masType, shown.mount.sonType));
    if (!shown) return;
    nameCard(plate, shown.mount);
    figure.showCard(shown.mount);
  }

  private showPayment(): void {
    const { yuan, items } = dailyTarget(this.egg);
    const paid = App.ra.getDailyRmb(this.egg);
    const { name, quality } = new GoodsInfo(hatchItem(this.egg));
    const item = `<font color=${GoodsQuality.getColorStringByQuality(quality)}>${name}</font>`;
    // Reaching the target exactly is enough for the first colour. With 30 yuan asked, 10 paid
    // reads as 10 of 30 in the second colour, and 50 paid reads as 30 of 30 in the first, since
    // the sum shown is capped.
    const color = paid >= yuan ? Color.s41ff28 : Color.sff2d2d;
    this.parts.payLab.set({
      richText: Language.getString("ra_28", color, Math.min(paid, yuan), yuan, item, items),
      visible: isChargingOpen(),
    });
  }
}
