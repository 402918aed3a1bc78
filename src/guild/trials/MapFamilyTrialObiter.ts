import { MapTimeTravelCamp } from "@/pve/modes/boss/MapTimeTravelCamp";

/** The fight against a trial boss. Its wounds stay, so whoever leaves still gets a share. */
export class MapFamilyTrialObiter extends MapTimeTravelCamp {
  protected override readonly exitQuestion = "463";
}
