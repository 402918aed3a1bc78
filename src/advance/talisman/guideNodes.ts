import { GuideView } from "@/core/guide/GuideView";
import { below, type GuideStep, NoviceRoute } from "@/guide/route";
import { feedTrack } from "../shared/feedTrack";

/** Takes over from the guide of the treasure hub. */
export class NoviceNodeTalisman extends NoviceRoute {
  protected override readonly screens = [GuideView.Talisman];

  protected route(): GuideStep[] {
    return feedTrack(GuideView.Talisman, below("novice13"));
  }
}
