import { Line } from "../lines";
import { HmEquipUpGradeView } from "./HmEquipUpGradeView";
import { LuohouSuitView } from "./LuohouSuitView";

/** The harmony line, which has an upgrade page of its own. */
export class HmEquipSuitView extends LuohouSuitView {
  constructor() {
    super(Line.Harmony, "HmEquipSuitView", HmEquipUpGradeView);
  }
}
