/*
 * Gathers the three forging pages in one tabbed window. Each tab pairs a function that builds its
 * page with the check that lights its dot, and all of them refresh on the same events. On opening,
 * the frame hands its tab buttons and close button to the guide as step 1; ForgingView carries on
 * with steps 2 and 3.
 */
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { ForgingPage, ForgingSwitch } from "../protocol";
import { forgingChecks, forgingEvents } from "../redPoints";
import { ForgingView, GemView } from "./ForgingView";
import { StoreEvoView } from "./StoreEvoView";

/** The smithy: strengthening, gems and stone evolution. */
export class ForgingFrame extends TabFrame {
  constructor(id: string) {
    const events = forgingEvents();
    super(id, [
      {
        key: ForgingPage.Strengthen,
        name: "strengthTab",
        label: "store001",
        // Given as a function, so making this list builds no page yet. This tab names no switch,
        // but its dot still depends on one inside `checkStrengthPage`.
        page: () => new ForgingView(),
        redDot: { check: forgingChecks.checkStrengthPage, events },
      },
      {
        key: ForgingPage.Gems,
        name: "gemTab",
        label: "store_gems",
        page: () => new GemView(),
        switchId: ForgingSwitch.Gems,
        teaser: true,
        redDot: { check: forgingChecks.checkGemPage, events },
      },
      {
        key: ForgingPage.Stones,
        name: "stoneTab",
        label: "store161",
        page: () => new StoreEvoView(),
        switchId: ForgingSwitch.Stones,
        teaser: true,
        redDot: { check: forgingChecks.checkStonePage, events },
      },
    ]);
  }

  protected override initData(): void {
    App.guide.execute(GuideView.Forging, 1, this.btnGroup, this.closeButton);
    reportClosing(this, GuideView.Forging);
  }
}
