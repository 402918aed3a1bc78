/*
 * Shows the wandering page as the single tab of a frame, with a red dot that the combined check
 * decides after each of the wandering events.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { WANDERING_EVENTS, wanderingChecks } from "../redPoints";
import { YunyouView } from "./YunyouView";

export class YunyouFrame extends TabFrame {
  constructor(id: string) {
    const redDot = { check: wanderingChecks.checkFRUpPVPItemRed, events: WANDERING_EVENTS };
    super(id, [{ key: 0, label: "yunyou_title", page: () => new YunyouView(), redDot }], {
      background: sceneryName("wandering"),
    });
  }
}
