/*
 * Leads a new player through making a piece: into the bag, to its making tab, onto the button,
 * past the result and out again.
 */
import { GuideView } from "@/core/guide/GuideView";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { above, type GuideStep, NoviceRoute, onlyIf, tap, tapClose, untilClosed, viaTab } from "@/guide/route";
import { BagTab } from "../bag/BagTab";
import { enterBag } from "../bag/guideNodes";

/** Makes a piece, and leaves it to the player whether to wear it. */
export class NoviceNodeMakeEquip extends NoviceRoute {
  protected override readonly screens = [GuideView.Bag];

  protected route(): GuideStep[] {
    // The check is read when the route is built, as it may not be registered yet while this module
    // loads.
    return [
      onlyIf(RedPointUtils.checkMakeEquipRedPoint),
      enterBag(),
      viaTab(GuideView.Bag, BagTab.Make, tap(GuideView.MakeEquip, 1, above("novice14"))),
      untilClosed(GuideView.MakeEquipResult),
      tapClose(GuideView.Bag),
    ];
  }
}
