import { MapTimeTravelCamp } from "@/pve/modes/boss/MapTimeTravelCamp";

/** The fight against a floor's boss, of whom the player wears down what the time allows. */
export class MapChaosCampObiter extends MapTimeTravelCamp {}
