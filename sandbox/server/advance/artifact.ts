/*
 * Registers the artifacts as a card system, with all their behaviour taken from the shared
 * feature.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { cardSystemFeature } from "./shared/cardSystemFeature";

export default defineServerFeature(cardSystemFeature(artifactSystem));
