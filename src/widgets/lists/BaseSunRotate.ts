/*
 * Turns a ring of items under the finger; an item's `radian` decides where it stands, how large it
 * is and what it covers. A touch feeds `follow`, which turns the ring, and `release` then either
 * brings an item to the front or starts a fling that a frame handler slows to nothing. Both ways
 * end in `bringToFront`, whose tweens report back through a global event. The last item's report
 * lifts `snapping` and emits `change`; until then new touches are refused.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PointerTouch, TouchFollower } from "@/engine";
import type { BaseSunRotateItem } from "./BaseSunRotateItem";
import { FRONT, FULL_TURN, modifyAngle, nearness, turnToFront } from "./carouselMath";

/** How far the ellipse reaches beyond the carousel's sides. */
const OVERHANG = 60;
/** A drag of at most this many pixels is a tap. */
const TAP_SLOP = 10;
/** Speeds are in pixels per millisecond. */
const FLING = { share: 0.8, fastest: 3, lossPerMs: 0.004 };
const SNAP_MS = 100;

interface RotateConf {
  minScale: number;
  maxScale: number;
  /** How far a drag turns the carousel: with few items, further. */
  radiansPerPixel: number;
}
const DEFAULT_CONF: RotateConf = { minScale: 0.5, maxScale: 1, radiansPerPixel: 0.004 };

/**
 * `lastX` is the last place that turned the ring, not the last place of the finger: a move that
 * the content refuses leaves it alone.
 */
interface Drag {
  item: BaseSunRotateItem | undefined;
  beginX: number;
  beginTime: number;
  lastX: number;
}

/**
 * A carousel that is dragged and flung, and comes to rest with one item in front; it then emits `change`.
 * Give it its size before its items.
 */
export class BaseSunRotate extends BaseUI {
  override touchThrough = false;
  readonly itemVec: BaseSunRotateItem[] = [];

  private readonly finger = new TouchFollower(this, { move: (touch) => this.follow(touch), end: () => this.release() });
  private drag: Drag | undefined;
  private snapping = false;
  private _curSpeedX = 0;
  private _frameTime = 0;

  constructor(readonly rotateConf = DEFAULT_CONF) {
    super("BaseSunRotate");
  }

  /** The largest item. */
  get mainItem(): BaseSunRotateItem | undefined {
    // Sorts a copy, as the order of `itemVec` gives the spacing and decides whose arrival ends a
    // snap.
    return [...this.itemVec].sort((a, b) => b.scaleX - a.scaleX)[0];
  }

  /** Spreads all items evenly, the first in front. */
  addItem(items: readonly BaseSunRotateItem[]): void {
    for (const item of items) {
      item.set({ anchorOffsetX: item.width / 2, includeInLayout: false });
      this.itemVec.push(this.addChild(item));
    }
    // Items added earlier are spread anew as well. Four items get 1.5π, 0 (2π wrapped), 0.5π and
    // π: front, right, back and left.
    for (const [index, item] of this.itemVec.entries()) {
      this.setItemPosAndSize2(item, FRONT + (FULL_TURN * index) / this.itemVec.length);
    }
  }

  setItemPosAndSize(item: BaseSunRotateItem): void {
    const { minScale, maxScale } = this.rotateConf;
    const originX = this.width / 2;
    item.x = Math.floor(originX + (originX + OVERHANG) * Math.cos(item.radian));
    item.scaleX = item.scaleY = minScale + (maxScale - minScale) * nearness(item.radian);
    item.updateChildView();
  }

  setItemPosAndSize2(item: BaseSunRotateItem, radian: number): void {
    item.radian = modifyAngle(radian);
    this.setItemPosAndSize(item);
    this.setZIndex();
  }

  /** Nearer items cover those behind them. */
  setZIndex(): void {
    const backToFront = [...this.itemVec].sort((a, b) => nearness(a.radian) - nearness(b.radian));
    for (const [depth, item] of backToFront.entries()) this.setChildIndex(item, depth);
  }

