/*
 * Builds one tab for each chapter of the sub-chapter table and picks the tab to open on. The
 * finished count gives the player's place. Button, page, lock and red dot are handed over as
 * functions of the chapter number, so they are worked out when they are called and not while the
 * tabs are built.
 */
import { ACTIVITY_EVENTS } from "@/activity/frame/activityRedPoint";
import { closeWithActivity } from "@/activity/frame/closeWithActivity";
import { App } from "@/core/App";
import { sequence } from "@/core/utils/lists";
import { TabButton } from "@/widgets/frame/TabButton";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { finishedCount, isOpen, newStairsChecks, tellLocked, towerPicture, towerScenery } from "../newStairs";
import { chapterCount, subChapterAfter } from "../rules";
import { NewClimbStairsChapterView } from "./NewClimbStairsChapterView";

/** Each chapter shows by its picture. */
function chapterButton(chapter: number): TabButton {
  const button = new TabButton();
  button.setIcons(towerPicture(chapter), towerPicture(chapter));
  return button;
}

function chapterTab(chapter: number): Tab {
  return {
    key: chapter,
    label: `newclimb_chapter_${chapter}`,
    background: towerScenery(chapter),
    button: () => chapterButton(chapter),
    page: () => new NewClimbStairsChapterView(chapter),
    teaser: true,
    // Without a tip a closed chapter just gives false; with one, tellLocked shows the condition
    // first and its own false is the answer.
    opens: (withTip) => isOpen(chapter) || (withTip && tellLocked(chapter)),
    redDot: {
      check: () => newStairsChecks.checkNewClimbStarisStypeChapterRP(chapter),
      events: ACTIVITY_EVENTS,
    },
  };
}

/** The chapters of the new stairs. It opens on the one where the player stands, or on the last before it that is open. */
export class NewClimbStairsChapterFrame extends TabFrame {
  constructor(id: string) {
    const chapters = sequence(chapterCount(), 1);
    const { chapter: next } = subChapterAfter(finishedCount());
    super(id, chapters.map(chapterTab));
    // With 5 chapters and 20 sub-chapters finished, next is 6, which has no tab, so the search
    // ends on 5 if that is open. If no chapter is open the parameter is undefined.
    this.openParams = [chapters.findLast((chapter) => chapter <= next && isOpen(chapter))];
  }

  protected override initEvent(): void {
    closeWithActivity(this, App.funny.getNewClimbStairsVo);
  }
}
