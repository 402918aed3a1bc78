import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import type { XY } from "@/core/utils/GMath";
import { type PartsOf, skin } from "@/engine";
import { bodyText, caption, glassPanel, spacing } from "@/widgets/theme";

const expCampSkin = skin("ExpCampView", () => {
  const floorTxt = bodyText({ wordWrap: false });
  const passedTxt = caption({ wordWrap: false });
  const timeTxt = caption({ wordWrap: false });
  const scoreTxt = caption({ wordWrap: false, visible: false });
  return {
    root: glassPanel({ left: 10, top: 190, padding: spacing.sm }, floorTxt, passedTxt, timeTxt, scoreTxt),
    parts: { floorTxt, passedTxt, timeTxt, scoreTxt },
  };
});

/** The floor of a camp and the time spent on it, how many the visit has left behind, and the score they have sent. */
export class ExpCampView extends BaseUI<PartsOf<typeof expCampSkin>> {
  private score = 0;
  private seconds = 0;
  private isTiming = true;

  constructor() {
    super("ExpCampView", expCampSkin);
    this.updateFloor(0, 0);
    this.updateTime();
  }

  /** The point of the stage to which score icons fly. */
  get scorePlace(): XY {
    return this.localToGlobal(this.width / 2, this.height);
  }

  show(): void {
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  updateFloor(floor: number, passed: number): void {
    this.parts.floorTxt.richText = Language.getString("campaign23", Math.max(1, floor));
    this.parts.passedTxt.richText = Language.getString("camp_passed", passed);
  }

  /** A new floor begins. */
  updateTime(): void {
    this.seconds = 0;
    this.showTime();
  }

  /** The time of the last floor stays on show. */
  clearTime(): void {
    this.isTiming = false;
  }

  protected override initEvent(): void {
    this.addGevent(QVEvent.HEARTBEAT, this.beat);
    this.addGevent(GEvent.GAIN_ACTION_OVER, (_type, score) => this.addScore(score));
  }

  private beat(): void {
    if (!this.isTiming) return;
    this.seconds++;
    this.showTime();
  }

  private showTime(): void {
    this.parts.timeTxt.text = Language.getString("camp_time", DateUtil.formatDateBySec6_1(this.seconds));
  }

  private addScore(score: number): void {
    this.score += score;
    this.parts.scoreTxt.set({ visible: true, text: Language.getString("camp_result_score", this.score) });
  }
}
