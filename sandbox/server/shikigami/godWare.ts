/*
 * Serves the god-ware system through the handlers that setFeature builds for it.
 */
import { defineServerFeature } from "@sandbox/server/runtime";
import { godWareSystem } from "@/shikigami/godware/godWareSystem";
import { setFeature } from "../advance/shared/setFeature";

export default defineServerFeature(setFeature(godWareSystem));
