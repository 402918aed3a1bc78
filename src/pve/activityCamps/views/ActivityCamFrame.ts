/*
 * Shows a tab for each chapter that listedChapters returns. Texts, pictures and page are all
 * derived from the chapter number, which is also the tab's key. When campaign data changes, the
 * frame refreshes its tabs, or closes if no chapter is left.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { UIConst } from "@/core/ui/UIConst";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { getActCamBtnUrl } from "../pictures";
import { listedChapters, STORY_EVENTS, storyChecks } from "../stories";
import { ActivityCamView } from "./ActivityCamView";

const tabOf = (chapter: number): Tab => ({
  key: chapter,
  label: `challenge33_${chapter}`,
  name: `story${chapter}Btn`,
  icon: (selected) => getActCamBtnUrl(chapter, selected),
  background: sceneryName(`story_${chapter}`),
  // The number is bound when the tab is made, so each page stays with its chapter.
  page: () => new ActivityCamView(chapter),
  redDot: { check: () => storyChecks.checkActivityRpByChapter(chapter), events: STORY_EVENTS },
});

/** The stories that are told for a limited time, a tab for each chapter worth showing. */
export class ActivityCamFrame extends TabFrame {
  constructor() {
    // Passed as a function, not as a finished list, so that the chapters can be worked out again
    // later.
    super(UIConst.ACTIVITY_CAM, () => listedChapters().map(tabOf));
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.ACTIVITY_CAMPAIGN, this.updateList);
  }

  private updateList(): void {
    // A claimed reward may take the last chapter off the list, which would leave a frame without
    // tabs.
    if (listedChapters().length > 0) this.pager.refresh();
    else App.ui.close(UIConst.ACTIVITY_CAM);
  }
}
