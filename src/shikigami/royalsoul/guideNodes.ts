/*
 * Lays out the guide into the royal soul as a list of steps: the red point check as a condition,
 * the way in by the main bar, the tap in the tab and the tap that closes the frame.
 */
import { GuideView } from "@/core/guide/GuideView";
import { above, enterByMainBar, type GuideStep, NoviceRoute, onlyIf, tap, tapClose, viaTab } from "@/guide/route";
import { ShikigamiPage } from "../frame/ShikigamiPage";
import { royalSoulChecks } from "./redPoints";

/** Feeds the parts of a royal skill. */
export class NoviceNodeSkgmRoyalSoul extends NoviceRoute {
  protected override readonly screens = [GuideView.ShikigamiFrame];

  /**
   * The tap in the tab names step 1 of GuideView.RoyalSoul, which SkgmRoyalSoulView reports
   * together with its oneKeyBtn; the two numbers have to agree.
   */
  protected route(): GuideStep[] {
    return [
      onlyIf(royalSoulChecks.checkSkgmRSPoint),
      enterByMainBar("shikigamiBtn", above("novice3")),
      viaTab(GuideView.ShikigamiFrame, ShikigamiPage.RoyalSoul, tap(GuideView.RoyalSoul, 1, above("novice24"))),
      tapClose(GuideView.ShikigamiFrame),
    ];
  }
}
