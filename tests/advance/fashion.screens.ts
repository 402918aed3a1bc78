/*
 * Sweeps the fashion frame with the screens that card systems share.
 */
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { defineScreens } from "../driver/sweep/defineScreens";
import { cardScreens } from "./cardScreens";

export default defineScreens({ screens: cardScreens(fashionSystem) });
