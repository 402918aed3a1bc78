/*
 * Compares a part's present strengthen grade with the next one and sends the requests to raise it.
 * `updateView` remembers the position, and the first button and its dot work from that memory, so
 * it must run before they are read. Both buttons mark in `App.forg.isOneKey` what they act on,
 * which ForgingItem reads to choose the cells that burst.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { ALL_PARTS } from "../ForgingManager";
import { ForgingMsgProxy } from "../ForgingMsgProxy";
import { POSITIONS, strengthTrack, weakestPosition } from "../rules";
import { forgingStViewSkin } from "./ForgingStView.skin";
import type { ForgingSubPage } from "./ForgingSubPage";

/** What the next strengthen grade of a part gives and costs. */
export class ForgingStView extends BaseUI<PartsOf<typeof forgingStViewSkin>> implements ForgingSubPage {
  readonly labels = ["store001", "store002"] as const;
  private readonly guard = new TapGuard();
  private position = 1;

  constructor() {
    super("ForgingStView", forgingStViewSkin);
  }

  get dots(): [boolean, boolean] {
    return [RedPointUtils.checkStRedPoint(this.position), this.canRaiseAny];
  }

  get power(): number {
    return App.forg.forg.cap;
  }

  /**
   * Of equal parts the first wins: with grades 5, 4, 4 and none lower after them, this is 2.
   */
  get defaultPart(): number {
    return weakestPosition(App.forg.forg.grades);
  }

  updateView(position: number): void {
    const { gradeTxt, attrs, cost } = this.parts;
    const grade = App.forg.getStGrade(position);
    // Undefined at the top grade, and this alone switches the heading, drops the second side of
    // the comparison and empties the cost line. At grade 7 of 10, the view compares 7 with 8 and
    // shows the price of 8.
    const price = strengthTrack.nextCost(position, grade);
    this.position = position;
    gradeTxt.richText = Language.getString(price ? "store_next_grade" : "store_top_grade", grade, grade + 1);
    attrs.compare(strengthTrack.attrsAt(position, grade), price && strengthTrack.attrsAt(position, grade + 1));
    cost.cost = price;
  }

  __oneHandler(): void {
    if (!this.guard.accept() || !this.checkCost()) return;
    // Set before sending, so that the mark is in place when the new grades arrive and the cells
    // refresh.
    App.forg.isOneKey = this.position;
    ForgingMsgProxy.__sendst(this.position);
  }

  __oneKeyHandler(): void {
    // One affordable part is enough, even if the selected one is not. `checkCost` runs only when
    // no part has a dot, so its messages do not appear while others can still be raised.
    if (!this.guard.accept() || !(this.canRaiseAny || this.checkCost())) return;
    App.forg.isOneKey = ALL_PARTS;
    SuccessTips.playEffect(SuccessTips.qianghua);
    ForgingMsgProxy.__sendstoneKey();
  }

  private get canRaiseAny(): boolean {
    return POSITIONS.some((position) => RedPointUtils.checkStRedPoint(position));
  }

  /** Tells the player what stands in the way. */
  private checkCost(): boolean {
    if (!strengthTrack.nextCost(this.position, App.forg.getStGrade(this.position))) showTip("store130");
    return this.parts.cost.check();
  }
}
