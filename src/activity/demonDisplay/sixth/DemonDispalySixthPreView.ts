/*
 * Shows the hub of the sixth edition: the demon, the time left and one item for each area of
 * hubAreas. Opening it sets the click flag, which ends the unseen mark in the red dot, and drops
 * the areas into place. After that updateView keeps the countdown right, on each DEMON_DISPLAY
 * event and when the time runs out.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { FILL, group, image, type PartsOf, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { goldPill } from "@/widgets/theme";
import { DemonDisplayMsgProxy } from "../DemonDisplayMsgProxy";
import { shownDemon } from "../demonArt";
import { DEMON_CLICK, SIXTH_EDITION } from "../protocol";
import { hubAreas } from "./areas";
import { DemonDispalySixthItem } from "./DemonDispalySixthItem";

const DEMON_SIDE = 300;
const DROP = 200;

const hubSkin = skin("DemonDispalySixthPreView", () => {
  const timeLab = countdown("time_left", { endedKey: "public035" });
  // The index starts at 0 and places at 1, so the first area takes the picture place_1.
  const areas = hubAreas().map((area, index) => new DemonDispalySixthItem(index + 1, area));
  const frameGroup = fullFrame(
    "dd_sixth_title",
    { background: sceneryName(`demon_${SIXTH_EDITION}`) },
    group(
      FILL,
      image({ source: shownDemon(), horizontalCenter: 0, top: 44, width: DEMON_SIDE, height: DEMON_SIDE }),
      ...areas,
      goldPill({ horizontalCenter: 0, top: 14, height: 38 }, timeLab),
    ),
  );
  return { root: frameGroup, parts: { frameGroup, timeLab, areas } };
});

/** The hub of the sixth edition: a mountain whose places lead to the pages. */
export class DemonDispalySixthPreView extends BaseFrame<PartsOf<typeof hubSkin>> {
  private hasAsked = false;

  constructor(id: string) {
    super(id, hubSkin);
  }

  protected override initData(): void {
    App.funny.setClickFlag(DEMON_CLICK);
    for (const area of this.parts.areas) TweenPlugin.showTopToBtmTween(area, undefined, undefined, DROP);
    // Bound before the first updateView, so that a countdown which completes at once is still
    // heard.
    this.parts.timeLab.on("complete", this.updateView, this);
    this.refreshOn([GEvent.DEMON_DISPLAY], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { dd } = App;
    // One request for each opened hub. If its answer raises DEMON_DISPLAY while the edition is
    // still over, updateView runs again, and without the flag it would ask again and again.
    if (dd.isEnd() && !this.hasAsked) {
      this.hasAsked = true;
      DemonDisplayMsgProxy.refresh();
    }
    this.parts.timeLab.endSecond = dd.isEnd() ? 0 : dd.endSecond;
  }
}
