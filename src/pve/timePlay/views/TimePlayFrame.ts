/*
 * Sets up the shared frame of camp floors for the time camps, with scenery picked by the area of
 * the camp.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { areaOf } from "../../outputCamps/rules";
import { CampFloorFrame } from "../../outputCamps/views/CampFloorFrame";
import { worldScenery } from "../timeArt";
import { timeCampMode } from "../timeCampMode";

export class TimePlayFrame extends CampFloorFrame {
  constructor() {
    super(timeCampMode, (camp) => sceneryName(worldScenery(areaOf(camp))));
  }
}
