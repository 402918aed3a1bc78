/*
 * Takes the sweep's screens for blades from the shared card definition.
 */
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { defineScreens } from "../driver/sweep/defineScreens";
import { cardScreens } from "./cardScreens";

export default defineScreens({ screens: cardScreens(bladeSystem) });
