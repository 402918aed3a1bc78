/*
 * Ties the shared camp map to the two fights of this event, giving each its own member of App.dd
 * and its own table of rewards.
 */
import { MapEditionCamp } from "@/activity/editions/MapEditionCamp";
import { App } from "@/core/App";
import { DEFENCE_REWARDS } from "./defence/rules";
import { CAMP_REWARDS } from "./rules";

export class MapDemonCampObiter extends MapEditionCamp {
  protected readonly event = App.dd;
  protected readonly campRewards = CAMP_REWARDS;
}

/** Each node of the defence is a fight. */
export class MapDemonDefendObiter extends MapEditionCamp {
  protected readonly event = App.dd.defence;
  protected readonly campRewards = DEFENCE_REWARDS;
}
