/*
 * Ties the shared edition camp to the new-year event and its camp rewards.
 */
import { MapEditionCamp } from "@/activity/editions/MapEditionCamp";
import { App } from "@/core/App";
import { CAMP_REWARDS } from "./rules";

export class NewYearCampObiter extends MapEditionCamp {
  protected readonly event = App.newyear;
  protected readonly campRewards = CAMP_REWARDS;
}
