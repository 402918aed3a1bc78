/*
 * Gives the sweep the shared card screens, built for rides.
 */
import { rideSystem } from "@/advance/ride/rideSystem";
import { defineScreens } from "../driver/sweep/defineScreens";
import { cardScreens } from "./cardScreens";

export default defineScreens({ screens: cardScreens(rideSystem) });
