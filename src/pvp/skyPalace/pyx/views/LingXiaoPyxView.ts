/*
 * Runs the pyx page. The selected item of the suit list is the only record of which pyx is chosen.
 * A change of selection goes through showSuit, which rebuilds the parts and skills and ends in
 * updateView; PYX_EVENTS go to updateView alone. The buttons send requests and change no state
 * themselves.
 */
import { sidePlace } from "@/advance/sets/views/sidePlace";
import { capOf } from "@/advance/shared/rules/cardAttrs";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { StageManager } from "@/core/StageManager";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { PalaceEffect } from "../../art";
import { LingXiaoMsgProxy } from "../../LingXiaoMsgProxy";
import { PyxOp } from "../protocol";
import { pyxArt } from "../pyxArt";
import { PYX_EVENTS, pyxChecks } from "../redPoints";
import { LingXiaoAttrTip } from "./LingXiaoAttrTip";
import { LingXiaoPyxPartItem } from "./LingXiaoPyxPartItem";
import { LingXiaoPyxSuitPopUI } from "./LingXiaoPyxSuitPopUI";
import { type PyxParts, pyxSkin } from "./LingXiaoPyxView.skin";

const BANNER_BELOW_MIDDLE = 130;
const PART_DISTANCE = 176;

/**
 * Grade 0 means the raise is an activation; from grade 1 on it is an advance.
 */
const raiseAction = (grade: number) => (grade > 0 ? SuccessTips.jinjie : SuccessTips.jihuo);

/** Those with something to do first, then the activated, each by the table's order. */
export function sortPyxes(suits: readonly number[]): number[] {
  const { pyxState: pyx } = App.lx;
  // Rank 0 has something to do, rank 1 is activated, rank 2 is neither.
  const rankOf = (suit: number) => (pyxChecks.checkLxPyxTopItemRed(suit) ? 0 : pyx.suitGrade(suit) > 0 ? 1 : 2);
  const sortOf = (suit: number) => pyx.suitRow(suit)?.sort ?? 0;
  // The table's order only settles equal ranks. If suit 1 has rank 0 and sort 3, suit 2 rank 1 and
  // sort 1, and suit 3 rank 2 and sort 2, the result is 1, 2, 3. The list passed in is left
  // unchanged.
  return suits.toSorted((a, b) => rankOf(a) - rankOf(b) || sortOf(a) - sortOf(b));
}

/** The pyxes of the sky palace: the chosen one with its parts, its skills and its next grade. */
export class LingXiaoPyxView extends BaseUI<PyxParts> {
  constructor() {
    super("LingXiaoPyxView", pyxSkin);
  }

  /**
   * Gives 0 when nothing is selected; showSuit and updateView stop when the number has no row.
   */
  private get suit(): number {
    return this.parts.suitList.selectedItem ?? 0;
  }

  protected override initEvent(): void {
    const { suitList, suitImg, attrBtn, upBtn, autoBtn } = this.parts;
    const { LINGXIAO_LEAGUE } = UIConst;
    this.addEnginEvent(suitList, "change", this.showSuit);
    this.onTap(suitImg, () => App.ui.popup(LINGXIAO_LEAGUE, LingXiaoPyxSuitPopUI, null, this.suit));
    this.onTap(attrBtn, () => App.ui.popup(LINGXIAO_LEAGUE, LingXiaoAttrTip, null, this.suit));
    this.onTap(upBtn, this.raiseSuit);
    this.onTap(autoBtn, this.raiseParts);
    this.refreshOn(PYX_EVENTS, this.updateView);
  }

  protected override initData(): void {
    const suits = App.lx.pyxState.suits().map(({ sonType }) => sonType);
    // Sorting happens here and not in updateView, so a raise doesn't reorder the row or move the
    // selection while the player is using it.
    this.parts.suitList.set({ items: sortPyxes(suits), selectedIndex: 0 });
    this.showSuit();
  }

