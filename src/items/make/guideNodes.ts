import { GuideView } from "@/core/guide/GuideView";
import { above, type GuideStep, NoviceRoute, tap, tapClose, untilClosed, viaTab } from "@/guide/route";
import { BagTab } from "../bag/BagTab";
import { enterBag } from "../bag/guideNodes";

/** Makes a piece, and leaves it to the player whether to wear it. */
export class NoviceNodeMakeEquip extends NoviceRoute {
  protected override readonly screens = [GuideView.Bag];

  protected route(): GuideStep[] {
    return [
      enterBag(),
      viaTab(GuideView.Bag, BagTab.Make, tap(GuideView.MakeEquip, 1, above("novice14"))),
      untilClosed(GuideView.MakeEquipResult),
      tapClose(GuideView.Bag),
    ];
  }
}
