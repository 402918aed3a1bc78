import { GuideView } from "@/core/guide/GuideView";
import { above, type GuideStep, NoviceRoute } from "@/guide/route";
import { feedTrack } from "../shared/feedTrack";

/** Waits for the fire's screen, to which the task's link leads. */
export class NoviceNodeFire extends NoviceRoute {
  protected override readonly screens = [GuideView.Fire];

  protected route(): GuideStep[] {
    return feedTrack(GuideView.Fire, above("novice13"));
  }
}
