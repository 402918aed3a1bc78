/*
 * Describes the furnace guide as an ordered list of steps, whose numbers are those declared in
 * GuideReports for GuideView.Refining. The check on speed-up time stands between filling and
 * speeding up, since only a slot that is refining has a remaining time to compare. Both come from
 * App.refin.
 */
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { above, act, below, enterBy, type GuideStep, leftOf, NoviceRoute, rightOf, tap } from "@/guide/route";
import { TurnUpToolsBar } from "@/guide/trial/views/TurnUpToolsBar";
import { TopToolsBar } from "@/mainui/bars/TopToolsBar";
import { secondsLeft } from "./rules";

/** The player's speed-up time is spent only if it brings a result. */
const ifTimeSuffices: GuideStep = () => {
  const { currentSlot, info } = App.refin;
  // The wait lasts until a slot is refining, which takes a record from the server after the
  // put-in.
  if (!currentSlot) return "wait";
  // With 45 seconds left, 60 held gives done and 30 gives giveUp; an equal amount suffices.
  return secondsLeft(currentSlot, App.clock.serverSecond) <= (info.time ?? 0) ? "done" : "giveUp";
};

/** Fills the furnace, speeds it up and takes the yield. */
export class NoviceNodeRefin extends NoviceRoute {
  protected override readonly screens = [GuideView.Refining];

  protected route(): GuideStep[] {
    return [
      act(() => TopToolsBar.instance.set({ displayState: true })),
      enterBy(() => TurnUpToolsBar.instance.lianYaoBtn, leftOf("refin_guide_open")),
      tap(GuideView.Refining, 2, rightOf("refin_guide_fill")),
      tap(GuideView.Refining, 3, above("refin_guide_all")),
      ifTimeSuffices,
      tap(GuideView.Refining, 4, below("refin_guide_speed")),
      tap(GuideView.Refining, 5, below("refin_guide_finish")),
      tap(GuideView.Refining, 6, below("refin_guide_take")),
    ];
  }
}
