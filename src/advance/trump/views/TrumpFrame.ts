/*
 * Builds the hub as a frame with a single tab that stands for all the entries: their races are
 * merged for its button, and it carries `trumpDot`. A tab change runs step 1 of the guide on the
 * tab buttons, while `TrumpView` runs step 2 on its banners.
 */
import { mergeRaces } from "@/activity/races/raceTypes";
import { raceTabButton } from "@/activity/races/views/raceTabButton";
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { trumpDot, trumpEntries } from "../trumpEntries";
import { TrumpView } from "./TrumpView";

declare module "@/core/guide/GuideReport" {
  // Types the targets of each guide step. Step 2 admits undefined, because a place without an
  // entry has no banner to point at.
  interface GuideReports {
    [GuideView.Trump]: [step: 1, tabs: ToggleButtonGroup] | [step: 2, ...entries: (DisplayObject | undefined)[]];
  }
}

/** The treasure hub, from which the mount, the talisman and their kin are reached. */
export class TrumpFrame extends TabFrame {
  constructor(id: string) {
    const races = mergeRaces(trumpEntries.values().map((entry) => entry.races));
    const button = () => raceTabButton("trump_title", races);
    super(id, [
      { key: 0, name: "encircleBtn", label: "trump_title", button, page: () => new TrumpView(), redDot: trumpDot },
    ]);
    reportClosing(this, GuideView.Trump);
  }

  protected override tabChanged(): void {
    App.guide.execute(GuideView.Trump, 1, this.btnGroup);
  }
}
