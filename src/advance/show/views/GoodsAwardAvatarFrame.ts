import { ownerOf } from "@/advance/shared/growthOwners";
import { UpgradeUtils } from "@/advance/shared/UpgradeUtils";
import { NINE_SWORDS } from "@/collection/nineSwords/protocol";
import { App } from "@/core/App";
import { isLegendCard } from "@/core/config/cardTypes";
import type { UpgradeTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { qualityColor } from "@/core/goods/qualities";
import { GuideView } from "@/core/guide/GuideView";
import { holdGuides, reportClosing } from "@/core/guide/viewReports";
import { StageManager } from "@/core/StageManager";
import { SoundIds } from "@/core/sound/SoundIds";
import { Layer, LayerMode } from "@/core/ui/layers/Layer";
import { PopUI } from "@/core/ui/views/PopUI";
import type { PartsOf } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { closesAfter } from "@/widgets/kit/closesAfter";
import { systemNameOf, worthOf } from "../cardFacts";
import { showArt } from "../showArt";
import { awardAvatarSkin } from "./GoodsAwardAvatarFrame.skin";
import { nameCard } from "./nameCard";

/** The show type of the one system whose cards have no quality. */
const GUARDIAN_BEAST = 413;
/** Loot brings shows too, and an idle player is not there to tap them away. Anybody else may read in peace. */
const STAYS_SECONDS = { idle: 8, present: 20 };
const PRESENT_MS = 5000;
/** Wide enough to rise beside the figure, and not only behind it. */
const MOTES = { scaleX: 3.4, scaleY: 3.4 } as const;

/** Presents a card that has just become the player's, over the whole screen. Once it stands, a tap or time closes it. */
export class GoodsAwardAvatarFrame extends PopUI<PartsOf<typeof awardAvatarSkin>> {
  private masType = 0;
  private closeHint = "show_close";

  constructor(id = "GoodsAwardAvatarFrame") {
    super(id, awardAvatarSkin);
  }

  override preData(card: UpgradeTemp, showType = card.masType, star = 1): void {
    const { parts } = this;
    const { power, godForce } = worthOf(card, star);
    this.masType = card.masType;
    const hasQuality = showType !== GUARDIAN_BEAST;
    parts.typeLab.text = systemNameOf(card, showType);
    parts.typeGroup.visible = parts.typeLab.text !== "";
    parts.qualityWash.fillColor = qualityColor(card.qua ?? 0);
    const isLegend = isLegendCard(card);
    parts.namePlate.visible = !isLegend;
    parts.legendPlate.visible = isLegend;
    nameCard(isLegend ? parts.legendPlate : parts.namePlate, hasQuality ? card : { ...card, qua: 0 }, showType);
    parts.figure.showCard(card);
    parts.power.update(power);
    parts.godForce.value = godForce;
    // A card that was merely found adds nothing yet, whatever its power.
    if (ownerOf(card.masType).star?.(card.sonType) === 0) this.closeHint = "show_activates";
    parts.emojiView.visible = hasQuality;
    parts.emojiView.preData({ emojiSrc: showArt.emoji, popDesc: this.speechOf(card) });
  }

  override show(): void {
    App.layer.addToLayer(this, Layer.Top, LayerMode.Plain);
  }

  /** It leaves at once, so that the next show does not begin beneath it. */
  override dispose(): void {
    if (this.disposed) return;
    this._closeCurrPop();
    if (this.masType === NINE_SWORDS) DispatcherManager.dispatch(GEvent.NINEFAIRYSWORD_SELRIGHT);
  }

  protected speechOf(card: UpgradeTemp): string {
    return UpgradeUtils.getSpecialDesc(card);
  }

  protected override initView(): void {
    App.layer.hideUnderTopLayer();
    this.own(() => App.layer.showUnderTopLayer());
    holdGuides(this);
    reportClosing(this, GuideView.RewardPop);
  }

  protected override openEffect(): void {
    const { effGroup, emojiView, closeLab, show_mc } = this.parts;
    App.sound.playEff(SoundIds.switch_5);
    App.guide.execute(GuideView.RewardPop, 1);
    effGroup.addChild(loopingEffect({ key: EffectData.js_guang }));
    effGroup.addChild(loopingEffect({ ...MOTES, key: EffectData.ty_lizi }));
    // The tap that activated the card may be repeated, and must not skip its show.
    show_mc.once("complete", () => this.onTap(this, this.__closeBtnHandler));
    const isPresent = StageManager.stage.touches.restTime < PRESENT_MS;
    const seconds = isPresent ? STAYS_SECONDS.present : STAYS_SECONDS.idle;
    this.own(closesAfter(seconds, closeLab, () => this.__closeBtnHandler(), this.closeHint));
    show_mc.play();
    emojiView.showTween();
  }
}
