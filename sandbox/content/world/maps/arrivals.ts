import { ActionId } from "@/battle/actions/ActionId";

/** How the hero covers the last stretch before a fight, and how long that stretch is. */
export interface Arrival {
  action: number;
  distance: number;
}

/** Where the ground asks for nothing else. */
export const LEAP: Arrival = { action: ActionId.Jump, distance: 210 };
/** Over ice, until the swing is spent. */
export const SLIDE: Arrival = { action: ActionId.SlowDown, distance: 260 };
/** With a current that pulls ever harder. */
export const DRIFT: Arrival = { action: ActionId.SpeedUp, distance: 300 };
/** Behind a thrust of the sword; it always goes so far. */
export const DASH: Arrival = { action: ActionId.Sprint, distance: 320 };
