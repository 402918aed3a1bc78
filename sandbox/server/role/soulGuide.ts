/*
 * Runs the soul guide as a plain card system, with nothing added.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { guideSystem } from "@/role/soul/collections";
import { cardSystemFeature } from "../advance/shared/cardSystemFeature";

export default defineServerFeature(cardSystemFeature(guideSystem));
