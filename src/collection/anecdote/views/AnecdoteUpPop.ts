/*
 * Shows one card in full and lets the player raise its star. The row arrives through preData,
 * initData fills what stays the same for that card, and updateView renews the rest, both at the
 * opening and on ANECDOTE_EVENTS. A tap only sends a request; the stars on show change once the
 * collection reports them. The relic version swaps the collection and the request, and shares all
 * other steps.
 */
import { attrText } from "@/advance/shared/attrText";
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GuideView } from "@/core/guide/GuideView";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { DisplayQuality } from "@/core/settings/protocol";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { BonesData } from "@/widgets/bones/BonesData";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { ANECDOTE_EVENTS } from "../AnecdoteManager";
import { AnecdoteMsgProxy } from "../AnecdoteMsgProxy";
import { AnecdotePicture } from "../anecdoteArt";
import { feedingsTo, type SuitState, talentsOf } from "../SuitState";
import { type CardTalent, missingStarOf } from "../talents";
import { type UpPopParts, upPopSkin } from "./AnecdoteUpPop.skin";

const FIRST_WARM_QUALITY = 5;
const STAGE_LIGHT = { scaleX: 0.55, scaleY: 0.55, alpha: 0.6 } as const;

/** A card with its talents and its next star. */
export class AnecdoteUpPop extends BasePopFrame<UpPopParts> {
  protected currTemp: UpgradeTemp | undefined;
  /** The star that it shows, by which it tells that one was gained. */
  private star: number | undefined;

  constructor(id = "AnecdoteUpPop") {
    super(id, upPopSkin);
  }

  protected get cards(): SuitState {
    return App.anecdote;
  }

  /**
   * Has to come before initData, which leaves the popup unfilled when there is no card.
   */
  override preData(card?: UpgradeTemp): void {
    this.currTemp = card;
  }

