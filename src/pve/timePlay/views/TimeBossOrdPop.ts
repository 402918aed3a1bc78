import { CampOutputPop } from "../../outputCamps/views/CampOutputPop";
import { timeCampMode } from "../timeCampMode";

/** What the cleared camps of a world have put out meanwhile. */
export class TimeBossOrdPop extends CampOutputPop {
  constructor() {
    super("TimeBossOrdPop", timeCampMode);
  }
}
