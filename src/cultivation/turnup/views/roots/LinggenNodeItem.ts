/*
 * Draws one step of a root's growth, plain once reached and darkened before that. The index is
 * fixed when the node is built, setData names the root, and LINGGEN_INFO then compares the current
 * step with the last one shown to see whether a burst is due.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, image, type PartsOf, skin } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { NODE_SIZE } from "../../rootMap";
import { LAST_STEP, starRow } from "../../rules/roots";
import { rootPicture } from "../../turnupArt";

const nodeSkin = skin("LinggenNodeItem", () => {
  const stepImg = image({ width: NODE_SIZE, height: NODE_SIZE });
  return { root: group({ width: NODE_SIZE, height: NODE_SIZE }, stepImg), parts: { stepImg } };
});

/** One of the ten steps on the way to a break-through. */
export class LinggenNodeItem extends BaseUI<PartsOf<typeof nodeSkin>> {
  private root = 0;
  private shownStep = 0;

  constructor(private readonly index: number) {
    super("LinggenNodeItem", nodeSkin);
  }

  setData(root: number): void {
    this.root = root;
    // Remembers where the root stands at the start, so that steps taken earlier do not burst.
    this.shownStep = this.step;
    this.updateView();
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.LINGGEN_INFO, () => {
      // Only the node that the step has just moved to bursts: from 3 to 4, node 4 alone. The
      // comparison must come before shownStep is overwritten on the next line.
      if (this.step !== this.shownStep && this.step === this.index) this.showEff();
      this.shownStep = this.step;
      this.updateView();
    });
  }

  private get step(): number {
    return App.turnup.getLinggenStepByStype(this.root);
  }

  private showEff(): void {
    this.addChild(App.uiEffFactory.getBurst(EffectData.APERTURE_MC, NODE_SIZE / 2, NODE_SIZE / 2));
  }

  private updateView(): void {
    if (!starRow(this.root)) return;
    const { stepImg } = this.parts;
    stepImg.source = rootPicture(this.index < LAST_STEP ? `step_${this.index}` : `${this.root}_${LAST_STEP}`);
    // With step 4, nodes 1 to 4 are plain and the later ones dark. The empty array takes the
    // filter off again.
    stepImg.filters = this.step >= this.index ? [] : [UIFilter.getDarkFilter()];
  }
}
