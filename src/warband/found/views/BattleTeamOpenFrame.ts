/*
 * A tab frame with a single page that brings up the bands' story over itself when it is first due.
 * The status of the story switch decides, and it is unveiled as soon as the popup has been asked
 * for.
 */
import { App } from "@/core/App";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { BandSwitch } from "../../model/rules";
import { openingTasksDot } from "../redPoints";
import { BattleTeamOpenView } from "./BattleTeamOpenView";

/** What war bands are about, shown once before the player looks for one. */
export class BattleTeamOpenFrame extends TabFrame {
  constructor(id: string) {
    super(id, [{ key: 0, label: "band_title", page: () => new BattleTeamOpenView(), redDot: openingTasksDot }], {
      background: sceneryName("band_camp"),
    });
  }

  protected override initEvent(): void {
    if (!App.openfeatures.getStatus(BandSwitch.Story)) return;
    App.plotEnter.showPlotEnterPop(BandSwitch.Story);
    // Doesn't wait for the talk to end. A player who breaks it off finds it again through
    // storyEntries, in the list on this frame's page.
    App.openfeatures.unveil(BandSwitch.Story);
  }
}
