import { GuideView } from "@/core/guide/GuideView";
import { above, controlOf, type GuideStep, leftOf, NoviceRoute } from "@/guide/route";
import { enterRoleFrame, RoleControl, tapRoleControl, tapWear } from "../frame/guideNodes";

/** A suit that is complete has no claim button. */
const tapClaim: GuideStep = (reports) => {
  const target = controlOf(reports, GuideView.Gather, 1);
  return target && !target.visibleOnStage ? "giveUp" : { target, tip: above("novice9") };
};

/** Wears the pieces of a suit, and claims what they earn. */
export class NoviceNodeEquipSuit extends NoviceRoute {
  protected override readonly screens = [GuideView.Gather];

  protected route(): GuideStep[] {
    return [enterRoleFrame(), tapWear(), tapRoleControl(RoleControl.Suit, leftOf("novice4")), tapClaim];
  }
}
