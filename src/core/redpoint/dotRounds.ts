import type { DisplayObject } from "@/engine";

interface Dot {
  readonly target: DisplayObject;
  readonly refresh: () => void;
}

/** Six checks in a second are lost among those that a fight's events call for. */
const FRAMES_A_CHECK = 10;

const dots = new Set<Dot>();
let round = dots.values();
let frames = 0;

/** Checks one dot after another, so that none is wrong for more than seconds when its events leave out a cause. */
export const dotRounds = {
  /** Looks after the dot for as long as its target lives. */
  add(target: DisplayObject, refresh: () => void): void {
    const dot = { target, refresh };
    dots.add(dot);
    target.own(() => dots.delete(dot));
  },

  /** Call it in every frame. Now and then it checks the next dot on the stage. */
  onFrame(): void {
    if (++frames % FRAMES_A_CHECK > 0) return;
    for (let turn = round.next(); !turn.done; turn = round.next()) {
      if (!turn.value.target.stage) continue;
      turn.value.refresh();
      return;
    }
    round = dots.values();
  },
};
