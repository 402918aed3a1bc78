/*
 * Listens on the stage for presses and moves and adds a random burst to the top layer at the
 * touch. `setup` must come first, as `touchEnabled` works on the stage it stores.
 */
import { App } from "@/core/App";
import { Layer } from "@/core/ui/layers/Layer";
import { type PointerTouch, random, type Stage } from "@/engine";
import { TOUCH_EFFECTS } from "./touchEffects";

const FRAME_MS = 60;
const MOVES_PER_EFFECT = 3;
const CAPTURE = { capture: true };

let touchedStage: Stage | undefined;
let count = 0;

/** Sparks under the player's finger, except at the lowest display quality. */
export const TouchDownUtils = {
  setup(stage: Stage, enabled = true): void {
    touchedStage = stage;
    TouchDownUtils.touchEnabled(enabled);
  },

  touchEnabled(on: boolean): void {
    // Taken off before they are put on, so that enabling twice does not double the sparks.
    touchedStage?.off("touchBegin", pressed, undefined, CAPTURE).off("touchMove", moved, undefined, CAPTURE);
    if (on) touchedStage?.on("touchBegin", pressed, undefined, CAPTURE).on("touchMove", moved, undefined, CAPTURE);
  },
};

function pressed(touch: PointerTouch): void {
  // Counts from the press: moves 3, 6 and 9 spark again.
  count = 0;
  spark(touch);
}

function moved(touch: PointerTouch): void {
  count++;
  if (count % MOVES_PER_EFFECT === 0) spark(touch);
}

function spark({ stageX, stageY }: PointerTouch): void {
  const key = random.pick(TOUCH_EFFECTS);
  if (!key || !App.gamesetting.tweenPlay) return;
  const { x, y } = App.layer.topLayer.globalToLocal(stageX, stageY);
  App.layer.addToLayer(App.uiEffFactory.getBurst(key, x, y, FRAME_MS), Layer.Top);
}
