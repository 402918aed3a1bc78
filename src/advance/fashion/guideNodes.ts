/*
 * Builds the costume lesson as one flat list of steps: the story, the way into the role frame, the
 * tap on the fashion control and the feeding. The order matters, since the control can be tapped
 * only inside the role frame.
 */
import { GuideView } from "@/core/guide/GuideView";
import { above, type GuideStep, NoviceRoute, tellStory } from "@/guide/route";
import { enterRoleFrame, RoleControl, tapRoleControl } from "@/role/frame/guideNodes";
import { feedTrack } from "../shared/feedTrack";
import { FASHION_STORY } from "./protocol";

/** Leads through the role frame to the wardrobe, and feeds its track. */
export class NoviceNodeFashion extends NoviceRoute {
  protected override readonly screens = [GuideView.Fashion];

  protected route(): GuideStep[] {
    return [
      ...tellStory(FASHION_STORY),
      enterRoleFrame(),
      tapRoleControl(RoleControl.Fashion, above("novice19")),
      ...feedTrack(GuideView.Fashion, above("novice9")),
    ];
  }
}
