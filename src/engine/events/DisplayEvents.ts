import type { PointerTouch, TouchType } from "../touch/PointerTouch";

/** What display objects emit: name → arguments. Open: a class adds its own events by declaration merging. */
export interface DisplayEvents extends Record<TouchType, [touch: PointerTouch]> {
  addedToStage: [];
  removedFromStage: [];
  resize: [];
  /** A skeletal animation names the action that ended, and says so when it could not be played. */
  complete: [result?: { name: string; error?: string }];
  change: [];
  DISPOSE: [];
  /** On the stage: the page came into view again. */
  activate: [];
  /** On the stage: the page was hidden. */
  deactivate: [];
  /** On the stage: the frame loop drew a picture. Carries what its ticks and its drawing cost. */
  frameDrawn: [tickMs: number, drawMs: number];
}
