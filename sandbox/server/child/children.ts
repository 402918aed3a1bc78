/*
 * Registers the shared server feature for card systems with the children's own system.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { childSystem } from "@/child/model/childSystems";
import { cardSystemFeature } from "../advance/shared/cardSystemFeature";

export default defineServerFeature(cardSystemFeature(childSystem));
