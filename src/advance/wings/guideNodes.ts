import { GuideView } from "@/core/guide/GuideView";
import { type GuideStep, leftOf, NoviceRoute, rightOf, tap, viaTab } from "@/guide/route";
import { enterRoleFrame, RoleControl, tapRoleControl } from "@/role/frame/guideNodes";
import { CardPage } from "../shared/CardPage";

/** Adds a star to the wings, and leaves the player to admire them. */
export class NoviceNodeWingStar extends NoviceRoute {
  protected override readonly screens = [GuideView.WingStar];

  protected route(): GuideStep[] {
    return [
      enterRoleFrame(),
      tapRoleControl(RoleControl.Wings, rightOf("novice4")),
      viaTab(GuideView.Wing, CardPage.Cards, tap(GuideView.WingStar, 1, leftOf("novice9"))),
    ];
  }
}
