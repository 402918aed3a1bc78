/*
 * Adds these two client objects to the typed page scope, so that evaluate callbacks can take them
 * by name.
 */
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { SwitchHelps } from "@/core/switches/SwitchHelps";

declare module "../driver/page/scope" {
  interface Scope {
    IndulgenceGiftCate: typeof IndulgenceGiftCate;
    SwitchHelps: typeof SwitchHelps;
  }
}

export { IndulgenceGiftCate, SwitchHelps };
