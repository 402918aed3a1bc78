import type { DisplayObject } from "../display/DisplayObject";
import type { Stage } from "../display/Stage";
import { TICKS_PER_SECOND, ticker } from "../time/ticker";
import { dispatchTouch, pathToRoot } from "./dispatchTouch";

interface Press {
  readonly target: DisplayObject;
  stageX: number;
  stageY: number;
  /** A cancelled press still moves and ends, but is no tap. */
  cancelled: boolean;
}

interface Spot {
  readonly stageX: number;
  readonly stageY: number;
}

interface Release extends Spot {
  readonly at: number;
}

/** For so many ticks touches come too late for a view that has gone: all of them, or those near a spot. */
interface Lateness {
  ticks: number;
  readonly near?: Spot;
}

/** A player takes so long to see that something has gone. */
const REACTION_TICKS = 0.3 * TICKS_PER_SECOND;
/** A finger that was on the way to a view's close button takes longer to hold back. */
const ON_THE_WAY_TICKS = 1.5 * TICKS_PER_SECOND;
/** A view may take so long to fade after the touch that closes it. */
const FADE_MS = 1000;
/** A hasty second tap strays so far from the first. */
const REPEAT_RADIUS = 40;

/**
 * Turns presses, moves and releases at stage coordinates into touch events. Begin, move and end go to whatever is under
 * the pointer. Then the pressed object gets `tap` if the release was on it, and `releaseOutside` if not, whatever
 * listeners did to the earlier events.
 */
export class TouchInput {
  readonly #stage: Stage;
  readonly #presses = new Map<number, Press>();
  #hovered: readonly DisplayObject[] = [];
  #lastRelease: Release = { stageX: 0, stageY: 0, at: Number.NEGATIVE_INFINITY };
  #lateness: readonly Lateness[] = [];
  #usedAt = Number.NEGATIVE_INFINITY;

  constructor(stage: Stage) {
    this.#stage = stage;
  }

  /** Milliseconds since the player last touched, scrolled or typed anything, or 0 while a touch lasts. */
  get restTime(): number {
    return this.#presses.size > 0 ? 0 : ticker.now - Math.max(this.#lastRelease.at, this.#usedAt);
  }

  /** Call this when the player uses a native field, whose touches and keys never come here. */
  noteUse(): void {
    this.#usedAt = ticker.now;
  }

  /**
   * Call this when a view goes: whoever taps it a moment too late, or twice, does not mean what lay beneath. If it goes by
   * itself, that holds for longer where its close button was.
   */
  viewGone(closeButton?: Spot): void {
    const isAsked = this.restTime < FADE_MS;
    const lateness: Lateness[] = [{ ticks: REACTION_TICKS, near: isAsked ? this.#lastRelease : undefined }];
    if (closeButton && !isAsked) lateness.push({ ticks: ON_THE_WAY_TICKS, near: closeButton });
    this.#lateness = [...this.#lateness, ...lateness];
    ticker.add(this.#awaitReaction, this);
  }

  /** Whether a finger that comes down here was meant for a view that has gone. */
  isLate(stageX: number, stageY: number): boolean {
    return this.#lateness.some(
      ({ near }) => !near || Math.hypot(stageX - near.stageX, stageY - near.stageY) < REPEAT_RADIUS,
    );
  }

  begin(stageX: number, stageY: number, touchId = 0): void {
    this.abort(touchId);
    const target = this.#stage.touchTargetAt(stageX, stageY);
    this.#presses.set(touchId, { target, stageX, stageY, cancelled: false });
    dispatchTouch("touchBegin", target, { stageX, stageY, touchId });
  }

  move(stageX: number, stageY: number, touchId = 0): void {
    const press = this.#presses.get(touchId);
    if (!press || (press.stageX === stageX && press.stageY === stageY)) return;
    press.stageX = stageX;
    press.stageY = stageY;
    dispatchTouch("touchMove", this.#stage.touchTargetAt(stageX, stageY), { stageX, stageY, touchId });
  }

  end(stageX: number, stageY: number, touchId = 0): void {
    const press = this.#presses.get(touchId);
    if (!press) return;
    const details = { stageX, stageY, touchId };
    const target = this.#stage.touchTargetAt(stageX, stageY);
    dispatchTouch("touchEnd", target, details);
    this.#release(touchId, stageX, stageY);
    if (press.cancelled) return;
    dispatchTouch(target === press.target ? "tap" : "releaseOutside", press.target, details);
  }

  /** A press and release on one spot. */
  tap(stageX: number, stageY: number, touchId = 0): void {
    this.begin(stageX, stageY, touchId);
    this.end(stageX, stageY, touchId);
  }

  /**
   * Takes a press away from its target, as a scroller does when it starts to drag: the target gets `touchCancel` and no
   * tap. Moves and the end still arrive.
   */
  cancel(touchId = 0): void {
    const press = this.#presses.get(touchId);
    if (!press || press.cancelled) return;
    press.cancelled = true;
    dispatchTouch("touchCancel", press.target, { stageX: press.stageX, stageY: press.stageY, touchId });
  }

  /** The system took the pointer away: the press is cancelled, and ends on the stage so that drags let go. */
  abort(touchId = 0): void {
    const press = this.#presses.get(touchId);
    if (!press) return;
    this.cancel(touchId);
    this.#release(touchId, press.stageX, press.stageY);
    dispatchTouch("touchEnd", this.#stage, { stageX: press.stageX, stageY: press.stageY, touchId });
  }

  isDown(touchId = 0): boolean {
    return this.#presses.has(touchId);
  }

  /** The mouse is here. Each object that it entered or left hears so itself; these events do not bubble. */
  hover(stageX: number, stageY: number): void {
    const before = this.#hovered;
    const now = pathToRoot(this.#stage.touchTargetAt(stageX, stageY));
    this.#hovered = now;
    for (const object of before) {
      if (!now.includes(object)) dispatchTouch("hoverOut", object, { stageX, stageY }, [object]);
    }
    for (const object of now.toReversed()) {
      if (!before.includes(object)) dispatchTouch("hoverIn", object, { stageX, stageY }, [object]);
    }
  }

  /** Whether the mouse is over something to tap. What fills the screen may answer too, but is nothing to point at. */
  get isOverControl(): boolean {
    const { stageWidth, stageHeight } = this.#stage;
    const isPart = ({ width, height }: DisplayObject) => width < stageWidth || height < stageHeight;
    return this.#hovered.some((object) => object !== this.#stage && object.answersTap && isPart(object));
  }

  wheel(stageX: number, stageY: number, wheelY: number, wheelX = 0): void {
    this.noteUse();
    dispatchTouch("wheel", this.#stage.touchTargetAt(stageX, stageY), { stageX, stageY, wheelX, wheelY });
  }

  /** By ticks, as the player sees nothing change while a slow frame keeps the clock jumping. */
  #awaitReaction(): void {
    for (const late of this.#lateness) late.ticks--;
    this.#lateness = this.#lateness.filter(({ ticks }) => ticks > 0);
    if (this.#lateness.length === 0) ticker.remove(this.#awaitReaction, this);
  }

  #release(touchId: number, stageX: number, stageY: number): void {
    this.#presses.delete(touchId);
    this.#lastRelease = { stageX, stageY, at: ticker.now };
  }
}