  maxScaleItemToCenter(): void {
    this.bringToFront(this.mainItem);
  }

  protected override initEvent(): void {
    this.addEnginEvent(this, "touchBegin", this.__touchBeginHandler);
    this.addEnginEvent(this, "removedFromStage", this.holdStill);
    this.addGevent(GEvent.SUN_EFFECT_ROTATE_OVER, this.__rotateOverHandler);
  }

  private __touchBeginHandler(touch: PointerTouch): void {
    if (this.snapping || this.finger.active) return;
    // Catches a ring that still turns from a fling, so that the finger alone moves it from here.
    this.holdStill();
    const item = this.itemVec.find((candidate) => candidate.contains(touch.target));
    this.drag = { item, beginX: touch.stageX, beginTime: GApp.timer, lastX: touch.stageX };
    this.finger.follow(touch);
  }

  private follow({ stageX, touchId }: PointerTouch): void {
    const { drag } = this;
    if (!drag || drag.item?.view.checkCanMove(stageX > drag.lastX) === false) return;
    this.turn(stageX - drag.lastX);
    drag.lastX = stageX;
    // What began on an item's button is no longer a tap on it.
    if (Math.abs(stageX - drag.beginX) > TAP_SLOP) this.stage?.touches.cancel(touchId);
  }

  private release(): void {
    const { drag } = this;
    this.drag = undefined;
    if (!drag || this.disposed) return;
    const distance = drag.lastX - drag.beginX;
    const time = GApp.timer - drag.beginTime;
    // A tap brings the touched item to the front, or the largest if none was touched. The check of
    // `time` keeps a drag within one tick from dividing by zero.
    if (Math.abs(distance) <= TAP_SLOP) this.bringToFront(drag.item ?? this.mainItem);
    else if (time <= 0) this.maxScaleItemToCenter();
    else this.startSlowDown((distance / time) * FLING.share);
  }

  private turn(pixels: number): void {
    for (const item of this.itemVec)
      this.setItemPosAndSize2(item, item.radian + pixels * this.rotateConf.radiansPerPixel);
  }

  private startSlowDown(speed: number): void {
    // A drag of 200 pixels in 100 ms arrives here as 1.6; losing 0.004 each millisecond, it lasts
    // about 400 ms. The cap of 3 ends the longest fling after about 750 ms.
    this._curSpeedX = Math.sign(speed) * Math.min(Math.abs(speed), FLING.fastest);
    this._frameTime = GApp.timer;
    App.enterFrame.registeEnterFrame(this.__renderUpdate, this);
  }

  private __renderUpdate(): void {
    const elapsed = GApp.timer - this._frameTime;
    this._frameTime = GApp.timer;
    this.turn(this._curSpeedX * elapsed);
    // The loss stops at zero, so the ring cannot turn back and the test below can end the fling.
    this._curSpeedX = Math.sign(this._curSpeedX) * Math.max(0, Math.abs(this._curSpeedX) - FLING.lossPerMs * elapsed);
    if (this._curSpeedX !== 0) return;
    this.holdStill();
    this.maxScaleItemToCenter();
  }

  private holdStill(): void {
    App.enterFrame.unRegisteEnterFrame(this.__renderUpdate, this);
  }

  private bringToFront(front: BaseSunRotateItem | undefined): void {
    // Leaves before `snapping` is set: without items no tween would come to clear it.
    if (!front) return;
    this.snapping = true;
    // Reckoned once before any item moves, so that all turn by the same amount and keep their
    // spacing.
    const amount = turnToFront(front.radian);
    for (const item of this.itemVec) {
      item.tweenPath(amount, SNAP_MS, (moved, radian) => this.setItemPosAndSize2(moved, radian));
    }
  }

  private __rotateOverHandler(item: BaseSunRotateItem): void {
    // The event is global, so items of other carousels arrive here too. All tweens last equally
    // long, and waiting for the last item gives one `change` for each snap.
    if (item !== this.itemVec.at(-1)) return;
    this.snapping = false;
    this.emit("change");
  }
}
