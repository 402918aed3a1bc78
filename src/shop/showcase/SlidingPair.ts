import { type DisplayObject, Ease, Group, Tween } from "@/engine";

export interface SlideMotion {
  ms: number;
  /** How far to each side, and how far down, the hidden view waits. */
  aside: number;
  down: number;
}

const SMALL = 0.3;

/** Two views of one kind, of which one shows. Turning draws the other, and lets them change places. */
export class SlidingPair<View extends DisplayObject> extends Group {
  private front: View;
  private back: View;
  private turning = false;

  constructor(
    make: () => View,
    private readonly motion: SlideMotion,
  ) {
    super();
    this.front = this.addChild(make());
    this.back = this.addChild(make().set({ visible: false }));
  }

  /** The view that shows, or is about to. */
  get current(): View {
    return this.front;
  }

  get busy(): boolean {
    return this.turning;
  }

  /** @param step 1 lets the next view in from the right, −1 the previous one from the left. */
  turn(step: number, draw: (view: View) => void): void {
    const { ms, aside, down } = this.motion;
    const [leaving, coming] = [this.front, this.back];
    this.turning = true;
    this.front = coming;
    this.back = leaving;
    draw(coming);
    coming.set({ visible: true, alpha: 0, zoom: SMALL, shiftX: step * aside, shiftY: down });
    Tween.get<DisplayObject>(coming).to({ alpha: 1, zoom: 1, shiftX: 0, shiftY: 0 }, ms, Ease.quadOut);
    Tween.get<DisplayObject>(leaving)
      .to({ alpha: 0, zoom: SMALL, shiftX: -step * aside, shiftY: down }, ms, Ease.quadOut)
      .call(() => {
        leaving.visible = false;
        this.turning = false;
      });
  }
}
