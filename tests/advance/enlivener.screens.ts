/*
 * Sweeps the enlivener's frame with the screens that card systems share.
 */
import { enlivenerSystem } from "@/advance/enlivener/enlivenerSystem";
import { defineScreens } from "../driver/sweep/defineScreens";
import { cardScreens } from "./cardScreens";

export default defineScreens({ screens: cardScreens(enlivenerSystem) });
