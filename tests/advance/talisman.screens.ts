/*
 * Gives the sweep the shared card screens, built for talismans.
 */
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { defineScreens } from "../driver/sweep/defineScreens";
import { cardScreens } from "./cardScreens";

export default defineScreens({ screens: cardScreens(talismanSystem) });
