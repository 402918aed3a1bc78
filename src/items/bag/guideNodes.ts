/*
 * Lays out the guided smelting walk as ordered steps: open the bag from the main bar, go through
 * its smelting tab to the first target there, then close the bag.
 */
import { GuideView } from "@/core/guide/GuideView";
import { above, enterByMainBar, type GuideStep, leftOf, NoviceRoute, tap, tapClose, viaTab } from "@/guide/route";
import { BagTab } from "./BagTab";

export const enterBag = () => enterByMainBar("bagBtn", leftOf("novice4"));

/** Smelts the spare equipment. */
export class NoviceNodeSmelting extends NoviceRoute {
  protected override readonly screens = [GuideView.Bag];

  protected route(): GuideStep[] {
    return [
      enterBag(),
      viaTab(GuideView.Bag, BagTab.Smelting, tap(GuideView.Smelting, 1, above("novice16"))),
      tapClose(GuideView.Bag),
    ];
  }
}
