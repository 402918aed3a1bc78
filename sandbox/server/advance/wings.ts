/*
 * Serves the wings with the shared card feature, adding nothing to it.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { wingSystem } from "@/advance/wings/wingSystem";
import { cardSystemFeature } from "./shared/cardSystemFeature";

export default defineServerFeature(cardSystemFeature(wingSystem));
