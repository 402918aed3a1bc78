import { GuideView } from "@/core/guide/GuideView";
import { above, type GuideStep, NoviceRoute } from "@/guide/route";
import { feedTrack } from "../shared/feedTrack";

/** Takes over from the guide of the treasure hub. */
export class NoviceNodeRide extends NoviceRoute {
  protected override readonly screens = [GuideView.Ride];

  protected route(): GuideStep[] {
    return feedTrack(GuideView.Ride, above("novice13"));
  }
}
