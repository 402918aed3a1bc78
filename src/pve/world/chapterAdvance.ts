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

/** Tells what a chapter that has just been won brings: the output of a new world chapter, and each new function. */
export function presentChapter(): void {
  if (GConfig.AUTO_POPUPS && entersWorldChapter(App.playerVo.chapter)) {
    App.aqueue.addAction(FuncOpenAction, "ResultsPreviewPop");
    return;
  }
  App.openfeatures.openTemp = newlyOpened();
  App.openfeatures.openNewFeature();
}
