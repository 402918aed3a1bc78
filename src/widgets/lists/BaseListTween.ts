import { App } from "@/core/App";
import { vyr } from "@/core/log/vyr";
import { DisplayObject, Ease, Tween } from "@/engine";

/** A row whose skin names the group that moves `mainGroup` or `contentGroup`. */
export interface TweenedRow {
  readonly parts: object;
}

const SLIDE = { staggerMs: 45, ms: 150, overshoot: 2, settleMs: 50 };
const RISE = { staggerMs: 100, ms: 200 };
const LEAVE_MS = 200;
const RETURN_MS = 150;
/** Where the rows of `enterTween2` rest. */
const INDENT = 9;

/** Slides the first rows of a list in from the left, one after another, and a claimed row out. */
export class BaseListTween {
  /** Whether the entrance is still to come. */
  isFirst = true;

  protected itemIndex = 0;
  protected mainGroup: DisplayObject | undefined;

  /** @param maxIndex Rows beyond it show at once. */
  constructor(private readonly maxIndex = 7) {}

  registerTarget({ parts }: TweenedRow, index: number): void {
    this.itemIndex = index;
    if (index > this.maxIndex) this.isFirst = false;
    this.mainGroup = movingGroup(parts);
    if (!this.mainGroup) vyr.warn("需要声明对象的群组为mainGroup或contentGroup");
  }

  enterTween(): void {
    const group = this.animatedGroup;
    if (!group || !this.isFirst) return;
    this.isFirst = false;
    this.enter(group);
  }

  /** Calls back while the row is out of sight, or at once when nothing moves; the row then rises back into place. */
  leaveTween(callback?: () => void, receiver?: unknown): void {
    const group = this.animatedGroup;
    if (!group) {
      callback?.call(receiver);
      return;
    }
    Tween.removeTweens(group);
    Tween.get(group)
      .to({ shiftX: -group.width }, LEAVE_MS)
      .call(() => callback?.call(receiver))
      .set({ shiftX: 0, shiftY: group.height, alpha: 0 })
      .to({ shiftY: 0, alpha: 1 }, RETURN_MS);
  }

  dispose(): void {
    if (this.mainGroup) Tween.removeTweens(this.mainGroup);
    this.mainGroup = undefined;
  }

  protected get animatedGroup(): DisplayObject | undefined {
    return App.gamesetting.tweenPlay ? this.mainGroup : undefined;
  }

  protected enter(group: DisplayObject): void {
    this.slide(group, -group.width / 2, 0);
  }

  protected slide(group: DisplayObject, fromX: number, restX: number): void {
    Tween.get(group.set({ shiftX: fromX, alpha: 0 }))
      .wait(SLIDE.staggerMs * (this.itemIndex + 1))
      .to({ shiftX: restX + SLIDE.overshoot, alpha: 1 }, SLIDE.ms)
      .to({ shiftX: restX }, SLIDE.settleMs);
  }
}

/** The rows rise in from below. */
export class BaseListTween2 extends BaseListTween {
  constructor(maxIndex = 5) {
    super(maxIndex);
  }

  protected override enter(group: DisplayObject): void {
    Tween.get(group.set({ shiftY: group.height / 2, alpha: 0 }))
      .wait(RISE.staggerMs * (this.itemIndex + 1))
      .to({ shiftY: 0, alpha: 1 }, RISE.ms, Ease.quadOut);
  }
}

/** The rows slide in from the right. */
export class BaseListTween3 extends BaseListTween {
  /** Plays every time it is asked, for an indented row. */
  enterTween2(): void {
    const group = this.animatedGroup;
    if (group) this.slide(group, group.width / 2, INDENT);
  }

  protected override enter(group: DisplayObject): void {
    this.slide(group, group.width / 2, 0);
  }
}

function movingGroup(parts: object): DisplayObject | undefined {
  if ("mainGroup" in parts && parts.mainGroup instanceof DisplayObject) return parts.mainGroup;
  return "contentGroup" in parts && parts.contentGroup instanceof DisplayObject ? parts.contentGroup : undefined;
}
