import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { DisplayQuality } from "@/core/settings/protocol";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { boxPrizes } from "@/draw/shared/boxPrizes";
import { DrawSession } from "@/draw/shared/DrawSession";
import { DrawEffect } from "@/draw/shared/drawArt";
import type { DrawResult, LampDrawInfo } from "@/draw/shared/protocol";
import { type PartsOf, Tween } from "@/engine";
import { BonesData } from "@/widgets/bones/BonesData";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { isChargingOpen, OutputAlert } from "@/widgets/buy/OutputAlert";
import { EffectData } from "@/widgets/effects/EffectData";
import { heldOfNeeded } from "@/widgets/items/countText";
import { TipsManager } from "@/widgets/items/TipsManager";
import { colors } from "@/widgets/theme";
import { WidgetEffect } from "@/widgets/widgetEffects";
import { LampEffect } from "../lampEffects";
import { lampLooks, lampPicture } from "../lampKinds";
import { type LampKind, lampSource } from "../protocol";
import { isOver, lampTerms, stageAwards } from "../rules";
import { FireLampPrePop } from "./FireLampPrePop";
import { lampSkin } from "./LampView.skin";

/** From a lamp's light to the goods that it has brought. */
const SHOW_MS = 500;
/** How long the great prize announces itself before it is asked for, as a card and as a chest. */
const AWARD_MS = { card: 600, chest: 1500 };

const WON_ALPHA = 0.5;

/** The lights round the great prize, and how much of their picture is a corner. */
const LIGHTS = { outside: 20, corner: 36, edge: 46 };

/** Nine lamps round a great prize: each draw lights one, and the last stage ends the draw. */
export abstract class LampView extends BaseUI<PartsOf<ReturnType<typeof lampSkin>>> {
  protected readonly session: DrawSession;
  private readonly look: (typeof lampLooks)[LampKind];
  /** The stage's great prize. */
  private award: GoodsInfo | undefined;
  private shownLamps: LampDrawInfo["r"] | undefined;
  private showing: DrawResult | undefined;

  constructor(
    id: string,
    protected readonly kind: LampKind,
  ) {
    super(id, lampSkin(id, kind));
    this.look = lampLooks[kind];
    this.session = new DrawSession(this, lampSource(kind), () => {
      this.showClaim();
      if (!this.disposed) this.showChest();
    });
    this.own(() => this.finish());
  }

  /** Hook: whether the great prize has to be claimed first. It tells the player itself. */
  protected awaitsClaim(): boolean {
    return false;
  }

  /** Hook: lights a lamp, or does what comes after the last one. The player holds what it takes. */
  protected abstract light(): void;

  /** Hook: the button that claims the great prize, which waits until a draw or another claim is over. */
  protected showClaim(): void {}

  /** Hook: the great prize on show, and whether it lies in a chest. */
  protected abstract showAward(info: LampDrawInfo): void;

  protected get info(): LampDrawInfo {
    return this.look.info();
  }

  protected get isBusy(): boolean {
    return this.session.busy || this.showing !== undefined;
  }

  protected override initView(): void {
    const { costIcon, claimBtn, seal } = this.parts;
    if (App.gamesetting.isHigher(DisplayQuality.High)) {
      this.frameAward();
      seal.addChild(new BonesDisplay(IconManager.getBonesByName(BonesData.FIRELAMP)));
    }
    costIcon.goodsTid = lampTerms(this.kind).item;
    showRedPoint(claimBtn, true);
  }

  protected override initEvent(): void {
    const { drawBtn, previewBtn, helpBtn, boxImg } = this.parts;
    this.onTap(drawBtn, this.draw);
    this.addEnginEvent(drawBtn, "refused", this.draw);
    this.onTap(boxImg, () => TipsManager.instance.show(this.award));
    this.onTap(previewBtn, () => App.ui.popup(null, FireLampPrePop, null, this.kind));
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", this.look.helpKey));
    this.refreshOn([this.look.changed], this.updateView);
    this.refreshOn([GEvent.GOODS_UPDATE], this.updateCost);
    this.addGevent(GEvent.LOTTERY_SKGM_GOODS, this.showNext);
  }

  protected override initData(): void {
    this.updateView();
    this.showNext();
  }

  /** Lights chase one another round the card of the great prize. */
  private frameAward(): void {
    const { awardGroup } = this.parts;
    const lights = App.uiEffFactory.getUIEffect(EffectData.SELECTED_MC_1);
    lights.setScale9Grid(LIGHTS.corner, LIGHTS.corner, LIGHTS.edge, LIGHTS.edge);
    lights.setBmpWidth(awardGroup.width + 2 * LIGHTS.outside);
    lights.setBmpHeight(awardGroup.height + 2 * LIGHTS.outside);
    awardGroup.addChildAt(lights.set({ x: -LIGHTS.outside, y: -LIGHTS.outside, includeInLayout: false }), 0);
  }

