/*
 * Gives the shared card logic the settings of rideSystem and hands out one common instance of the
 * result.
 */
import { CardManager } from "@/advance/shared/CardManager";
import { singleton } from "@/core/utils/singleton";
import { rideSystem } from "./rideSystem";

/** `App.ride`: the player's mounts. */
export class RideManager extends CardManager {
  constructor() {
    super(rideSystem);
  }

  static get instance(): RideManager {
    return singleton(RideManager);
  }
}