  protected sendUpStar(card: number): void {
    AnecdoteMsgProxy.upStar(card);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.upgradeBtn, () => {
      const { currTemp } = this;
      // The verdict is taken at the tap, so it rests on the state of that moment, and sending is
      // left to actOn as a callback. The request names the card by its sonType, not its tid.
      if (currTemp) actOn(this.cards.starVerdict(currTemp), () => this.sendUpStar(currTemp.sonType));
    });
    this.refreshOn(ANECDOTE_EVENTS, this.updateView);
  }

  protected override initData(): void {
    const { currTemp: card, parts } = this;
    if (!card) return;
    const { icon = 0, qua = 0 } = card;
    this.title = card.name ?? "";
    parts.nameImg.source = IconManager.getShanhaiIcon(icon, AnecdotePicture.Name);
    parts.cardImg.source = IconManager.getShanhaiIcon(icon, AnecdotePicture.BigCard);
    parts.bgImg.source = IconManager.getShanhaiIcon(qua, AnecdotePicture.Backdrop);
    parts.quaImg.show(qua);
    parts.cardDesc.richText = card.desc ?? "";
    parts.upProDesc.text = Language.getString("shikigami161");
    parts.talentView.set({ visible: Boolean(card.p5), temps: this.talents() });
    this.showBackground(qua);
    // The first call also records the current star, against which later gains are measured.
    this.updateView();
    this.showPop();
  }

  protected updateView(): void {
    const { currTemp: card, cards, parts } = this;
    if (!card) return;
    const star = cards.getShanhaiStarGrade(card.sonType);
    // The comparison must come before the new star is stored. Opening at star 3 plays nothing, as
    // no star is known yet; going from 3 to 4 plays the star effect, and from 0 to 1 the one for a
    // first star.
    if (this.star !== undefined && star > this.star) this.showLevelEffect(star === 1);
    this.star = star;

    const isAtTop = star >= card.maxgrade;
    const canGrow = this.checkUpgrade();
    // A card without stars is shown at step 1, the step it would gain first.
    parts.starView.updateStep(Math.max(1, star));
    parts.upgradeBtn.set({ visible: !isAtTop, label: Language.getString(star > 0 ? "public088" : "public012") });
    showRedPoint(parts.upgradeBtn, canGrow);
    parts.maxImg.visible = isAtTop;
    // At the top star no card is passed on, which hides the cost line.
    this.updateCost(isAtTop ? undefined : card);
    this.showCap(card);
    this.updateAttrs(card);
    this.updatePro(card, star);
    App.guide.execute(GuideView.Refining, 8, parts.upgradeBtn);
  }

  protected checkUpgrade(): boolean {
    return this.currTemp !== undefined && this.cards.canGrow(this.currTemp);
  }

  protected showLevelEffect(isFirst: boolean): void {
    SuccessTips.playEffect(isFirst ? SuccessTips.jihuo : SuccessTips.shengxing);
  }

  protected updateCost(card: UpgradeTemp | undefined): void {
    // With no card the cost is undefined too, so costOf is never asked about a missing row.
    this.parts.costItem.set({ visible: card !== undefined, cost: card && costOf(card) });
  }

  protected showCap({ sonType }: UpgradeTemp): void {
    const { power } = this.parts;
    const worth = this.cards.getShanhaiStarCap(sonType);
    power.visible = worth > 0;
    power.update(worth);
  }

  /** A bubble that tells which talent waits for more stars. */
  protected showPop(): void {
    // Takes the first waiting talent in the order of talentsOf. It runs at the opening only, so
    // the bubble does not follow stars gained while the popup is open.
    const next = this.talents().find((talent) => missingStarOf(talent) !== undefined);
    if (next) {
      this.parts.popView.show(
        Language.getString("anecdote_next_talent", missingStarOf(next) ?? 0, next.temp.name ?? ""),
      );
    }
  }

  protected updatePro({ maxgrade, sonType }: UpgradeTemp, star: number): void {
    const { proBar, proGroup } = this.parts;
    // With a maxgrade of 6 the bar shows for stars 1 to 5. At 0 the card is not owned yet, and at
    // 6 there is no next star to fill.
    proGroup.visible = star > 0 && star < maxgrade;
    proBar.set({ maximum: feedingsTo(star), value: this.cards.getShanhaiStarExp(sonType) });
  }

  /** The words of a card's attributes, or of what it is good for otherwise. */
  protected getPrivilegeAttr(card: UpgradeTemp): string {
    // The words are kept one id above attrext: a value of 700 looks up 701. If attrext is 0 or
    // unset, or the row or its description is missing, the card's attributes are written out
    // instead.
    const told = card.attrext ? TemplateManager.getAttriTempsById(card.attrext + 1)?.desc : undefined;
    return told ?? attrText(this.cards.cardAttrs(card));
  }

  private updateAttrs(card: UpgradeTemp): void {
    const { attrGroup, attrLab } = this.parts;
    // A card with neither field has nothing to tell, so its panel is hidden and the text emptied.
    attrGroup.visible = Boolean(card.attrext || card.attrid2);
    attrLab.richText = attrGroup.visible ? this.getPrivilegeAttr(card) : "";
  }

  private talents(): CardTalent[] {
    const { currTemp: card } = this;
    if (!card) return [];
    const { masType, sonType } = card;
    // With isShow true the slots stay grey until the card has the star that each talent needs.
    return talentsOf(card).map((temp) => ({ temp, cardMasType: masType, sontype: sonType, isShow: true }));
  }

  private showBackground(quality: number): void {
    // The light is left out unless the display quality passes this check. It adds a new child on
    // each call, so it belongs in initData and not in updateView.
    if (!App.gamesetting.isHigher(DisplayQuality.High)) return;
    const light = new BonesDisplay(IconManager.getBonesByName(BonesData.BGEFF));
    // Quality 5 and above plays "cheng", quality 4 and below "lan".
    light.play(quality >= FIRST_WARM_QUALITY ? "cheng" : "lan");
    this.parts.effGroup.addChild(light.set(STAGE_LIGHT));
  }
}

/** The same for a relic. */
export class AnecdoteQiWuUpPop extends AnecdoteUpPop {
  constructor() {
    super("AnecdoteQiWuUpPop");
  }

  /**
   * The inherited methods read stars, exp, power and verdicts through this getter, so this one
   * override turns all of them to the relics.
   */
  protected override get cards(): SuitState {
    return App.timeHoly;
  }

  /**
   * Must change together with the getter above, or the popup would show a relic and send the
   * request for a card.
   */
  protected override sendUpStar(card: number): void {
    AnecdoteMsgProxy.timeHolyUpStar(card);
  }
}
