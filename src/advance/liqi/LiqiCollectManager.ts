/*
 * Runs the shared set logic on the rules in liqiSystem. The feature hands the single instance to
 * the app as its liqi model.
 */
import { SetManager } from "@/advance/sets/SetManager";
import { singleton } from "@/core/utils/singleton";
import { liqiSystem } from "./liqiSystem";

/** `App.liqi`: the player's ritual vessels. */
export class LiqiCollectManager extends SetManager {
  constructor() {
    super(liqiSystem);
  }

  static get instance(): LiqiCollectManager {
    return singleton(LiqiCollectManager);
  }
}
