/*
 * Gives the sweep the shared card screens, built for pets.
 */
import { petSystem } from "@/advance/pet/petSystem";
import { defineScreens } from "../driver/sweep/defineScreens";
import { cardScreens } from "./cardScreens";

export default defineScreens({ screens: cardScreens(petSystem) });
