/*
 * Gives the sweep the shared card screens, built for wings.
 */
import { wingSystem } from "@/advance/wings/wingSystem";
import { defineScreens } from "../driver/sweep/defineScreens";
import { cardScreens } from "./cardScreens";

export default defineScreens({ screens: cardScreens(wingSystem) });
