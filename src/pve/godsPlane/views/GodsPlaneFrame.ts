import { TabFrame } from "@/widgets/kit/TabFrame";
import { planeChecks, planeEvents } from "../redPoints";
import { GodsPlaneView } from "./GodsPlaneView";

/** The plane's map on its own, for the links that lead there. */
export class GodsPlaneFrame extends TabFrame {
  constructor(id: string) {
    const redDot = { check: planeChecks.checkGodsplaneRp, events: planeEvents() };
    super(id, [{ key: 0, label: "gods_plane", page: () => new GodsPlaneView(), redDot }]);
  }
}
