/*
 * Wraps PlanesAchvView in a frame with a single tab, whose dot follows the achievement check.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { PlaneSwitch } from "../../godsPlane/protocol";
import { ACHIEVEMENT_EVENTS, achievementChecks } from "../redPoints";
import { PlanesAchvView } from "./PlanesAchvView";

/** The achievements of the gods plane. */
export class PlanesAchvFrame extends TabFrame {
  constructor(id: string) {
    const tab = {
      key: 0,
      label: "planes_achv",
      name: "planeAchvBtn",
      switchId: PlaneSwitch.Achievements,
      // A function, so the frame decides when the view is built. The view comes with the frame's
      // own code, which feature.ts already loads lazily.
      page: () => new PlanesAchvView(),
      redDot: { check: achievementChecks.checkPlanesAchvRp, events: ACHIEVEMENT_EVENTS },
    };
    super(id, [tab], { background: sceneryName("planes_achv") });
  }
}
