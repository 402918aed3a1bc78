import { Bitmap, Container, type DisplayObject, Ease, type Easing, Image, Tween } from "@/engine";
import { themeArt } from "../theme/themeArt";

const SLIDE = { distance: 60, ms: 320 };
const ROW = { distance: 24, ms: 220, stepMs: 60, maxSteps: 10 };
const POP = { fromZoom: 0.3, ms: 280, stepMs: 50 };
const ECHO = { zoom: 1.6, alpha: 0.55, ms: 800, stepMs: 350, restMs: 1400 };
const HOP = { height: 16, riseMs: 140, fallMs: 180 };
const BUTTON_REST_MS = 1600;
const BREATH_MS = 900;
const CHOICE_MS = 60;
const ARROW = { far: 10, alpha: 0.3, ms: 600, restMs: 200 };

type Callback = (() => void) | null;

/** The targets whose entrance has yet to bring them fully into sight. */
const entering = new WeakSet<DisplayObject>();
const logoLights = new WeakMap<DisplayObject, Image>();

/** A flourish replaces the one before it, and begins from the resting pose. */
function restart(target: DisplayObject, loop = false): Tween<DisplayObject> {
  Tween.removeTweens(target);
  logoLights.get(target)?.dispose();
  if (entering.delete(target)) target.alpha = 1;
  target.set({ shiftY: 0, zoom: 1 });
  return Tween.get(target, { loop });
}

/** Fades the target in while it moves from a pose to the resting one. */
function enter(
  target: DisplayObject,
  from: { shiftY?: number; zoom?: number },
  ms: number,
  delay: number,
  ease: Easing,
): Tween<DisplayObject> {
  const tween = restart(target);
  entering.add(target.set({ ...from, alpha: 0 }));
  return tween
    .wait(delay)
    .to({ shiftY: 0, zoom: 1, alpha: 1 }, ms, ease)
    .call(() => entering.delete(target));
}

function slideIn(target: DisplayObject, from: number, ms: number, delay = 0): Tween<DisplayObject> {
  return enter(target, { shiftY: from }, ms, delay, Ease.cubicOut);
}

function popIn(target: DisplayObject, delay = 0): Tween<DisplayObject> {
  return enter(target, { zoom: POP.fromZoom }, POP.ms, delay, Ease.backOut);
}

function heartbeat(tween: Tween<DisplayObject>): Tween<DisplayObject> {
  return tween
    .to({ zoom: 1.1 }, 140, Ease.quadOut)
    .to({ zoom: 0.97 }, 140, Ease.quadInOut)
    .to({ zoom: 1.05 }, 120, Ease.quadInOut)
    .to({ zoom: 1 }, 160, Ease.quadOut);
}

/** Lays a ghost of the target over it, ready to spread: its own picture, or a glow where it has none. */
function haunt(target: DisplayObject, ghost: Image, offsetX = 0, offsetY = 0): void {
  const { x, y, width, height } = target.getBoundsInParent();
  ghost.source = target instanceof Bitmap ? target.texture : themeArt("glow");
  ghost.set({ x: x + offsetX, y: y + offsetY, width, height, visible: target.visible });
  ghost.set({ includeInLayout: false, blendMode: "add", alpha: ECHO.alpha, zoom: 1 });
  target.parent?.addChild(ghost);
}

function spread(tween: Tween<Image>): Tween<Image> {
  return tween.to({ zoom: ECHO.zoom, alpha: 0 }, ECHO.ms, Ease.quadOut);
}

/**
 * The entrances and attention-getters that screens share. They move only the picture, so they suit anything in a layout,
 * and they end with their target or with `Tween.removeTweens(target)`.
 */
