/*
 * Ties the shared camp floor frame and camp output pop to godsSpaceMode, adding just the scenery
 * and the pop's name; the behaviour comes from the base classes.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { CampFloorFrame } from "../../outputCamps/views/CampFloorFrame";
import { CampOutputPop } from "../../outputCamps/views/CampOutputPop";
import { godsSpaceMode } from "../godsSpaceMode";

export class GodsSpaceExpeditionPlayFrame extends CampFloorFrame {
  constructor() {
    super(godsSpaceMode, () => sceneryName("gods_space"));
  }
}

export class GodsSpaceExpeditionOffPop extends CampOutputPop {
  constructor() {
    super("GodsSpaceExpeditionOffPop", godsSpaceMode);
  }
}
