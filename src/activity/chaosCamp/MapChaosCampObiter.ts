import { MapTimeTravelCamp } from "@/pve/modes/boss/MapTimeTravelCamp";

/** The fight against a floor's boss, of whom the player wears down what 45 seconds allow. */
export class MapChaosCampObiter extends MapTimeTravelCamp {}
