import { BaseUI } from "@/core/ui/views/BaseUI";
import { Ease, type ImageSource, type PartsOf, type Scroller, Tween } from "@/engine";
import { clamp } from "@/engine/math";
import { RED_DOT } from "../theme";
import { frameEffectTogViewSkin } from "./FrameEffectTogView.skin";

/** The red-dot check of one tab. */
export interface TabRedPoint {
  func(...params: unknown[]): boolean;
  thisObj?: unknown;
  params?: unknown[];
}

const GLIDE_MS = 180;
/** A tab that lacks no more than this many pixels counts as in sight. */
const EDGE_SLACK = 2;

/** The arrows at the ends of a scrolling row of tabs. Each carries the red dots of the tabs that lie beyond it. */
export class FrameEffectTogView extends BaseUI<PartsOf<typeof frameEffectTogViewSkin>> {
  /** From one tab to the next. */
  togW = 100;

  protected redFuncVec: readonly TabRedPoint[] = [];
  private btnScroller: Scroller | undefined;

  constructor(id = "FrameEffectTogView") {
    super(id, frameEffectTogViewSkin);
  }

  get leftRed(): ImageSource {
    return this.parts.leftBtn.icon;
  }

  get rightRed(): ImageSource {
    return this.parts.rightBtn.icon;
  }

  regisetScroller(scroller: Scroller): void {
    this.btnScroller = scroller;
    this.addEnginEvent(scroller, "scroll", this.updateArrows);
    this.addEnginEvent(scroller.viewport, "contentResize", this.updateArrows);
  }

  /** One record for each tab, in their order. Call `updateRedPoint` when an answer may have changed. */
  regisetRedPoint(records: readonly TabRedPoint[]): void {
    this.redFuncVec = records;
    this.updateRedPoint();
  }

  updateRedPoint(): void {
    const { leftBtn, rightBtn } = this.parts;
    const [before, after] = this.hiddenTabs();
    leftBtn.icon = leftBtn.visible && before.some(isRed) ? RED_DOT : undefined;
    rightBtn.icon = rightBtn.visible && after.some(isRed) ? RED_DOT : undefined;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.leftBtn, () => this.turn(-1));
    this.onTap(this.parts.rightBtn, () => this.turn(1));
  }

  protected hiddenTabs(): [before: TabRedPoint[], after: TabRedPoint[]] {
    if (!this.btnScroller) return [[], []];
    const { scrollH, width } = this.btnScroller;
    const first = Math.floor(Math.max(0, scrollH) / this.togW);
    const firstBeyond = Math.floor((scrollH + width - this.rightSlack) / this.togW);
    return [this.redFuncVec.slice(0, first), this.redFuncVec.slice(firstBeyond)];
  }

  /** Taken off the row's right edge when looking for the first tab beyond it. */
  protected get rightSlack(): number {
    return -EDGE_SLACK;
  }

  private updateArrows(): void {
    if (!this.btnScroller) return;
    const { scrollH, maxScrollH } = this.btnScroller;
    this.parts.leftBtn.visible = maxScrollH > 0 && scrollH > EDGE_SLACK;
    this.parts.rightBtn.visible = maxScrollH > 0 && scrollH < maxScrollH - EDGE_SLACK;
    this.updateRedPoint();
  }

  /** Moves on by as many whole tabs as are in sight, less one. */
  private turn(direction: 1 | -1): void {
    const scroller = this.btnScroller;
    if (!scroller) return;
    const tabs = Math.max(1, Math.floor(scroller.width / this.togW) - 1);
    const goal = (Math.round(scroller.scrollH / this.togW) + direction * tabs) * this.togW;
    Tween.removeTweens(scroller);
    Tween.get(scroller).to({ scrollH: clamp(goal, 0, scroller.maxScrollH) }, GLIDE_MS, Ease.quadOut);
  }
}

function isRed({ func, thisObj, params = [] }: TabRedPoint): boolean {
  return func.apply(thisObj, params);
}

const FEWEST_TABS = 5;

/**
 * The same for long rows only, where a tab at the very edge counts as hidden.
 * @public
 */
export class FrameEffectTogView2 extends FrameEffectTogView {
  constructor() {
    super("FrameEffectTogView2");
  }

  protected override hiddenTabs(): [before: TabRedPoint[], after: TabRedPoint[]] {
    return this.redFuncVec.length < FEWEST_TABS ? [[], []] : super.hiddenTabs();
  }

  protected override get rightSlack(): number {
    return EDGE_SLACK;
  }
}
