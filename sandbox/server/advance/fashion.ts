/*
 * Registers the costumes as a card system, just as the shared feature describes it.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { cardSystemFeature } from "./shared/cardSystemFeature";

export default defineServerFeature(cardSystemFeature(fashionSystem));
