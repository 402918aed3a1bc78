import { defineServerFeature, Order } from "@sandbox/server/runtime";
import { endRounds, finalsOf } from "./finals";
import { isFinalsDay } from "./season";

/** Draws the bracket as its day begins, and ends the finals with it, also while nobody is there. */
export default defineServerFeature({
  // The places are settled afterwards.
  order: Order.Early,
  onWorldNewDay(world) {
    const yesterday = world.now - 1;
    if (isFinalsDay(yesterday)) endRounds(world, yesterday);
    else finalsOf(world);
  },
});
