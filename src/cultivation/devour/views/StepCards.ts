import { Ease, Group, Tween } from "@/engine";
import { STEP_CARD, StepCard } from "./StepCard";

/** Where the card behind peeps out, and how far both swing aside as they change places. */
const BEHIND = { shiftX: 16, shiftY: 8 };
const ASIDE = { shiftX: 60, shiftY: 4 };
const IN_FRONT = { shiftX: 0, shiftY: 0 };
const LEG_MS = 200;
const PASSING_ALPHA = 0.6;

/** The present step and, behind it, the next. They can change places. */
export class StepCards extends Group {
  readonly current = new StepCard();
  readonly next = new StepCard();
  private front = this.current;
  private isTurning = false;

  constructor() {
    super();
    this.set({ width: STEP_CARD.width + BEHIND.shiftX, height: STEP_CARD.height + BEHIND.shiftY });
    this.addChild(this.next);
    this.addChild(this.current);
    this.reset();
  }

  /** Whether the next step lies in front. */
  get showsNext(): boolean {
    return this.front === this.next;
  }

  /** The first arrangement. */
  reset(): void {
    for (const card of [this.next, this.current]) Tween.removeTweens(card);
    this.isTurning = false;
    this.front = this.current;
    this.addChild(this.current).set({ ...IN_FRONT, alpha: 1, dimmed: false });
    this.next.set({ ...BEHIND, alpha: 1, dimmed: true });
  }

  turn(): void {
    if (this.isTurning) return;
    this.isTurning = true;
    const leaving = this.front;
    const coming = leaving === this.current ? this.next : this.current;
    this.front = coming;
    Tween.get(leaving)
      .to({ ...ASIDE, alpha: PASSING_ALPHA }, LEG_MS, Ease.quadOut)
      .call(() => {
        leaving.dimmed = true;
        this.addChildAt(leaving, 0);
      })
      .to({ ...BEHIND, alpha: 1 }, LEG_MS, Ease.quadOut)
      .call(() => {
        this.isTurning = false;
      });
    Tween.get(coming)
      .to(ASIDE, LEG_MS, Ease.quadOut)
      .call(() => {
        coming.dimmed = false;
      })
      .to(IN_FRONT, LEG_MS, Ease.quadOut);
  }
}
