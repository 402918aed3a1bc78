import { MapWyjBossObiter } from "../modes/boss/bossMaps";
import { BossSideView } from "../modes/hud/BossSideView";

/** A demon that the players fight over, and whose treasure they roll for. */
export class UltimateDemonObiter extends MapWyjBossObiter {
  constructor() {
    super([(map) => new BossSideView("DemonSideView", map, { titleKey: "cboss_11" })]);
  }
}
