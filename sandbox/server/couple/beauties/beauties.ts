/*
 * Registers the shared card system feature, set up with the beauties' own system.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { beautySystem } from "@/couple/beauties/beautySystem";
import { cardSystemFeature } from "../../advance/shared/cardSystemFeature";

export default defineServerFeature(cardSystemFeature(beautySystem));
