/*
 * Registers the ring's card system with the server through the shared card feature.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { ringSystem } from "@/couple/ring/ringSystem";
import { cardSystemFeature } from "../../advance/shared/cardSystemFeature";

export default defineServerFeature(cardSystemFeature(ringSystem));