export const TweenPlugin = {
  showTopToBtmTween(target: DisplayObject, callback?: Callback, receiver?: unknown, distance = SLIDE.distance): void {
    slideIn(target, -distance, SLIDE.ms).call(() => callback?.call(receiver));
  },

  showBtmToTopTween(target: DisplayObject, callback?: Callback, receiver?: unknown, distance = SLIDE.distance): void {
    slideIn(target, distance, SLIDE.ms).call(() => callback?.call(receiver));
  },

  /** A row rises into place, later by each step. */
  showListItemTween(target: DisplayObject, step = 0): void {
    slideIn(target, ROW.distance, ROW.ms, Math.min(step, ROW.maxSteps) * ROW.stepMs);
  },

  showRewardTween(target: DisplayObject, index = 0, stepMs = POP.stepMs): void {
    popIn(target, index * stepMs);
  },

  /** A speech bubble pops up and then floats. */
  bubblePopTween(target: DisplayObject, delay = 0): void {
    popIn(target, delay).call(() => TweenPlugin.showFloatTween(target));
  },

  /** What hangs in the air or swims goes gently up and down. */
  showFloatTween(target: DisplayObject, ms = BREATH_MS): void {
    restart(target, true).to({ shiftY: -5 }, ms, Ease.sineInOut).to({ shiftY: 0 }, ms, Ease.sineInOut);
  },

  /** The chosen one of a row stands a little out of line. */
  showChosenTween(target: DisplayObject, isChosen: boolean, shiftY: number, ms = CHOICE_MS): void {
    Tween.removeTweens(target);
    Tween.get(target).to({ shiftY: isChosen ? shiftY : 0 }, ms);
  },

  /** What has been touched hops once. */
  showHopTween(target: DisplayObject): void {
    restart(target).to({ shiftY: -HOP.height }, HOP.riseMs, Ease.quadOut).to({ shiftY: 0 }, HOP.fallMs, Ease.quadIn);
  },

  /** The background opens, and the members of a ring follow one after another. */
  showCircleRippleTween(ring: DisplayObject, background?: DisplayObject): void {
    const members = ring instanceof Container ? ring.children.filter((child) => child !== background) : [ring];
    if (background) popIn(background);
    for (const [index, member] of members.entries()) popIn(member, (index + 1) * POP.stepMs);
  },

  /** A button beats every two seconds. The callback follows the first beat. */
  showBtnTween(target: DisplayObject, callback?: Callback, receiver?: unknown): void {
    heartbeat(restart(target)).call(() => {
      heartbeat(restart(target, true).wait(BUTTON_REST_MS));
      callback?.call(receiver);
    });
  },

  /** An arrow points to the right, or to the left with -1, again and again. */
  showArrowTween(arrow: DisplayObject, way: 1 | -1): void {
    Tween.get(arrow, { loop: true })
      .to({ shiftX: way * ARROW.far, alpha: ARROW.alpha }, ARROW.ms)
      .set({ shiftX: 0, alpha: 1 })
      .wait(ARROW.restMs);
  },

  showBreatheTween(target: DisplayObject): void {
    restart(target, true).to({ zoom: 1.06 }, BREATH_MS, Ease.sineInOut).to({ zoom: 1 }, BREATH_MS, Ease.sineInOut);
  },

  /** A logo pops in and keeps giving off light. Answers the light, which ends with the logo or its next flourish. */
  showLogoTween(target: DisplayObject): Image {
    const ghost = new Image();
    target.own(() => ghost.dispose());
    popIn(target);
    logoLights.set(target, ghost);
    const round = Tween.get(ghost, { loop: true }).wait(POP.ms);
    spread(round.call(() => haunt(target, ghost))).wait(ECHO.restMs);
    return ghost;
  },

  /** A picture appears and sends out waves of `count` copies of itself, from an offset. */
  showLogoTweenWithDiffusion(target: DisplayObject, offsetX = 0, offsetY = 0, count = 1): void {
    const sendCopy = () => {
      if (!target.visibleOnStage) return;
      const ghost = new Image();
      haunt(target, ghost, offsetX, offsetY);
      spread(Tween.get(ghost)).call(ghost.dispose, ghost);
    };
    target.visible = true;
    popIn(target).call(() => {
      const wave = restart(target, true);
      for (let copy = 0; copy < count; copy++) wave.call(sendCopy).wait(ECHO.stepMs);
      wave.wait(ECHO.restMs);
    });
  },
};
