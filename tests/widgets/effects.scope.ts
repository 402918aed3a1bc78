/*
 * Lends the page's test scope ways to set off effects directly: announcing drops through an event,
 * showing the chapter's banner and counting its callbacks, and playing a rise in level.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { BaseEffectView } from "@/widgets/effects/BaseEffectView";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { RefineingDropEff } from "@/widgets/flying/RefineingDropEff";

declare module "../driver/page/scope" {
  interface Scope {
    drops: typeof drops;
    showLevelUp: typeof showLevelUp;
    SuccessTips: typeof SuccessTips;
  }
}

export const drops = {
  /** How often the chapter's banner has called back. */
  ends: 0,

  announce: (...ids: number[]) =>
    DispatcherManager.dispatch(
      "YOUKAI_DROP",
      ids.map((tid) => ({ tid })),
    ),

  showChapterDrop(gid: number): void {
    // Gives all 999 entries the same goods, so it doesn't matter which of them the banner looks
    // up.
    StaticData.CHAPTER_DROP = Array.from({ length: 999 }, () => ({ gid, type: "s" }));
    new RefineingDropEff().show(() => drops.ends++);
  },
};

/**
 * Passes the grade below the player's present one, for example 4 at grade 5.
 */
export const showLevelUp = () => new BaseEffectView().show(App.playerVo.grade - 1);

export { SuccessTips };
