/*
 * Registers the enliveners' equipment through the shared feature for sets.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { equipSystem } from "@/advance/enlivener/equipSystem";
import { setFeature } from "./shared/setFeature";

export default defineServerFeature(setFeature(equipSystem));
