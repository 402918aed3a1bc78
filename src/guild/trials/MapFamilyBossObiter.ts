import { App } from "@/core/App";
import { MapTimeTravelCamp } from "@/pve/modes/boss/MapTimeTravelCamp";
import { MapRoundsEffect } from "@/world/effects/MapRoundsEffect";
import type { MapData } from "@/world/map/MapData";

/** The fight against the guild's boss, who comes back stronger for each round. */
export class MapFamilyBossObiter extends MapTimeTravelCamp {
  protected override init(map: MapData): void {
    super.init(map);
    App.familyboss.foughtRound = App.familyboss.getCutRound();
    new MapRoundsEffect().show(App.familyboss.foughtRound);
  }
}
