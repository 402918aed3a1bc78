/*
 * Guides the player to the pets in three stages: open the role frame, tap the pet control, then
 * feed the grade track.
 */
import { GuideView } from "@/core/guide/GuideView";
import { above, type GuideStep, NoviceRoute } from "@/guide/route";
import { enterRoleFrame, RoleControl, tapRoleControl } from "@/role/frame/guideNodes";
import { feedTrack } from "../shared/feedTrack";

/** Leads through the role frame to the pet, and feeds it. */
export class NoviceNodePet extends NoviceRoute {
  protected override readonly screens = [GuideView.Pet];

  protected route(): GuideStep[] {
    return [
      enterRoleFrame("novice13"),
      tapRoleControl(RoleControl.Pet, above("novice13")),
      ...feedTrack(GuideView.Pet, above("novice13")),
    ];
  }
}
