/*
 * Turns `liqiSystem` into a server feature by way of `setFeature`.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { liqiSystem } from "@/advance/liqi/liqiSystem";
import { setFeature } from "./shared/setFeature";

export default defineServerFeature(setFeature(liqiSystem));
