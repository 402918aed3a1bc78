/*
 * Runs `rideSystem` on the shared card system feature, with no additions.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { rideSystem } from "@/advance/ride/rideSystem";
import { cardSystemFeature } from "./shared/cardSystemFeature";

export default defineServerFeature(cardSystemFeature(rideSystem));
