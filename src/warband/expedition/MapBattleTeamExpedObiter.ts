import { MapTimeTravelCamp } from "@/pve/modes/boss/MapTimeTravelCamp";
import { FIGHT_SECONDS } from "./rules";

/** The boss of a layer, which each member fights alone. What he does to it in the time may let him skip the next. */
export class MapBattleTeamExpedObiter extends MapTimeTravelCamp {
  /** Its guards are whole again for each fight. */
  protected override readonly exitQuestion = "31_1";

  constructor() {
    super(FIGHT_SECONDS, { introduces: true });
  }
}
