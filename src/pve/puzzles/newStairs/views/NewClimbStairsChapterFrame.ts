import { ACTIVITY_EVENTS } from "@/activity/frame/activityRedPoint";
import { sequence } from "@/core/utils/lists";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { finishedCount, isOpen, newStairsChecks, tellLocked, towerScenery } from "../newStairs";
import { chapterCount, subChapterAfter } from "../rules";
import { NewClimbStairsChapterView } from "./NewClimbStairsChapterView";

function chapterTab(chapter: number): Tab {
  return {
    key: chapter,
    label: `newclimb_chapter_${chapter}`,
    background: towerScenery(chapter),
    page: () => new NewClimbStairsChapterView(chapter),
    teaser: true,
    opens: (withTip) => isOpen(chapter) || (withTip && tellLocked(chapter)),
    redDot: {
      check: () => newStairsChecks.checkNewClimbStarisStypeChapterRP(chapter),
      events: ACTIVITY_EVENTS,
    },
  };
}

/** The chapters of the new stairs. It opens on the one where the player stands. */
export class NewClimbStairsChapterFrame extends TabFrame {
  constructor(id: string) {
    super(id, sequence(chapterCount(), 1).map(chapterTab));
    this.openParams = [Math.min(subChapterAfter(finishedCount()).chapter, chapterCount())];
  }
}
