/*
 * Serves `petSystem` with the shared card system feature and adds nothing to it.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { petSystem } from "@/advance/pet/petSystem";
import { cardSystemFeature } from "./shared/cardSystemFeature";

export default defineServerFeature(cardSystemFeature(petSystem));