  /** Shows a stage's prize as a card, or the chest that it lies in. */
  protected showStageAward(stage: number, isCard: boolean): void {
    const { awardCard, awardGroup, boxImg, countTxt, flameEff, stageTxt, stageGroup } = this.parts;
    const award = stageAwards(this.kind)[stage - 1];
    this.award = award && GoodsInfo.of(award);
    awardGroup.visible = isCard;
    boxImg.visible = !isCard;
    if (this.award) awardCard.data = this.award;
    // The finest prizes burn in the colour of their quality.
    flameEff.fineKey = WidgetEffect.QUA_FIRE_EFF[this.award?.quality ?? 0] ?? LampEffect[this.kind];
    countTxt.text = `×${award?.count ?? 1}`;
    stageTxt.text = Language.getString("fll_3", stage);
    stageGroup.visible = this.info.l < this.info.m || isCard;
  }

  /** Announces the great prize, and asks for it after that. */
  protected announceAward(ask: () => void): void {
    if (!this.session.begin()) return;
    const { awardGroup, boxImg } = this.parts;
    const shown = awardGroup.visible ? awardGroup : boxImg;
    const open = () => this.showChest(true);
    Tween.get(shown).to({ zoom: 1.15 }, 250).call(open).to({ zoom: 1 }, 250);
    const { x, y, width, height } = shown;
    shown.parent?.addChild(App.uiEffFactory.getBurst(DrawEffect.LOTTERY_KAIJIANG, x + width / 2, y + height / 2));
    ClockManager.setTimeout(ask, this, awardGroup.visible ? AWARD_MS.card : AWARD_MS.chest);
  }

  /** It stands open once its prize is won, and shuts again if the claim was refused. */
  private showChest(isOpen = isOver(this.info)): void {
    this.parts.boxImg.source = lampPicture(isOpen ? "box_open" : "box");
  }

  protected updateView(): void {
    const { lamps } = this.parts;
    const { r: lit } = this.info;
    for (const [place, lamp] of lamps.entries()) {
      lamp.show(lit[place]);
      if (this.shownLamps && lit[place] && !this.shownLamps[place]) lamp.playLight();
    }
    this.shownLamps = lit;
    this.showAward(this.info);
    this.showClaim();
    this.showChest();
    this.markWon();
    this.updateCost();
  }

  /** The last great prize stays on show when the draw is over. */
  private markWon(): void {
    const { awardCard, boxImg, gotImg } = this.parts;
    gotImg.visible = isOver(this.info);
    awardCard.alpha = boxImg.alpha = gotImg.visible ? WON_ALPHA : 1;
  }

  protected updateCost(): void {
    const { costIcon, costTxt, drawBtn, hintTxt, noteTxt } = this.parts;
    const { item, threshold, gift } = lampTerms(this.kind);
    const { l: stage, m: last, rmb: paid } = this.info;
    const held = App.goods.getCountByTId(item);
    const { text, color } = heldOfNeeded(held, 1);
    costTxt.set({ richText: text, textColor: color });
    const isDone = isOver(this.info);
    costIcon.visible = costTxt.visible = drawBtn.enabled = !isDone;
    showRedPoint(drawBtn, held > 0 && !isDone);
    const isPaid = paid >= threshold;
    // Nobody is asked to pay for a draw that is over, nor where paying is not allowed.
    hintTxt.visible = !isPaid && !isDone && isChargingOpen();
    noteTxt.set({
      text: Language.getString(isDone ? "fll_8" : "fll_2"),
      textColor: isDone ? colors.textSoft : colors.gain,
      visible: isDone || (isPaid && stage < last),
    });
    hintTxt.richText = Language.getString("fll_10", threshold, new GoodsInfo(item).name, gift, paid, threshold);
  }

  private draw(): void {
    const { item } = lampTerms(this.kind);
    if (this.isBusy || this.awaitsClaim()) return;
    if (isOver(this.info)) showTip("fll_8");
    else if (App.goods.getCountByTId(item) > 0) this.light();
    else OutputAlert.show(item);
  }

  /** A result may wait from before a reload. */
  private showNext(): void {
    if (this.showing) return;
    this.showing = App.lottery.takeResult(lampSource(this.kind));
    if (!this.showing) return;
    this.session.answered();
    ClockManager.setTimeout(this.finish, this, SHOW_MS);
  }

  private finish(): void {
    const { showing } = this;
    if (!showing) return;
    this.showing = undefined;
    boxPrizes(showing);
    this.session.end();
    if (this.disposed) return;
    this.showClaim();
    this.showNext();
  }
}
