import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { type DisplayObject, Group, rect, Tween } from "@/engine";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** An item of a carousel has come to rest. */
    SUN_EFFECT_ROTATE_OVER: [item: BaseSunRotateItem];
  }
}

export interface CarouselContent extends DisplayObject {
  /** Told of every change of size, to dim or to show details. */
  updateview(scale: number): void;
  /** Whether a drag that begins on it may turn the carousel. */
  checkCanMove(toTheRight: boolean): boolean;
}

/** Smaller items are behind the others, and hidden. */
const LEAST_SHOWN_SCALE = 0.78;
const BUTTON_AREA = { x: 100, y: 370, width: 121, height: 50 };

/** One place on a `BaseSunRotate`. */
export class BaseSunRotateItem extends Group {
  override touchThrough = false;
  /** Its angle on the ellipse. */
  radian = 0;
  /** Lies over the button that the content draws; a tap on it calls back. */
  readonly btnRect = rect({ ...BUTTON_AREA, name: "btnRect", fillAlpha: 0, includeInLayout: false });

  private frameCall: ((item: BaseSunRotateItem, radian: number) => void) | undefined;

  constructor(
    readonly view: CarouselContent,
    callBack?: () => void,
  ) {
    super();
    this.touchEnabled = true;
    this.addChild(view);
    this.addChild(this.btnRect);
    if (callBack) this.btnRect.on("tap", () => callBack());
  }

  /** Turns by `amount`, handing every angle on the way to `frameCall`. */
  tweenPath(amount: number, duration: number, frameCall: (item: BaseSunRotateItem, radian: number) => void): void {
    this.frameCall = frameCall;
    Tween.removeTweens(this);
    Tween.get<BaseSunRotateItem>(this)
      .to({ path: this.radian + amount }, duration)
      .call(() => DispatcherManager.dispatch(GEvent.SUN_EFFECT_ROTATE_OVER, this));
  }

  get path(): number {
    return this.radian;
  }

  set path(radian: number) {
    this.frameCall?.(this, radian);
  }

  updateChildView(): void {
    this.view.updateview(this.scaleX);
    this.visible = this.scaleX >= LEAST_SHOWN_SCALE;
  }
}
