/*
 * Registers `inheritedSystem` as a server feature by passing it through `setFeature`.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { inheritedSystem } from "@/advance/inherited/inheritedSystem";
import { setFeature } from "./shared/setFeature";

export default defineServerFeature(setFeature(inheritedSystem));
