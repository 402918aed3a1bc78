import { Registry } from "@/core/features/Registry";
import { Slot } from "@/core/features/Slot";
import { singleton } from "@/core/utils/singleton";
import type { SpecialBaseTip } from "./SpecialBaseTip";
import { type SpecialTipInfo, SpecialTipType } from "./SpecialTipType";

/** How to make the view of each type of tip. */
export const sideTipViews = new Registry<SpecialTipType, () => SpecialBaseTip>("side tips");

export const manyBossCountSlot = new Slot<() => number>("field-boss challenges left");

const isWanted = (tip: SpecialBaseTip): boolean => tip.checkShow() && tip.specialInfo?.isCurrent?.() !== false;

/** The queue of side tips, which shows one at a time. Features decide when to ask for one. */
export class SpecialTipsBar {
  currTips: SpecialBaseTip | undefined;
  /** Suspends the offers that follow a change of goods, without stopping the queue. */
  pauseCheck = false;
  private readonly queue: SpecialTipInfo[] = [];
  private stopped = false;
  private hidden = false;

  static get instance(): SpecialTipsBar {
    return singleton(SpecialTipsBar);
  }

  /** While it is set, as during a draw, tips only queue. */
  get isStop(): boolean {
    return this.stopped;
  }

  set isStop(stopped: boolean) {
    this.stopped = stopped;
    this.showNext();
  }

  /** Hides the shown tip, and any that follows it. */
  setHidden(hidden: boolean): void {
    this.hidden = hidden;
    this.currTips?.set({ visible: !hidden });
  }

  /** A tip of the shown type takes over the shown view; with `alsoQueue` it also comes again later. */
  showTips(info: SpecialTipInfo | undefined, replaceSameType = true, alsoQueue = false): void {
    if (!info) return;
    const shown = this.currTips;
    if (shown?.tipType === SpecialTipType.TYPE_BOSS_REVIVE && (manyBossCountSlot.get()?.() ?? 0) <= 0) return;

    if (shown?.tipType === info.tipType) {
      shown.specialInfo = info;
      if (!isWanted(shown)) shown.dispose();
      if (!alsoQueue) return;
    } else if (replaceSameType) {
      const waiting = this.getIndexByType(info.tipType);
      if (waiting >= 0) this.queue.splice(waiting, 1);
    }
    this.queue.push(info);
    this.showNext();
  }

  showNext(): void {
    if (!this.stopped) this.continue();
  }

  /** Shows the first queued tip that has a view and is still wanted, even while the bar is stopped. */
  continue(): void {
    while (!this.currTips && this.queue.length > 0) {
      const info = this.queue.shift();
      const tip = info && this.getTipByType(info.tipType)?.set({ specialInfo: info });
      if (tip && isWanted(tip)) this.present(tip);
      else tip?.dispose();
    }
  }

  /** Redraws the shown tip, or closes it once it is no longer wanted. */
  recheck(): void {
    if (this.currTips && isWanted(this.currTips)) this.currTips.updateView();
    else this.currTips?.dispose();
  }

  /** Whether a tip of the type is shown or waiting. */
  existType(type: SpecialTipType): boolean {
    return this.currTips?.tipType === type || this.getIndexByType(type) >= 0;
  }

  getTipByType(type: SpecialTipType): SpecialBaseTip | undefined {
    return sideTipViews.get(type)?.();
  }

  private getIndexByType(type: SpecialTipType): number {
    return this.queue.findIndex(({ tipType }) => tipType === type);
  }

  private present(tip: SpecialBaseTip): void {
    this.currTips = tip;
    tip.on("DISPOSE", this.__tipDisposeHandler, this);
    tip.set({ visible: !this.hidden }).show();
  }

  private __tipDisposeHandler(): void {
    this.currTips = undefined;
    this.showNext();
  }
}
