import { App } from "@/core/App";
import type { PrivilegeTemp } from "@/core/config/rows";
import { GConfig } from "@/core/GConfig";
import { openConditionsOf } from "@/core/switches/rules";
import { FuncOpenAction } from "@/core/ui/actions/FuncOpenAction";
import { allPreviews } from "@/mainui/preview/previews";

/** The open conditions of the functions that this chapter has brought, and the player has yet to be shown. */
export function newlyOpened(): PrivilegeTemp[] {
  return allPreviews()
    .filter(({ chapter, switchId }) => chapter === App.playerVo.chapter && App.openfeatures.getStatus(switchId))
    .flatMap(({ switchId }) => openConditionsOf(switchId).slice(0, 1));
}

export function entersWorldChapter(chapter: number): boolean {
  return App.world.getWorldChapter(chapter - 1) !== App.world.getWorldChapter(chapter);
}

/** Tells what a chapter that has just been won brings: more output, new functions, or nothing worth a pop-up. */
export function presentChapter(): void {
  const opened = newlyOpened();
  if (GConfig.AUTO_POPUPS && (opened.length > 0 || entersWorldChapter(App.playerVo.chapter))) {
    App.aqueue.addAction(FuncOpenAction, "ResultsPreviewPop");
    return;
  }
  App.openfeatures.openTemp = opened;
  App.openfeatures.openNewFeature();
}
