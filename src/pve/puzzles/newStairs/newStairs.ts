import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { ConditionType } from "@/core/conditions/ConditionType";
import { getCondDescByCond } from "@/core/conditions/conditionTexts";
import { SHIKIGAMI_CARDS } from "@/core/config/cardTypes";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { GEventHandler } from "@/core/events/GEventHandler";
import { ShowAvatarAction } from "@/core/ui/actions/ShowAvatarAction";
import { msgTip } from "@/core/ui/msgTip";
import { MainToolBar } from "@/mainui/bars/MainToolBar";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { StairsOp, StairsRequest } from "../protocol";
import { chapterCondition, finishedBefore, isChapterOpen, type SubChapter, subChapterAfter } from "./rules";

/** How many sub-chapters the player has finished. */
export const finishedCount = (): number => App.funny.getNewClimbStairsVo()?.actData.p1 ?? 0;

/** The reward of a sub-chapter. */
export const tierOf = (place: SubChapter): FunnyBagVo | undefined =>
  App.funny.getNewClimbStairsVo()?.bagList.find(({ totalFinish }) => totalFinish === finishedBefore(place) + 1);

/** Where the towers of a chapter stand. */
export const towerScenery = (chapter: number): string => sceneryName(`new_climb_${chapter}`);

/** A chapter's tower, for its tab. */
export const towerPicture = (chapter: number): string => `newclimbstairs_json.ncs_chapter_${chapter}_png`;

export const isOpen = (chapter: number): boolean => isChapterOpen(chapter, checkReachByCondType);

/** Says what opens a chapter, which is still closed. */
export function tellLocked(chapter: number): false {
  msgTip(getCondDescByCond(ConditionType.Chapter, chapterCondition(chapter)));
  return false;
}

/** Opens the next sub-chapter, or says why another cannot be played. */
export function playSubChapter(place: SubChapter): void {
  const finished = finishedCount();
  const before = finishedBefore(place);
  if (!App.funny.getNewClimbStairsVo()?.isProcessing) showTip("public035");
  else if (before < finished) showTip("newclimb_done");
  else if (!isOpen(place.chapter)) tellLocked(place.chapter);
  else if (before > finished) showTip("newclimb_later");
  else App.ui.open("NewClimbStairsFrame", place);
}

export const newStairsChecks = {
  /** Whether the next sub-chapter lies in this chapter, and can be played. */
  checkNewClimbStarisStypeChapterRP(chapter: number): boolean {
    const next = subChapterAfter(finishedCount());
    return next.chapter === chapter && tierOf(next) !== undefined && isOpen(chapter);
  },

  checkNewClimbStarisRP(): boolean {
    const isProcessing = App.funny.getNewClimbStairsVo()?.isProcessing === true;
    return isProcessing && newStairsChecks.checkNewClimbStarisStypeChapterRP(subChapterAfter(finishedCount()).chapter);
  },
};

/** Reports it at once, so that no reload can lose it. What it gives is shown over the way back. */
export function finishSubChapter(place: SubChapter): void {
  report(place);
  for (const { tid } of tierOf(place)?.rewardGoodsList ?? []) {
    const { masttype, sontype = 0 } = TemplateManager.getGoodsTempsById(tid) ?? {};
    if (masttype !== SHIKIGAMI_CARDS) continue;
    // This show tells of the companion, so that its card need not.
    MainToolBar.instance.pieces.hasPlayList.push(tid);
    App.aqueue.addAction(ShowAvatarAction, SHIKIGAMI_CARDS, sontype, 1, SHIKIGAMI_CARDS);
  }
}

/** A report that was lost with the link is made again once the link is back, unless the next event has begun. */
function report(place: SubChapter, eventStart = App.funny.getNewClimbStairsVo()?.startTime): void {
  const activity = App.funny.getNewClimbStairsVo();
  const tier = tierOf(place);
  if (!activity || activity.startTime !== eventStart || !tier || finishedCount() > finishedBefore(place)) return;
  App.socket.sendArgs(StairsRequest.climb, activity.type, StairsOp.Climb, null, tier.id);
  const listeners = new GEventHandler();
  listeners.addGevent(GEvent.DATA_RENEWED, () => {
    listeners.removeAllGevents();
    report(place, eventStart);
  });
}
