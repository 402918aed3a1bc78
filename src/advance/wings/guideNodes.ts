/*
 * Leads the player through adding a first star to the wings. The steps come from the shared
 * `raiseFirstStar`, which is told the wings' screen and their control in the role frame.
 */
import { GuideView } from "@/core/guide/GuideView";
import { type GuideStep, NoviceRoute } from "@/guide/route";
import { RoleControl } from "@/role/frame/guideNodes";
import { raiseFirstStar } from "../shared/raiseFirstStar";

/** Adds a star to the wings. */
export class NoviceNodeWingStar extends NoviceRoute {
  /**
   * The same view that `PinionStarView` reports when it is shown.
   */
  protected override readonly screens = [GuideView.WingStar];

  protected route(): GuideStep[] {
    return raiseFirstStar(GuideView.Wing, RoleControl.Wings);
  }
}
