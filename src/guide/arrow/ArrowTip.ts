/*
 * Places the tip beside its target and animates it. The constructor fixes text, rotation and
 * bounce axis from the side layout; each update call then repositions the tip, shifts the plate
 * and moves the pointer by one step.
 */
import { StageManager } from "@/core/StageManager";
import { Component, type PartsOf, type Rectangle } from "@/engine";
import { spacing } from "@/widgets/theme";
import { arrowTipSkin } from "./ArrowTip.skin";
import type { SideLayout } from "./tipSides";

/** The words beside the guide arrow, with a pointer that bounces towards the target. */
export class ArrowTip extends Component<PartsOf<typeof arrowTipSkin>> {
  private step = 1;

  constructor(
    text: string,
    private readonly side: SideLayout,
  ) {
    super(arrowTipSkin);
    const { tipTxt, pointer, pointerImg } = this.parts;
    tipTxt.richText = text;
    pointerImg.rotation = side.rotation;
    pointer.set({ x: (this.width - pointer.width) / 2, y: (this.height - pointer.height) / 2 });
    pointer[side.axis] = side.bounce[0];
  }

  /** Stands against a target of this size, whose centre is the parent's origin. */
  update(box: Rectangle): void {
    const { away } = this.side;
    // For a target 100 wide and a tip 200 wide, away.x 1 gives 50, the target's right edge; -1
    // gives -250, so the tip ends at the left edge; 0 centres it.
    this.x = Math.trunc((away.x * (box.width + this.width) - this.width) / 2);
    this.y = Math.trunc((away.y * (box.height + this.height) - this.height) / 2);
    this.keepWordsOnStage();
    this.bouncePointer();
  }

  private keepWordsOnStage(): void {
    const { plate } = this.parts;
    const centre = this.localToGlobal(this.width / 2).x;
    const margin = plate.width / 2 + spacing.xs;
    // Only the plate shifts, while the pointer stays aligned with the target. With a margin of 104
    // and a centre at 60, the plate moves 44 to the right.
    plate.horizontalCenter = Math.min(Math.max(centre, margin), StageManager.stageWidth - margin) - centre;
  }

  private bouncePointer(): void {
    const { pointer } = this.parts;
    const { axis, bounce } = this.side;
    const [low, high] = bounce;
    if (pointer[axis] <= low) this.step = 1;
    if (pointer[axis] >= high) this.step = -1;
    pointer[axis] += this.step;
  }
}
