/*
 * Shows a camp's floor, the number of floors passed and a running score in one panel. The floor
 * figures are pushed in through updateFloor, while the score grows with each GAIN_ACTION_OVER
 * event. The sum is held by the view alone, so a new view starts again from zero.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { XY } from "@/core/utils/GMath";
import { type PartsOf, skin } from "@/engine";
import { bodyText, caption, glassPanel, spacing } from "@/widgets/theme";

const expCampSkin = skin("ExpCampView", () => {
  const floorTxt = bodyText({ wordWrap: false });
  const passedTxt = caption({ wordWrap: false });
  const scoreTxt = caption({ wordWrap: false, visible: false });
  return {
    root: glassPanel({ left: 10, top: 190, padding: spacing.sm }, floorTxt, passedTxt, scoreTxt),
    parts: { floorTxt, passedTxt, scoreTxt },
  };
});

/** The floor of a camp, how many the visit has left behind, and the score that has flown in from them. */
export class ExpCampView extends BaseUI<PartsOf<typeof expCampSkin>> {
  private score = 0;

  constructor() {
    super("ExpCampView", expCampSkin);
    this.updateFloor(0, 0);
  }

  /** The point of the stage to which score icons fly. */
  get scorePlace(): XY {
    // The middle of the lower edge, worked out from the panel's present size at each reading.
    return this.localToGlobal(this.width / 2, this.height);
  }

  show(): void {
    App.layer.addToLayer(this, Layer.Bars);
  }

  updateFloor(floor: number, passed: number): void {
    // A floor below 1 reads as 1, so the constructor's call with 0 shows floor 1 with 0 passed.
    this.parts.floorTxt.richText = Language.getString("campaign23", Math.max(1, floor));
    this.parts.passedTxt.richText = Language.getString("camp_passed", passed);
  }
  protected override initEvent(): void {
    this.addGevent(GEvent.GAIN_ACTION_OVER, (_type, score) => this.addScore(score));
  }

  private addScore(score: number): void {
    this.score += score;
    // The line is hidden until the first score comes in. Gains of 30 and then 20 show 50.
    this.parts.scoreTxt.set({ visible: true, text: Language.getString("camp_result_score", this.score) });
  }
}
