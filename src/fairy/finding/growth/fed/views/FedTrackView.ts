/*
 * Runs a page on which one dragon or body is picked from a row of cards, activated once its
 * condition is met, and then fed. The selected card is the source of the current row, and the
 * FedKind supplies grades, exp, art and requests. Taps send a request and change nothing on the
 * page themselves; the kind's event later leads to a comparison of the new grade with
 * `shownGrade`, which picks the celebration, and then to a redraw. Subclasses extend `updateView`
 * and `attrsOf` for skills or talents, and may replace `showActivation`.
 */
import { BAR_GLINT } from "@/advance/shared/advanceArt";
import { capOf } from "@/advance/shared/rules/cardAttrs";
import { starWithinStep, stepOf } from "@/advance/shared/rules/curves";
import { costOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { msgTip } from "@/core/ui/msgTip";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import type { Skin } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { ensureGained } from "../../../frame/ensureGained";
import { GrowthOp } from "../../protocol";
import { expWithin, fedAttrs } from "../../rules/fedTracks";
import { canGrow, expOf, type FedKind, isConditionReached } from "../FedKind";
import { FedStepPop } from "./FedStepPop";
import type { FedTrackParts } from "./FedTrackView.skin";

/** The page of the dragons or of the ten bodies: the chosen one, what awakens it, and its food. */
export abstract class FedTrackView<P extends FedTrackParts = FedTrackParts> extends BaseUI<P> {
  /** The grade at the last look, by which the page tells what has changed. */
  protected shownGrade = 0;

  constructor(
    id: string,
    skin: Skin<P>,
    protected readonly kind: FedKind,
  ) {
    super(id, skin);
  }

  /**
   * Undefined while nothing is selected, so each user of it has to check.
   */
  protected get row(): UpgradeTemp | undefined {
    return this.parts.cardList.selectedItem;
  }

  protected override initView(): void {
    const { starView } = this.parts;
    starView.open_star_key = [this.kind.stars.lit];
    starView.close_star_key = this.kind.stars.unlit;
  }

  protected override initEvent(): void {
    const { cardList, activeBtn, cost, onekeyBtn } = this.parts;
    this.addEnginEvent(cardList, "change", this.__selectHandler);
    this.onTap(activeBtn, this.__activeBtnHandler);
    // The row is read when the callback runs, so a card chosen after this binding is the one that
    // gets fed.
    cost.bind(onekeyBtn, () => this.row && this.kind.send(GrowthOp.Raise, this.row.sonType));
    this.addGevent(this.kind.event, this.__updateInfoHandler);
    this.refreshOn([GEvent.PLAYER_ATTR_UPDATE, GEvent.TOTAL_FIGHT_CHANGE, GEvent.FIND_FAIRY], this.updateView);
  }

  protected override initData(): void {
    const { cardList } = this.parts;
    const rows = rowsOf(this.kind.track).sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0));
    cardList.items = rows;
    // Opens on the first card that can be activated or fed. When there is none, `findIndex` gives
    // -1, which is raised to 0 for the first card.
    cardList.selectedIndex = Math.max(
      0,
      rows.findIndex((row) => canGrow(this.kind, row)),
    );
    cardList.scrollToIndex(cardList.selectedIndex);
    // Called directly so that `shownGrade` and the page are set from the first selection without
    // relying on a change event.
    this.__selectHandler();
  }

  /**
   * Takes the grade of the new card as the baseline before drawing. Otherwise a move from a card
   * at grade 3 to one at grade 12 would pass for growth at the next update.
   */
  private __selectHandler(): void {
    this.shownGrade = this.row ? this.kind.grade(this.row.sonType) : 0;
    this.updateView();
  }

  protected updateView(): void {
    const { row, kind } = this;
    if (!row) return;
    const { bgImg, nameGroup, stepView, godForce, power, activeGroup, maxImg } = this.parts;
    const grade = kind.grade(row.sonType);
    // One that is not activated is shown with the attributes of grade 1, as a preview of what it
    // would give.
    const attrs = this.attrsOf(row, Math.max(1, grade));
    bgImg.source = kind.background(row.icon ?? 0);
    nameGroup.setNameIcon(kind.nameIcon(row.icon ?? 0));
    nameGroup.setQuality(row.qua ?? 0);
    stepView.updateStep(stepOf(row, grade));
    // A record may be absent, as with a dragon that has no skill, and then adds 0.
    godForce.value = attrs.reduce((sum, record) => sum + (record?.god_force ?? 0), 0);
    power.update(capOf(...attrs));
    this.parts.starView.currStar = starWithinStep(grade);
    activeGroup.visible = grade === 0;
    maxImg.visible = grade >= row.maxgrade;
    // Reads `maxImg.visible`, so it has to follow the line that sets it. At the top grade a body
    // loses its bar, while a dragon keeps it beneath the stamp because its kind sets `keepsBar`.
    this.parts.advanceGroup.visible = grade > 0 && (!maxImg.visible || kind.keepsBar === true);
    if (grade === 0) this.showActiveInfo(row);
    else this.showAdvanceInfo(row, grade);
  }

  /** What the power counts: the row's own attributes, and those of its skill or talents. */
  protected attrsOf(row: UpgradeTemp, grade: number) {
    return [fedAttrs(row, grade, expOf(this.kind, row))];
  }

  private showActiveInfo(row: UpgradeTemp): void {
    const { conditionGroup, conditionTxt, conditionBar, activeBtn } = this.parts;
    // `p3` is the type of the condition and `p4` the amount needed. With 300 of 500 the bar stands
    // at three fifths and the button stays hidden.
    const [value, need] = [PrivilegeHelp.getCondProValue(Number(row.p3)), Number(row.p4)];
    const isReached = isConditionReached(row);
    conditionGroup.visible = !isReached;
    conditionTxt.text = row.desc ?? "";
    conditionBar.set({
      labelFunction: () =>
        Language.getString("public022", StringUtil.formatNumber(value), StringUtil.formatNumber(need)),
      maximum: need,
      value,
    });
    activeBtn.visible = isReached;
    showRedPoint(activeBtn, canGrow(this.kind, row));
  }

  private showAdvanceInfo(row: UpgradeTemp, grade: number): void {
    const { proBar, barGlint, cost, onekeyBtn } = this.parts;
    const isAtTop = grade >= row.maxgrade;
    // The label and the bar use the exp within the present grade, not the total. At the top the
    // bar is set to `span` out of `span` and its label becomes a fixed text.
    const { value, span } = expWithin(row, grade, this.kind.exp(row.sonType));
    const label = isAtTop ? Language.getString("public014") : `${value}/${span}`;
    proBar.set({ labelFunction: () => label, maximum: span, value: isAtTop ? span : value });
    barGlint.key = value > 0 ? BAR_GLINT : undefined;
    // One piece of food is shown as the price; at the top the cost is cleared along with the
    // button.
    cost.cost = isAtTop ? undefined : { tid: costOf(row).tid, count: 1 };
    onekeyBtn.visible = !isAtTop;
  }

  private __activeBtnHandler(): void {
    const { row, kind } = this;
    // Activation is sent for a grade of 0 only, and not before `ensureGained` agrees. If the
    // condition is unmet, the player gets the row's description as a tip instead of a request.
    if (!row || kind.grade(row.sonType) > 0 || !ensureGained(kind.fairy)) return;
    if (isConditionReached(row)) kind.send(GrowthOp.Activate, row.sonType);
    else msgTip(row.desc ?? "");
  }

  private __updateInfoHandler(): void {
    // The old grade is taken out before `shownGrade` is overwritten below, as the comparison needs
    // both. An event about another dragon or body leaves the two equal, so the page is merely
    // redrawn.
    const { row, shownGrade: before } = this;
    if (!row) return;
    const grade = this.kind.grade(row.sonType);
    this.shownGrade = grade;
    // The order matters, since one change can fit several cases. Going from 0 to 1 counts as
    // activation even if the step rises too, and a new step opens the popup in place of the
    // smaller burst.
    if (before === 0 && grade > 0) this.showActivation(row);
    else if (stepOf(row, grade) > stepOf(row, before)) this.showAdvancePop(row, before);
    else if (grade > before) this.showLevelEffect();
    this.updateView();
  }

  private showAdvancePop(row: UpgradeTemp, gradeBefore: number): void {
    App.ui.popup(UIConst.FIND_FAIRY_PRI, FedStepPop, null, this.kind, row, gradeBefore);
  }

  /**
   * Plays the common effect; the dragon page replaces it with a popup about the new skill.
   */
  protected showActivation(_row: UpgradeTemp): void {
    SuccessTips.playEffect(SuccessTips.jihuo);
  }

  private showLevelEffect(): void {
    const { bgImg } = this.parts;
    const burst = App.uiEffFactory.getBurst(EffectData.QIANGHUA, bgImg.x + bgImg.width / 2, bgImg.y + bgImg.height / 2);
    // The burst is centred on the picture and added to its parent, but kept out of the layout so
    // that it doesn't push the other children about.
    bgImg.parent?.addChild(burst).set({ includeInLayout: false });
  }
}
