/*
 * Leads the player to a first artifact star by way of the artifact control on the role screen.
 */
import { GuideView } from "@/core/guide/GuideView";
import { type GuideStep, NoviceRoute } from "@/guide/route";
import { RoleControl } from "@/role/frame/guideNodes";
import { raiseFirstStar } from "../shared/raiseFirstStar";

/** Adds a star to the artifacts. */
export class NoviceNodeArtifactStar extends NoviceRoute {
  /**
   * Not the view that the route is built with, which is `GuideView.Artifact`.
   */
  protected override readonly screens = [GuideView.ArtifactStar];

  protected route(): GuideStep[] {
    return raiseFirstStar(GuideView.Artifact, RoleControl.Artifact);
  }
}
