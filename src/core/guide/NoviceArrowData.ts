import type { Container, DisplayObject } from "@/engine";

/** Where the tip stands, seen from the target. */
export const TipSide = { Right: 1, Below: 2, Left: 3, Above: 4 } as const;

/** A request to point the guide arrow at a control. */
export class NoviceArrowData {
  txt = "";
  dir: number = TipSide.Above;
  /** Measures the target as it is drawn, scaled or turned, instead of by its place and size. */
  transparent = false;
  /** Seconds until the arrow closes by itself. */
  wait = 10;
  /** Whether it then taps the target for the player. */
  autoClick = false;
  /** The layer that holds the arrow; the UI layer unless set. */
  parent: Container | undefined;
  /** What receives the tap, where that is not the target. */
  evtobj: DisplayObject | undefined;
  offX = 0;
  offY = 0;
  callBack: ((tapped: boolean) => void) | undefined;

  constructor(readonly target: DisplayObject) {}

  setOffset(x = 0, y = 0): this {
    this.offX = x;
    this.offY = y;
    return this;
  }

  /** Runs once, when the arrow closes, ahead of the target's own listeners. It is told whether the player tapped. */
  setCallBack(callBack: (tapped: boolean) => void, receiver?: unknown): this {
    this.callBack = callBack.bind(receiver);
    return this;
  }
}
