/*
 * Shows one ghost card with its power and tale, and below them either the means to activate it or
 * the stamp of an active card. The row arrives through preData, and updateView fills the parts
 * from it. GHOST_EVENTS run updateView again, so a card that is activated while the popup is open
 * changes in place. The success effect depends on wasActive, which keeps the state before the
 * present update.
 */
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { AnecdotePicture } from "@/collection/anecdote/anecdoteArt";
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { CENTER, COVER, column, group, image, type PartsOf, Rectangle, skin } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { popGroup } from "@/widgets/frame/PopGroup";
import { costLine } from "@/widgets/kit/CostLine";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { caption, footer, glow, hint, primaryButton, secondaryButton, spacing, stamp } from "@/widgets/theme";
import { FindFairyMsgProxy } from "../../FindFairyMsgProxy";
import { getGhostCard } from "../../fairyArt";
import { ensureGained } from "../../frame/ensureGained";
import { Fairy } from "../../protocol";
import { findFairyChecks, GHOST_EVENTS } from "../../redPoints";
import { ghostEvent, ghostItem } from "../../rules/ghosts";

/**
 * The same size serves the group and its scrollRect, so whatever part of the backdrop reaches
 * beyond 432 by 260 is cut off.
 */
const STAGE = { width: 432, height: 260 } as const;

const popSkin = skin("FindFairyPriCardPopUI", () => {
  const nameLab = qualityLabel({ wordWrap: false, alignSelf: "center" });
  // At a height of 240, the centred card leaves 10 above and 10 below within the 260 of the stage.
  const cardImg = image({ ...CENTER, width: 180, height: 240 });
  const bgImg = image(COVER);
  const taleLab = caption({ textAlign: "center" });
  const power = centredPower({ alignSelf: "center" });
  const cost = costLine();
  const actBtn = primaryButton("public012");
  const seekBtn = secondaryButton("ff_ghost_seek");
  const ruleLab = hint("ff_ghost_rule", { textAlign: "center" });
  const actImg = stamp("card_tip_active", "jade", { alignSelf: "center" });
  // Cost, buttons and rule share one column so that updateView can hide them together when actImg
  // takes their place.
  const actGroup = column({ gap: spacing.sm }, cost, footer(seekBtn, actBtn), ruleLab);
  const frameGroup = popGroup(
    "ff_tab_ghosts",
    nameLab,
    group(
      { ...STAGE, alignSelf: "center", scrollRect: new Rectangle(0, 0, STAGE.width, STAGE.height) },
      bgImg,
      glow(CENTER),
      cardImg,
    ),
    power,
    taleLab,
    actGroup,
    actImg,
  );
  return {
    root: frameGroup,
    parts: { frameGroup, nameLab, bgImg, cardImg, taleLab, power, cost, actBtn, seekBtn, actGroup, actImg },
  };
});

/** One ghost card, and the ways to activate it. */
export class FindFairyPriCardPopUI extends BasePopFrame<PartsOf<typeof popSkin>> {
  private card: UpgradeTemp | undefined;
  private wasActive = false;

  constructor() {
    super("FindFairyPriCardPopUI", popSkin);
  }

  override preData(card?: UpgradeTemp): void {
    this.card = card;
    // The state is taken from the new card before anything is drawn. Otherwise going from an
    // inactive card to an active one would play the success effect although nothing was activated.
    this.wasActive = this.isActive;
    // Before initialisation has finished only the row is kept, and initData does the first
    // drawing.
    if (this.initFinish) this.updateView();
  }

  protected override initEvent(): void {
    const { cost, actBtn, seekBtn } = this.parts;
    cost.bind(actBtn, () => {
      // Both conditions are tested when the callback runs, so a card set later by preData is the
      // one requested, and nothing is sent while ensureGained returns false.
      if (this.card && ensureGained(Fairy.Ghosts)) FindFairyMsgProxy.requestGhostUpg(this.card.sonType);
    });
    this.onTap(seekBtn, this.seek);
    this.refreshOn(GHOST_EVENTS, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private get isActive(): boolean {
    return App.ff.getGhostStarGrade(this.card?.sonType ?? 0) > 0;
  }

  private updateView(): void {
    const { card, isActive } = this;
    if (!card) return;
    const { nameLab, bgImg, cardImg, taleLab, power, cost, seekBtn, actGroup, actImg } = this.parts;
    nameLab.set({ text: card.name ?? "", quality: card.qua ?? 0 });
    bgImg.source = IconManager.getShanhaiIcon(card.qua ?? 0, AnecdotePicture.Backdrop);
    cardImg.source = getGhostCard(card.sonType);
    taleLab.text = card.desc ?? "";
    power.update(powerOf(AttributeUtil.getAttrByTemp(card, 1)));
    // Activation costs exactly one of the ghost's own item, the same item whose absence canSeek
    // asks for.
    cost.cost = { tid: ghostItem(card), count: 1 };
    seekBtn.visible = this.canSeek(card);
    showRedPoint(seekBtn, findFairyChecks.checkFindFairyGhostRedBySub(card.sonType));
    actGroup.visible = !isActive;
    actImg.visible = isActive;
    // This must come before wasActive is overwritten. When the grade goes from 0 to 1, isActive is
    // true and wasActive still false, so the effect plays; the next event finds both true and
    // stays quiet.
    if (isActive && !this.wasActive) SuccessTips.playEffect(SuccessTips.jihuo);
    this.wasActive = isActive;
  }

  /** The ghost whose turn it is can be faced for its item. */
  private canSeek(card: UpgradeTemp): boolean {
    // The button needs all three conditions: no item in hand, this ghost's turn, and an event to
    // trigger. A single item already covers the cost, so holding one hides the button.
    const isMissing = App.goods.getCountByTId(ghostItem(card)) === 0;
    return isMissing && card.sonType === App.ff.getCurActGhostSub() && ghostEvent(card) !== undefined;
  }

  private seek(): void {
    // The event is looked up again at the tap, from the card held at that moment, and without one
    // nothing is triggered.
    const event = ghostEvent(this.card);
    if (event && ensureGained(Fairy.Ghosts)) App.triggevt.triggerEvent(event.id);
  }
}