  private showSuit(): void {
    const { suitGroup, light, partGroup, skillList, suitImg, namePlate } = this.parts;
    const { pyxState: pyx } = App.lx;
    const row = pyx.suitRow(this.suit);
    if (!row) return;
    const parts = pyx.partsOf(this.suit);
    // Part items are bound to their part for good, so the previous suit's items must go first or
    // they would stay among the new ones.
    partGroup.disposeChildren();
    for (const [index, part] of parts.entries()) {
      partGroup.addChild(new LingXiaoPyxPartItem(part)).set(sidePlace(index, parts.length, PART_DISTANCE));
    }
    skillList.items = pyx.skillsOf(this.suit);
    suitImg.source = pyxArt.suit(row.icon ?? 0);
    namePlate.show(row);
    TweenPlugin.showBtmToTopTween(suitGroup);
    TweenPlugin.showCircleRippleTween(light);
    this.updateView();
  }

  /**
   * Brings texts, power and buttons up to date without rebuilding items or replaying the entrance
   * tweens, which makes it fit to run on every event. Part and skill items refresh themselves.
   */
  private updateView(): void {
    const { attrBtn, gradeLab, power, needLab, upBtn, autoBtn, maxImg, light } = this.parts;
    const { pyxState: pyx } = App.lx;
    const { suit } = this;
    const row = pyx.suitRow(suit);
    if (!row) return;
    const grade = pyx.suitGrade(suit);
    const canRise = pyxChecks.checkLxPyxSuitRed(suit);
    // A suit is finished only when its parts are too. At grade 5 of 5 with one part short, the
    // stamp stays hidden and autoBtn remains available.
    const isFull = grade >= row.maxgrade && pyx.arePartsFull(suit);
    attrBtn.visible = grade > 0;
    light.key = grade > 0 ? PalaceEffect.LINGXIAO_SHENGQI : undefined;
    power.update(capOf(...pyx.attrsOf(suit)));
    gradeLab.text = Language.getString(grade > 0 ? "lx_pyx_grade" : "public010", grade);
    needLab.text =
      grade < row.maxgrade
        ? Language.getString(grade > 0 ? "lx_pyx_next" : "lx_pyx_first", pyx.neededParts(suit))
        : Language.getString("public014");
    // Comes from the same function as the banner in raiseSuit, so the word and the banner agree.
    upBtn.word = canRise ? raiseAction(grade) : undefined;
    needLab.visible = !isFull;
    maxImg.visible = isFull;
    // Raising the parts is offered only while the suit itself can't be raised.
    autoBtn.visible = !canRise && !isFull;
    showRedPoint(autoBtn, pyxChecks.checkLxPyxPartAutoRed(suit));
  }

  private celebrate(action: string): void {
    const { stageWidthHalf, stageHeightHalf } = StageManager;
    SuccessTips.playEffect(action, stageWidthHalf, stageHeightHalf + BANNER_BELOW_MIDDLE);
  }

  private raiseSuit(): void {
    // The grade before the raise picks the banner, so it is read before the request goes out. The
    // new grade appears when an event runs updateView.
    this.celebrate(raiseAction(App.lx.getLxPyxSuitGrade(this.suit)));
    LingXiaoMsgProxy.requestLxPyx(PyxOp.Suit, this.suit);
  }

  private raiseParts(): void {
    // Gathers the parts that can be raised into one request: of parts 11, 12 and 13, with 11 and
    // 13 ready, it sends [11, 13]. With none ready it shows a tip and sends nothing.
    const parts = App.lx.pyxState.partsOf(this.suit).filter(pyxChecks.checkLxPyxPartRed);
    if (parts.length === 0) {
      showTip("lx49");
      return;
    }
    this.celebrate(SuccessTips.jinjie);
    LingXiaoMsgProxy.requestLxPyx(PyxOp.Parts, null, parts);
  }
}
