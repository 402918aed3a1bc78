/*
 * Turns short names of map art into resource paths and sheet keys, and adds the gate's clip to the
 * shared effect names.
 */
import { iconPath } from "@/core/resources/iconPath";
import { FileConst, PATH } from "@/core/resources/PATH";
import { addEffectNames } from "@/widgets/effects/EffectData";

/**
 * This merge adds the key to the shared type only; the value comes from `addEffectNames` below.
 */
declare module "@/widgets/effects/EffectData" {
  interface EffectNames {
    CHUANG_SONG_MEN: string;
  }
}

export const mapEffectNames = addEffectNames({ CHUANG_SONG_MEN: "portal_gate" });

/** The sheet of the banners that open a fight. */
export const BATTLE_START = "battlestart_json";

export const getMapNameById = iconPath("map_name");

export function mapEffectImage(name: string): string {
  return PATH.mapeffect + name + FileConst.png;
}

/**
 * The frame `vs` gives `battlestart_json.vs_png`.
 */
export function battleStartArt(frame: string): string {
  return `${BATTLE_START}.${frame}_png`;
}
