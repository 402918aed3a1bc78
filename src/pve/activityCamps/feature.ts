/*
 * Registers the limited-time stories: their frame, red point checks, function entry and bar
 * button. The button and the function entry share one open function, so both meet the same guard
 * when there is no chapter to list. The button's dot and icon follow the story events.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { ACTIVITY_CAMP_SWITCH } from "./protocol";
import { currentChapter, listedChapters, STORY_EVENTS, storyChecks } from "./stories";
import type { ActivityCamFrame } from "./views/ActivityCamFrame";

type StoryChecks = typeof storyChecks;

declare module "@/core/redpoint/RedPointUtils" {
  // Takes its members from storyChecks itself, so a check added there is declared here without
  // further work.
  interface RedPointChecks extends StoryChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    ActivityCamFrame: ActivityCamFrame;
  }
}

function open(): void {
  // The frame makes its tabs from the same list and would have none if it were empty, hence a tip
  // instead.
  if (listedChapters().length > 0) App.ui.open(UIConst.ACTIVITY_CAM);
  else showTip("story_all_told");
}

export default defineFeature({
  frames: { [UIConst.ACTIVITY_CAM]: () => import("./views/ActivityCamFrame") },
  register() {
    addRedPointChecks(storyChecks);
    functionEntries.register(ACTIVITY_CAMP_SWITCH, open);
    addBarButton("top", {
      type: "active_camp1",
      switches: [ACTIVITY_CAMP_SWITCH],
      check: () => App.campaign.canShowActiveEnter(),
      recheckOn: ["ACTIVITY_CAMPAIGN"],
      click: open,
      // A function, since the current chapter changes while the game runs. When no chapter is
      // running, currentChapter gives 1 and the icon is active_camp1.
      icon: () => `active_camp${currentChapter()}`,
      dot: { check: storyChecks.checkActivityRp, events: STORY_EVENTS },
      events: STORY_EVENTS,
    });
  },
});
