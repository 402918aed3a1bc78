/*
 * Registers the blades as a card system that adds nothing to the shared feature.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { cardSystemFeature } from "./shared/cardSystemFeature";

export default defineServerFeature(cardSystemFeature(bladeSystem));
