/*
 * Announces a grade that has been reached and the newest encounter that belongs to it, with a
 * button that closes the popup and starts the encounter. The grade comes through preData, before
 * initData looks up the event. Without an event, only the grade and a closing text are shown.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, image, type PartsOf, skin } from "@/engine";
import { eventPicture } from "@/pve/events/protocol";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { popGroup } from "@/widgets/frame/PopGroup";
import { bodyText, figure, footer, heading, primaryButton } from "@/widgets/theme";

const popSkin = skin("ExploreUpPop", () => {
  const gradeTxt = figure({ textAlign: "center" });
  const descTxt = bodyText({ textAlign: "center" });
  const headImg = image({ width: 120, height: 120 });
  const nameTxt = heading({ textAlign: "center" });
  // Starts transparent, so the picture and name stay unseen until the opening is done and
  // openEffectComplete plays their tween.
  const mainGroup = column({ align: "center", alpha: 0 }, headImg, nameTxt);
  const goBtn = primaryButton("explore_meet");
  const frameGroup = popGroup("explore_up", gradeTxt, descTxt, mainGroup, footer(goBtn));
  return { root: frameGroup, parts: { frameGroup, gradeTxt, descTxt, headImg, nameTxt, mainGroup, goBtn } };
});

/** A new explore grade, and whom the explorers have met. */
export class ExploreUpPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  private curGrade = 0;

  constructor() {
    super("ExploreUpPop", popSkin);
  }

  override preData(grade: number): void {
    this.curGrade = grade;
  }

  protected override initData(): void {
    const { gradeTxt, descTxt, headImg, nameTxt, mainGroup, goBtn } = this.parts;
    const event = App.explore.getNewestQyEvent(this.curGrade);
    gradeTxt.text = Language.getString("explore_grade", this.curGrade);
    descTxt.text = Language.getString(event ? "explore10" : "explore_all_met");
    // Hides the button along with the picture, and the return below leaves it without a tap
    // handler.
    mainGroup.visible = goBtn.visible = event !== undefined;
    if (!event) return;
    headImg.source = eventPicture(event.icon);
    nameTxt.text = event.name;
    this.onTap(goBtn, () => {
      // The popup goes first, then the event starts. The handler still holds the event, so it
      // needs nothing from the popup.
      this.dispose();
      App.triggevt.triggerEvent(event.id);
    });
  }

  /** Whoever has been met steps forward last. */
  protected override openEffectComplete(): void {
    TweenPlugin.showRewardTween(this.parts.mainGroup);
  }
}
