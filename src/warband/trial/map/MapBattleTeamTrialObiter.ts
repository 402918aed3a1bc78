/*
 * Runs the trial on the map of the fall-fairy dungeon, giving it bars with the trial's own ids,
 * chat popup and label. The climb itself stays with the base class.
 */
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { FallFairyScoreView } from "@/pve/fallFairy/map/FallFairyScoreView";
import { FallFairySkillBar } from "@/pve/fallFairy/map/FallFairySkillBar";
import { FallFairyTeamListView } from "@/pve/fallFairy/map/FallFairyTeamListView";
import { MapFallFairyObiter } from "@/pve/fallFairy/map/MapFallFairyObiter";
import { RUN_SECONDS } from "@/pve/fallFairy/rules";

/** The climb of the fall-fairy dungeon, with members of one war band. */
export class MapBattleTeamTrialObiter extends MapFallFairyObiter {
  constructor() {
    // These are factories, so a bar that needs the map receives it as an argument when it is
    // built.
    super([
      () => new FallFairyScoreView("BattleTeamTrialScoreView", RUN_SECONDS),
      (map) => new FallFairySkillBar(map, "BattleTeamTrialSkillBar", "BattleTeamTrialChatPop", "bt68"),
      (map) => new FallFairyTeamListView(map, "BattleTeamTrialListView"),
    ]);
  }

  override dispose(): void {
    // Goes out before the base class disposes of the map.
    DispatcherManager.dispatch(GEvent.POP_CLOSE);
    super.dispose();
  }
}
